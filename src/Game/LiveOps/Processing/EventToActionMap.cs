namespace Noxa;

/// <summary>Which action shows which event. Events without a screen of their own are mapped to one that does nothing.</summary>
public sealed class EventToActionMap : DataAsset
{
    public List<Mapping> Map = [];

    /// <exception cref="NotImplementedException">The event is not mapped.</exception>
    public FlowAction? GetActionForEvent(EventId eventType)
    {
        foreach (var mapping in Map)
        {
            if (mapping.EventType != eventType) continue;
            if (mapping.Action is null) Logger.LogWarning($"EventType {eventType} has not added action");
            return mapping.Action;
        }
        throw new NotImplementedException($"EventType {eventType} is not mapped!");
    }

    public sealed record Mapping(EventId EventType, FlowAction? Action);
}
