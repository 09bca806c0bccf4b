namespace Noxa.Switcher;

/// <summary>Covers a piece, which it leaves behind when it goes.</summary>
public abstract class CageGenerator(GenerationState generation) : CageElement, IStateGenerator
{
    public GenerationState Generation { get; } = generation;

    public override bool CanBeRemoved() => Generation.IsUsedUp;

    public override bool ShouldUncage() => true;
}

/// <summary>Flies on with every move. Loaded by gold it lets a glider off before the next flight.</summary>
public sealed class AirShip()
    : CageGenerator(new(ElementType.HangGlider)), IStateGenerator, IEagerMover, IMovableWithConstraints, IGenerateBeforeMovement
{
    private bool hasMoved;

    public bool WantsToMove { get; set; }

    public override bool ActivatedByGoldTile() => !Generation.Ready;

    public int GetMoveConstraints() => (int)(MoveConstraints.OnPillowsOnly | MoveConstraints.CanBeActivatedByGoldTiles);

    bool IGenerator.IsReadyToGenerate() => Generation.Ready && !hasMoved;

    void IMovable.Moved() => Land();

    void IMovable.MoveNotPossible() => Land();

    protected override void OnPlayerMoved() => (WantsToMove, hasMoved) = (true, false);

    protected override void OnGoldTileCreated() => Generation.Hit();

    private void Land() => (WantsToMove, hasMoved) = (false, true);
}

/// <summary>Dug out by gold, it gives away what lies in it.</summary>
public sealed class Fossil : DynamicSwitcher, IStateGenerator
{
    public GenerationState Generation { get; } = new(ElementType.Mammoth, 2, limit: 1);

    public override bool CanBeRemoved() => Generation.IsUsedUp;

    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => Generation.Hit();
}

/// <summary>Waddles a step with every move and loses a feather where gold reaches it.</summary>
public sealed class Goose()
    : CageGenerator(new(ElementType.GooseFeather)), IGenerateBeforeMovement, IEagerMover, IMovableCross,
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public bool WantsToMove { get; set; }

    public override bool ActivatedByGoldTile() => true;

    public bool IsMovingByCross() => true;

    protected override void OnPlayerMoved() => WantsToMove = true;

    protected override void OnGoldTileCreated() => Generation.Hit();
}

/// <summary>Spoils the piece under it. The piece keeps its colour underneath.</summary>
public abstract class Spoiler(ElementType product, float limit = float.PositiveInfinity)
    : CageGenerator(new(product, limit: limit)), IStateGenerator, IInCageGenerator, IGenerateBeforeMovement
{
    ElementColor IGenerator.GetGeneratedElementColor() => ElementInCage is SickPillow sick ? sick.SickColor : ContentColor;
}

public sealed class Ink() : Spoiler(ElementType.InkedPillow, 1)
{
    protected override void OnCreatedFromGenerator() => Generation.Ready = true;
}

/// <summary>Spoils a piece after every move and flies on to the next.</summary>
public abstract class FlyingSpoiler(ElementType product, float limit = float.PositiveInfinity) : Spoiler(product, limit), IEagerMover
{
    public bool WantsToMove { get; set; }

    protected override void OnPlayerMoved() => (WantsToMove, Generation.Ready) = (true, true);
}

/// <summary>Bites until gold catches it.</summary>
public sealed class Moskito() : FlyingSpoiler(ElementType.SickPillow), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => Generation.Retire();
}

/// <summary>Dies out after its third piece.</summary>
public sealed class Sparkle() : FlyingSpoiler(ElementType.BurnedPillow, 3);
