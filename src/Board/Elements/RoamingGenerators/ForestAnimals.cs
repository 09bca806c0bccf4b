namespace Noxa.Switcher;

/// <summary>Runs to another piece after every move, and brings something for a match as long as it has any left.</summary>
public abstract class Forager(ElementType product, int spawns)
    : MatchHitGenerator(new(product, limit: spawns)), IEagerMover, IMovableAfterSwappables, ICrushingMover, ILateUpdate
{
    /// <summary>How often it still brings something.</summary>
    public int Spawns => (int)Generation.Made.Left();

    public bool WantsToMove { get; set; }

    /// <summary>One that never had anything stays.</summary>
    public override bool CanBeRemoved() => spawns > 0 && Generation.IsUsedUp;

    /// <summary>It starts only when everything else has come to rest.</summary>
    protected bool MovesSoon { get; set; }

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    public void ElementLateUpdate()
    {
        WantsToMove |= MovesSoon;
        MovesSoon = false;
    }

    protected override void OnPlayerMoved() => MovesSoon = true;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (Spawns > 0) Generation.Hit();
    }
}

/// <summary>A match startles it as well.</summary>
public sealed class Fox(int spawns) : Forager(ElementType.FurHat, spawns)
{
    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        base.OnNeighbourMatched(neighbours);
        MovesSoon |= Generation.Ready;
    }
}

public sealed class Squirrel(int spawns) : Forager(ElementType.Acorn, spawns);

/// <summary>Loses bells where gold reaches it.</summary>
public sealed class Reindeer(int generations)
    : GoldHitGenerator(new(ElementType.Bell, 2, limit: Math.Max(1, generations))), IEagerMover, IMovableAfterSwappables, ICrushingMover,
    IResigningGenerator
{
    public int PlayerMovesCounter { get; private set; }

    public bool WantsToMove { get; set; }

    protected override void OnPlayerMoved()
    {
        WantsToMove = true;
        PlayerMovesCounter++;
    }
}

/// <summary>Robs the next cookies after a match, once in a move, and leaves its trash.</summary>
public sealed class Racoon() : HoppingGenerator(ElementType.Cookies, ElementType.Trash, 3, 1)
{
    private bool canBeActivated;

    public int ActivationsCount { get; private set; }

    public override bool ActivatedByNeighbour() => !CanBeRemoved();

    protected override void OnPlayerMoved() => canBeActivated = true;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (!canBeActivated) return;
        canBeActivated = false;
        ActivationsCount++;
        Hit();
    }
}

/// <summary>Leaps onto the next pineapple after three gold tiles and slices it.</summary>
public sealed class Sloth(int generationCount)
    : HoppingGenerator(ElementType.Pinapple, ElementType.PinappleSlice, generationCount < 1 ? 3 : generationCount, 3),
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => !ActivationCount.IsCompleted();

    protected override void OnGoldTileCreated() => Hit();
}
