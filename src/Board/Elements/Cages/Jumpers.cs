/*
 * Keeps the cage an occupant sits in and tells through ShouldJump when it wants to move to another
 * cage of its home type. AddedToCage records the new cage and, in Fish and Fly, clears the wish to
 * move, so one wish is good for one move. When no cage is left, NoMoreCagesToJump makes a Duck or
 * Fish removable, while a Fly just drops its wish and waits for gold.
 */
namespace Noxa.Switcher;

/// <summary>Lives in cages of one kind and moves from one to the next.</summary>
public abstract class Jumper(ElementType home, CageLookupMethod lookup) : Element, ICageJumping
{
    private CageElement? cage;

    /// <summary>Nowhere is left to go.</summary>
    protected bool IsHomeless { get; private set; }

    public override bool CanBeRemoved() => IsHomeless;

    public abstract bool ShouldJump();

    public ElementType GetNextCageType() => home;

    public CageLookupMethod GetCageLookupMethod() => lookup;

    public CageElement? GetCurrentCage() => cage;

    /// <summary>
    /// Gives -1 while there is no cage.
    /// </summary>
    public int GetCurrentCageId() => cage?.Id ?? -1;

    public virtual bool AllowMultipleJumpOnOneCage() => false;

    public virtual void AddedToCage(CageElement? cage) => this.cage = cage;

    public virtual void NoMoreCagesToJump() => IsHomeless = true;
}

public sealed class Duck() : Jumper(ElementType.Bathtub, CageLookupMethod.Random)
{
    /// <summary>
    /// True also without a cage: the null result differs from false, so the duck stays put only
    /// while its cage can't be removed.
    /// </summary>
    public override bool ShouldJump() => GetCurrentCage()?.CanBeRemoved() != false;
}

public sealed class Fish() : Jumper(ElementType.Aquarium, CageLookupMethod.Random)
{
    private bool shouldJump;

    public override bool ActivatedByNeighbour() => true;

    public override bool ShouldJump() => shouldJump;

    public override void AddedToCage(CageElement? cage)
    {
        base.AddedToCage(cage);
        shouldJump = false;
    }

    protected override void OnNeighbourMatched(List<Element> neighbours) => shouldJump = true;
}

/// <summary>Changes its teleporter with every move until gold catches it.</summary>
public sealed class Fly()
    : Jumper(ElementType.Teleporter, CageLookupMethod.Random), IUnconditionalCageJumpingUpdate,
    INotifyGoldTileActivationEvenIfAlreadyCreated, ILateUpdate
{
    private bool isCaught;
    private bool playerMoved;
    private bool shouldJump;

    public override bool CanBeRemoved() => isCaught;

    public override bool ActivatedByGoldTile() => true;

    public override bool ShouldJump() => shouldJump && !isCaught;

    public override void AddedToCage(CageElement? cage)
    {
        base.AddedToCage(cage);
        shouldJump = false;
    }

    /// <summary>
    /// The base is not called, so IsHomeless stays false and removal hangs on isCaught alone.
    /// </summary>
    public override void NoMoreCagesToJump() => shouldJump = false;

    public void ElementLateUpdate()
    {
        // A move made while the type is None stays noted and turns into a jump at a later update.
        // Several moves before one update make one jump.
        if (!playerMoved || isCaught || Type == ElementType.None) return;
        shouldJump = true;
        playerMoved = false;
    }

    protected override void OnPlayerMoved() => playerMoved = true;

    protected override void OnGoldTileCreated() => isCaught = true;
}
