namespace Noxa.Engine;

public enum ControlSound
{
    Pressed,
    Released,
    SwitchedOn,
    SwitchedOff,
}
