using System.Diagnostics.CodeAnalysis;

namespace Noxa.Switcher;

/// <summary>
/// Plays a level in thought: whatever lies open and has all that it needs does its part and goes, and what it has covered lies open then.
/// What is left in the end nobody ever gets.
/// </summary>
internal sealed partial class LevelForecast
{
    private readonly Preset preset;
    private readonly List<LevelEntry> all;
    private readonly List<LevelEntry> gone = [];
    private readonly List<LevelEntry> left;
    private readonly LevelSupply offered;

    /// <summary>Who stands in the way just now, by the cell.</summary>
    private Dictionary<Position, Element> walls;

    private LevelGround ground;

    public LevelForecast(Preset preset)
    {
        this.preset = preset;
        all = LevelEntry.AllOf(preset);
        left = [.. all];
        offered = new LevelSupply(preset, all);
        for (LookRound(); left.FindAll(entry => FindObstacle(entry) is null) is { Count: > 0 } next; LookRound())
        {
            gone.AddRange(next);
            left.RemoveAll(next.Contains);
        }
    }

    /// <summary>What can be had in the end.</summary>
    public LevelSupply Reached { get; private set; }

    /// <summary>Why an element of the kind stays; null when none does.</summary>
    public string? Explain(ElementType type) => Explain(type, []);

    [MemberNotNull(nameof(Reached), nameof(ground), nameof(walls))]
    private void LookRound()
    {
        Reached = new LevelSupply(preset, gone);
        walls = [];
        foreach (var entry in all)
        {
            var element = entry.Make();
            if (!IsWall(element) || !(element is Igloo || LevelCheck.StaysForGood(element) || left.Contains(entry))) continue;
            foreach (var cell in entry.Cells.Concat(StringOf(entry, element))) walls.TryAdd(cell, element);
        }

        // What is matched takes part in lines, and a traveller stops elsewhere.
        ground = new LevelGround(
            preset, [.. walls.Keys.Where(cell => walls[cell] is { Matchable: null } and not (ISwappable or Igloo))]);
    }

    private Obstacle? FindObstacle(LevelEntry entry)
    {
        if (CoversOf(entry, left) is [var cover, ..]) return FindObstacle(cover) ?? new Obstacle(cover);
        foreach (var need in Need.Of(entry))
            if (!IsMet(need)) return new Obstacle(entry, need);
        return FindFault(entry) is { } fault ? new Obstacle(entry, Fault: fault) : null;
    }

    private bool IsMet(Need need) => need.Kind switch
    {
        NeedKind.Keys => AmountOf(need, offered, all) > 0 && !left.Exists(key => need.Fits(key) && IsLocked(key)),
        NeedKind.Company => AmountOf(need, Reached, all.FindAll(entry => !IsHidden(entry))) > 0,
        _ => AmountOf(need, Reached, gone) >= need.Amount,
    };

    /// <summary>A key that is a lock itself need not leave.</summary>
    private bool IsLocked(LevelEntry key) => key.Make() is not IDependencyLocker || IsHidden(key) || FindFault(key) is not null;

    private bool IsHidden(LevelEntry entry) => CoversOf(entry, left).Count > 0;

    /// <summary>For an element of several cells one open cell is enough.</summary>
    private static List<LevelEntry> CoversOf(LevelEntry entry, List<LevelEntry> from)
    {
        var covers = from.FindAll(other => other.Covers(entry));
        return entry.Cells.All(cell => covers.Exists(cover => cover.Cells.Contains(cell))) ? covers : [];
    }

    private float AmountOf(Need need, LevelSupply supply, List<LevelEntry> entries)
    {
        int placed = entries.Count(need.Fits);
        if (need.Type == ElementType.Pillow && need.Color > ElementColor.None && !LevelCheck.Comes(preset, need.Color)) return placed;
        bool isMade = supply.Of(need.Type) > entries.Count(entry => entry.Type == need.Type);
        return isMade ? supply.Of(need.Type) : placed;
    }

    private string? Explain(ElementType type, HashSet<LevelEntry> asked)
    {
        foreach (var entry in left)
            if (entry.Type == type && asked.Add(entry) && FindObstacle(entry) is { } obstacle) return Explain(obstacle, asked);
        return null;
    }

    private string Explain(Obstacle obstacle, HashSet<LevelEntry> asked)
    {
        var entry = obstacle.Entry;
        if (obstacle.Need is not { } need) return $"{LevelCheck.PlaceOf($"{entry.Type}", entry.Entry)} {obstacle.Fault}";
        float most = AmountOf(need, offered, all);
        if (most == 0) return $"{entry.Type} needs {need} to leave the board; place some";
        if (most < need.Amount) return $"{entry.Type} takes {need.Amount} of {need}, but there are {most} at most";
        return Explain(need.Type, asked) ?? $"{entry.Type} and {need} wait for each other; move one of them";
    }

    private readonly record struct Obstacle(LevelEntry Entry, Need? Need = null, string? Fault = null);
}
