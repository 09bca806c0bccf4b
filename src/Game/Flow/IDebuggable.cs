namespace Noxa.StateFlow;

public interface IDebuggable
{
    /// <summary>Who queued it, innermost caller first.</summary>
    string QueuedFrom { get; set; }
}
