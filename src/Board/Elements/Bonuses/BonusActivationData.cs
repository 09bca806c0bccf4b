namespace Noxa.Switcher;

/// <summary>One flight of a bonus: where it started, whom it chose and what came of it. The views play it.</summary>
public abstract class BonusActivationData(Position position)
{
    /// <summary>The bonus that flies; -1 for one that has landed and only gilds or hits what lies around it.</summary>
    public int Id = -1;

    /// <summary>The cell of the bonus.</summary>
    public Position Position = position;

    /// <summary>Another bonus lay on the same cell and shows up again.</summary>
    public bool IsRespawning;

    public BonusElement? RespaningElement;

    /// <summary>The cells that got a gold tile, by the cell of what laid them.</summary>
    public Dictionary<Position, List<Position>> Tiles { get; } = [];

    public List<ElementData> Targets { get; } = [];

    public int Count() => Targets.Count;
}

/// <summary>A flight whose targets keep a distance from each other.</summary>
public abstract class SpreadActivationData(Position position) : BonusActivationData(position)
{
    public static readonly int MIN_DIFF = 2;

    public Dictionary<Position, ElementData> CollectedByBonus { get; } = [];

    public bool IsMinimumDistance(Position position)
    {
        if (Position.Distance(position, Position) <= MIN_DIFF) return false;
        foreach (var target in Targets)
            if (Position.Distance(position, target.Position) <= MIN_DIFF) return false;
        return true;
    }
}

public sealed class ColorFeathersActivationData(Position position) : SpreadActivationData(position)
{
    private readonly List<Position> gilded = [];

    public Dictionary<Position, Element> CreatedActivatedColorFeathers { get; } = [];

    /// <summary>The list for the cells that a landed feather gilds.</summary>
    internal List<Position> BeginTiles() => Tiles[Position] = gilded;

    internal void BeginAnew(Position position)
    {
        (Id, Position, IsRespawning, RespaningElement) = (-1, position, false, null);
        gilded.Clear();
        Tiles.Clear();
        Targets.Clear();
        CollectedByBonus.Clear();
        CreatedActivatedColorFeathers.Clear();
    }
}

public sealed class MeteorCircleActivationData(Position position) : SpreadActivationData(position)
{
    public Dictionary<Position, Element> CreatedActivatedMeteors { get; } = [];
}

public sealed class StellarCircleActivationData(Position position) : BonusActivationData(position)
{
    public Dictionary<Position, ElementData> PillowsByPosition { get; } = [];

    public Dictionary<Position, Element> CreatedStellarFields { get; } = [];
}
