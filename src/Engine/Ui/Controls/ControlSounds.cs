namespace Noxa.Engine;

/// <summary>Where the game hears its controls, to give them voices.</summary>
public static class ControlSounds
{
    /// <summary>Told of every press, click, switch and turn; filled by the game.</summary>
    public static event Action<Control, ControlSound>? Heard;

    internal static void Play(Control control, ControlSound sound) => Heard?.Invoke(control, sound);
}
