using Noxa.Assets;

namespace Noxa;

/// <summary>Gives buttons and switches their sounds.</summary>
public sealed class ControlVoices : Component
{
    protected override void OnEnable() => ControlSounds.Heard += Answer;

    protected override void OnDisable() => ControlSounds.Heard -= Answer;

    private static void Answer(Control control, ControlSound sound)
    {
        // A button with a sound of its own, such as a purchase, needs no second one.
        if (sound == ControlSound.Released && control.GetComponent<SoundTrigger>() is { OnClick: not null }) return;
        // Only what has turned grey looks like a button that says no.
        if (sound == ControlSound.Refused && control.GetComponent<PressMotion>() is null) return;
        SoundController.Say(sound switch
        {
            ControlSound.Pressed => Sounds.ButtonPress,
            ControlSound.Released => Sounds.ButtonRelease,
            ControlSound.SwitchedOn => Sounds.SwitchOn,
            ControlSound.Refused => Sounds.Error,
            _ => Sounds.SwitchOff,
        });
    }
}
