using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// For a screen's own buttons: what one of them queues must not be overtaken by another, nor overtake what already waits.
/// </summary>
public sealed class DeafWhileBusy : Component, IInputGate
{
    public bool IsOpen => Flow.instance is not { IsBusy: true };
}
