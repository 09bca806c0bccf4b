/*
 * Generators whose readiness follows the player's moves. A move only sets a private flag;
 * ElementLateUpdate later carries it into IsActive, which the activation checks read.
 */
namespace Noxa.Switcher;

/// <summary>Works once, then rests until the player has made another move.</summary>
public abstract class RestingGenerator(ElementType product) : HitGenerator(new(product)), IStateGenerator, ILateUpdate
{
    private bool canBeActivated;

    public bool IsActive { get; private set; } = true;

    void IGenerator.Generated()
    {
        // Clearing canBeActivated matters as much as IsActive: the move that led to this product
        // has already set it, and would otherwise end the rest at the next late update.
        Generation.Completed();
        IsActive = false;
        canBeActivated = false;
    }

    public void ElementLateUpdate() => IsActive |= canBeActivated;

    protected override void OnPlayerMoved() => canBeActivated = true;
}

public sealed class Toaster() : RestingGenerator(ElementType.Toast)
{
    public override bool ActivatedByNeighbour() => IsActive;

    protected override void OnNeighbourMatched(List<Element> neighbours) => Generation.Hit();
}

public sealed class Walkman() : RestingGenerator(ElementType.Cassette), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => IsActive;

    protected override void OnGoldTileCreated() => Generation.Hit();
}

/// <summary>Rolls up and out again with every move. Only the open one feels gold.</summary>
public sealed class MagicScroll() : GoldHitGenerator(new(ElementType.ChristmasSock)), ILateUpdate
{
    private bool canChangeState;

    public bool IsActive { get; private set; } = true;

    public override bool ActivatedByGoldTile() => IsActive;

    public void ElementLateUpdate()
    {
        // The flag flips the state and is then cleared, so one move turns the scroll once, however
        // many late updates follow.
        IsActive ^= canChangeState;
        canChangeState = false;
    }

    protected override void OnPlayerMoved() => canChangeState = true;
}
