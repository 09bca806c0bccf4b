namespace Noxa.StateFlow;

public interface IQueueableAction
{
    /// <summary>Queues a fresh copy of this action as the next one to run.</summary>
    void QueueSelf();
}
