namespace Noxa.Switcher;

/// <summary>Gold under any part of it hits the whole chain.</summary>
public abstract class GoldSnake : TriggerableChainElement
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => SnakeRoot?.Trigger();
}

/// <summary>Carrots and quartz.</summary>
public sealed class CarrotChain : GoldSnake;

/// <summary>Leaves only when all gold of the step has been laid.</summary>
public abstract class LateGoldSnake : GoldSnake
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    protected override void OnGoldTilesCreationFinished() => canBeRemoved |= !IsInChain;
}

/// <summary>Jelly snakes and grapes.</summary>
public sealed class JellySnake : LateGoldSnake, IDependencyKey
{
    public bool IsUnlocked() => CanBeRemoved();
}

public sealed class WoolenSnakeChain : LateGoldSnake, ITypeChanger
{
    public bool ShouldChangeType() => IsUncounted(ChainRoot?.GetHead());

    public void ChangeType() => Type = ElementType.NotCollectableWoolenSnake;
}
