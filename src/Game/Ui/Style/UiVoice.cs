/*
 * Turns what controls report through ControlSounds into effects, played on an audio source that
 * Awake adds to its own object. Other code can reach a voice through Current and have it say a
 * sound.
 */
using Noxa.Assets;

namespace Noxa.Ui;

/// <summary>Gives the controls and popups of a screen their sounds.</summary>
public sealed class UiVoice : Component
{
    private AudioSource? source;

    public static UiVoice? Current
    {
        get
        {
            // The first one tracked answers, however many there are.
            foreach (var voice in World.Current.Track<UiVoice>()) return voice;
            return null;
        }
    }

    public void Say(string sound) => source?.PlayOneShot(AudioClip.Named(sound));

    protected override void Awake() => source = SceneObject.Add<AudioSource>();

    protected override void OnEnable() => ControlSounds.Heard += Answer;

    /// <summary>
    /// The event is static and would otherwise go on calling a voice that is gone.
    /// </summary>
    protected override void OnDisable() => ControlSounds.Heard -= Answer;

    private void Answer(Control control, ControlSound sound) => Say(sound switch
    {
        ControlSound.Pressed => Sounds.ButtonPress,
        ControlSound.SwitchedOn => Sounds.SwitchOn,
        ControlSound.SwitchedOff => Sounds.SwitchOff,
        _ => Sounds.ButtonRelease,
    });
}
