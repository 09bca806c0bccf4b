using Noxa.Backend.Events;

namespace Noxa;

public enum EventButtonSide
{
    Left,
    Right,
}

/// <summary>The map's button for an event that goes on for a while.</summary>
public sealed record ButtonToEvent(EventId EventId, Template? Button, EventButtonSide PreferredSide, FlowAction? ActionToCall)
{
    public TranslationKey? TranslationKey { get; init; }

    /// <summary>Smaller ones stand further up; each negative one takes the top of its column.</summary>
    public int Priority { get; init; }

    public bool Highlight { get; init; }

    /// <summary>An event whose offer can't be taken here gets no button.</summary>
    public Func<LongEvent, bool>? IsOnOffer { get; init; }
}

public sealed class SpecialEventButtonMap(params ButtonToEvent[] mapping)
{
    public ButtonToEvent? GetButton(EventId id) => Array.Find(mapping, button => button.EventId == id);
}
