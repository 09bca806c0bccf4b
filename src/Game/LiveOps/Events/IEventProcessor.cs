namespace Noxa;

/// <summary>Turns events into popups and changes.</summary>
public interface IEventProcessor
{
    bool ProcessEvent(Backend.Events.Event e);

    /// <summary>After the last event of a pass.</summary>
    void Finish();
}
