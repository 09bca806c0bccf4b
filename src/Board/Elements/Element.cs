namespace Noxa.Switcher;

/// <summary>
/// Whatever occupies a cell: a piece, a blocker, a floor tile, a bonus. Plain pieces and blanked cells are elements of this very class;
/// every other kind derives from it, answers the questions below in its own way and implements the abilities it has.
/// </summary>
public partial class Element
{
    // The match and move searches ask these tens of thousands of times for each settled board. An element never changes its class.
    public readonly IMatchable? Matchable;
    public readonly IPassThru? PassThru;
    public readonly CageElement? Cage;

    /// <summary>False for plain pieces and blanks, which searches for abilities can skip.</summary>
    public readonly bool HasAbilities;

    internal readonly int ClassNumber;

    protected internal Element()
    {
        Type = ElementType.None;
        if (GetType() == typeof(Element)) return;
        HasAbilities = true;
        ClassNumber = ElementClass.NumberOf(GetType());
        Matchable = this as IMatchable;
        PassThru = this as IPassThru;
        Cage = this as CageElement;
    }

    public int Id { get; internal set; }

    public ElementType Type { get; set; }

    public ElementColor Color { get; set; }

    public ElementTraits Traits { get; private set; }

    /// <summary>A generator made it; its view arrives by another way then.</summary>
    public bool WasCreatedFromGenerator { get; private set; }

    public virtual bool IsLockingTile() => Is(ElementTraits.LocksTile);

    /// <summary>May a gold tile be laid under it?</summary>
    public virtual bool CanHaveTileUnderneath() => !Is(ElementTraits.NoTileUnderneath);

    public virtual bool IsBlockingTilesCreation() => Is(ElementTraits.BlocksTiles);

    public virtual bool IsBlockingTilesCreationOnRemoval() => Is(ElementTraits.BlocksTilesOnRemoval);

    public virtual bool CanHaveGoldTileOnRemoval() => !Is(ElementTraits.NoTileOnRemoval);

    public virtual bool IsBlockingPosition() => Is(ElementTraits.BlocksPosition);

    public virtual bool CanMoveDiagonally() => !IsBlockingPosition() && !Is(ElementTraits.FallsStraight);

    public virtual bool CanBeRemoved() => true;

    public virtual bool CanBeCollectedByGoldTiles() => !Is(ElementTraits.NotCollectedByGold);

    public virtual bool IsDestroyingGoldTileOnGeneration() => Is(ElementTraits.DestroysGoldTile);

    public virtual bool ActivatedByGoldTile() => false;

    /// <summary>It waits for somebody else: a hit would be lost on it just now.</summary>
    public virtual bool IsIdle() => false;

    public virtual bool ActivatedByNeighbour() => false;

    public virtual void RemovedFromBoard() => OnRemovedFromBoard();

    public void NeighbourMatched(List<Element> neighbours) => OnNeighbourMatched(neighbours);

    public void NeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        OnNeighbouringCombinationsMatched(combinationsCount, triggeredNeighbours);

    public void GoldTileCreated() => OnGoldTileCreated();

    public void GoldTileCollected() => OnGoldTileCollected();

    public void PlayerMoved() => OnPlayerMoved();

    public void BoosterUsed(BoosterType type) => OnBoosterUsed(type);

    public void TriggeredByOther(ITriggerOther trigger) => OnTriggeredByOther(trigger);

    public void CreatedFromGenerator()
    {
        WasCreatedFromGenerator = true;
        OnCreatedFromGenerator();
    }

    public void NewCollectionStep() => OnCollectionStep();

    public void GoldTilesCreationFinished() => OnGoldTilesCreationFinished();

    public override string ToString() => $"{Type} {Color} #{Id}";

    /// <summary>Called once, when type, colour and id are set.</summary>
    protected virtual void OnInit()
    {
    }

    protected virtual void OnCollectionStep()
    {
    }

    protected virtual void OnGoldTilesCreationFinished()
    {
    }

    protected virtual void OnCreatedFromGenerator()
    {
    }

    /// <summary>A match touched it; comes once for each matched cell beside it.</summary>
    protected virtual void OnNeighbourMatched(List<Element> neighbours)
    {
    }

    /// <summary>Comes once in a collection step, before <see cref="OnNeighbourMatched"/>.</summary>
    protected virtual void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
    }

    protected virtual void OnGoldTileCollected()
    {
    }

    protected virtual void OnPlayerMoved()
    {
    }

    protected virtual void OnBoosterUsed(BoosterType type)
    {
    }

    protected virtual void OnGoldTileCreated()
    {
    }

    protected virtual void OnRemovedFromBoard()
    {
    }

    protected virtual void OnTriggeredByOther(ITriggerOther trigger)
    {
    }

    private bool Is(ElementTraits trait) => (Traits & trait) != 0;
}
