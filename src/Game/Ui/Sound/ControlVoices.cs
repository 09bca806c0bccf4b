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
        SoundController.Say(sound switch
        {
            ControlSound.Pressed => Sounds.ButtonPress,
            ControlSound.Released => Sounds.ButtonRelease,
            ControlSound.SwitchedOn => Sounds.SwitchOn,
            _ => Sounds.SwitchOff,
        });
    }
}
