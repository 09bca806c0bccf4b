namespace Noxa.Engine;

public enum ControlSound
{
    Pressed,
    Released,
    SwitchedOn,
    SwitchedOff,

    /// <summary>Clicked while it is switched off.</summary>
    Refused,
}
