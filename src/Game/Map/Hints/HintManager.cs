using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Knows which levels have a sign on the map: one each.</summary>
public sealed class HintManager
{
    private readonly OrderedDictionary<int, DynamicHintsEvent.Hint> _tips = [];

    public static HintManager? Instance { get; set; }

    /// <summary>Takes the place of a sign of the same or a lower type.</summary>
    public void AddHint(DynamicHintsEvent.Hint hint)
    {
        int level = hint.UnlockedAt.ToInt();
        if (!_tips.TryGetValue(level, out var known) || known.Type <= hint.Type) _tips[level] = hint;
    }

    public void AddTips(IEnumerable<DynamicHintsEvent.Hint> hints)
    {
        foreach (var hint in hints) AddHint(hint);
    }

    /// <summary>A copy, in the order in which the levels got their first signs.</summary>
    public DynamicHintsEvent.Hint[] GetTips() => [.. _tips.Values];

    public bool TryGetTip(Level level, out DynamicHintsEvent.Hint hint) => _tips.TryGetValue(level.ToInt(), out hint);
}
