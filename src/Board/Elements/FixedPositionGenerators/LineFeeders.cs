namespace Noxa.Switcher;

/// <summary>
/// Puts its product right ahead, where it needs a piece or an empty cell. The next one comes when the line is free again.
/// </summary>
public interface ILineFeeder : IStateGenerator, ILineDependantGenerator
{
    Position IFixedPositionGenerator.GetPositionOffset() => GetSpawnDirection();

    bool ILineDependantGenerator.RequiresPillowOrEmptyOnRequestedPostion() => true;

    Position ILineDependantGenerator.GetSpawnDirection() => new(0, 1);
}

/// <summary>Once its column is empty, gold calls out the next penguin.</summary>
public sealed class IceCastle()
    : BigGoldHitGenerator(Shapes.Tall, new(ElementType.Penguin)), ILineFeeder, INotifyGeneratorAboutEmptyLineOnInit
{
    /// <summary>The line is free, it waits for gold.</summary>
    public bool IsActive { get; private set; }

    public override Position GetEndSpawningPositionOffset() => new(0, 1);

    public override bool IsIdle() => !IsActive;

    public void NotifyAboutEmptyLine() => IsActive |= !Generation.Ready;

    protected override void OnGoldTileCreated()
    {
        if (!IsActive) return;
        IsActive = false;
        Generation.Ready = true;
    }
}

/// <summary>Makes one product after a move of the player.</summary>
public interface ITurnwiseFeeder : ILineFeeder
{
    bool IsActive { get; set; }

    void ILineDependantGenerator.NotifyAboutEmptyLine() => Generation.Ready |= IsActive;

    void IGenerator.Generated()
    {
        Generation.Completed();
        IsActive = false;
    }
}

/// <summary>Shoots a star upwards, as long as the level needs any.</summary>
public sealed class PinballMachine() : HitGenerator(new(ElementType.StarOrb)), ITurnwiseFeeder, IRetiringGenerator
{
    public bool IsActive { get; set; }

    public bool CountElementsOnBoard() => false;

    public Position GetSpawnDirection() => new(0, -1);

    protected override void OnPlayerMoved() => IsActive = true;
}

/// <summary>Lets its sheep out one by one; the first leaves at once.</summary>
public sealed class Sheepfold : BigHitGenerator, ITurnwiseFeeder
{
    public Sheepfold(int sheep) : base(Shapes.Tall, new(ElementType.Sheep, limit: Math.Max(1, sheep))) => Generation.Ready = true;

    public bool IsActive { get; set; }

    public override Position GetEndSpawningPositionOffset() => new(0, 1);

    protected override void OnPlayerMoved() => IsActive = true;
}

/// <summary>Drops a satellite from the side to which it faces, until the level needs no more.</summary>
public sealed class SpaceStation(Direction direction)
    : BigHitGenerator(Shapes.Wide, new(ElementType.Satellite)), IStateGenerator, ITurnwiseFeeder, IDestroyableGenerator
{
    public Direction Direction { get; } = direction;

    /// <summary>It stays, but never works again.</summary>
    public bool Disabled { get; private set; }

    public bool IsActive { get; set; }

    public override Position GetStartSpawningPositionOffset() => Direction == Direction.Right ? new(1, 0) : default;

    public bool CountElementsOnBoard() => false;

    public void NotifyDestroy() => Disabled = true;

    bool IGenerator.IsReadyToGenerate() => Generation.Ready && !Disabled;

    protected override void OnPlayerMoved() => IsActive = true;
}
