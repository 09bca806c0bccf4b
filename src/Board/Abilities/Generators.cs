namespace Noxa.Switcher;

/// <summary>Puts new elements on the board once something has readied it.</summary>
public interface IGenerator
{
    ElementType GetGeneratedElementType();

    ElementColor GetGeneratedElementColor();

    int GetGeneratedAmount();

    bool IsReadyToGenerate();

    void Generated();
}

/// <summary>Fills the cells beside itself, side by side.</summary>
public interface IAroundGenerator : IGenerator
{
    void GeneratedOn(Element element, Direction direction);

    Direction GetStartDirection();
}

/// <summary>Makes an element that covers several cells.</summary>
public interface IBigElementGenerator : IGenerator;

/// <summary>Makes bonuses instead of elements.</summary>
public interface IBonusGenerator
{
    bool IsReadyToGenerate();

    bool HasAwaitingGeneration();

    void SetGeneratingPosition(Position p);

    ElementType TypeOfBonusToGenerate();

    Position GetGenerationPosition();
}

/// <summary>Spares the pieces of one colour as long as others are there.</summary>
public interface IColorRestrictionGenerator : IGenerator
{
    ElementColor GetRestrictedColor();
}

/// <summary>What stands on the target is destroyed before the new element lands.</summary>
public interface IDestoryBeforeLandingGenerator : IGenerator;

/// <summary>Leaves once the level needs no more of its products.</summary>
public interface IDestroyableGenerator : IGenerator
{
    void NotifyDestroy();

    bool CountElementsOnBoard();
}

/// <summary>Lays its products in a line, cell after cell.</summary>
public interface IDirectionGenerator : IGenerator
{
    Direction GetDirection();
}

/// <summary>Lays its products up to an element of one kind, which it then triggers.</summary>
public interface IToElementGenerator : IDirectionGenerator, ITriggerOther
{
    ElementType GetNeededElementType();

    ElementColor GetNeededElementColor();

    void ReachedEnd();

    void WasInterrupted();
}

/// <summary>Generates at a fixed offset from its own cell.</summary>
public interface IFixedPositionGenerator : IGenerator
{
    Position GetPositionOffset();
}

/// <summary>Its product appears on the target instead of flying there.</summary>
public interface INoMovementFixedPositionGenerator : IFixedPositionGenerator;

/// <summary>Acts by what stands in the line ahead of it.</summary>
public interface ILineDependantGenerator : IFixedPositionGenerator
{
    void NotifyAboutEmptyLine();

    bool RequiresPillowOrEmptyOnRequestedPostion();

    Position GetSpawnDirection();
}

/// <summary>Hears of its empty line already while the board is set up.</summary>
public interface INotifyGeneratorAboutEmptyLineOnInit : ILineDependantGenerator;

/// <summary>Fills a whole row, column or ray at once.</summary>
public interface ILineGenerator : IGenerator
{
    Direction GetDirection();

    bool ShouldFallbackToRandomSpawn();

    void NotifyFallbackOccurred();
}

/// <summary>Jumps to the target and leaves its product behind.</summary>
public interface IMovableGenerator : IGenerator;

/// <summary>A cage that generates into itself.</summary>
public interface IInCageGenerator : IGenerator;

/// <summary>Its products count at once, inside the collection step.</summary>
public interface IImmediateGenerator : IGenerator;

/// <summary>Makes floor tiles.</summary>
public interface ITileGenerator : IGenerator;

/// <summary>Makes a floor tile at a fixed offset.</summary>
public interface IFixedPositionTileGenerator : ITileGenerator, IFixedPositionGenerator;

/// <summary>Puts its products only where a given floor tile lies.</summary>
public interface IOnTileGenerator : IGenerator
{
    ElementType GetTileType();

    ElementColor GetTileColor();

    void NoAvailableTile();
}

/// <summary>Gets a new colour before each generation.</summary>
public interface IGeneratorWithColorChange : IGenerator, IColorChange;

/// <summary>Generates in the first pass, before movers move.</summary>
public interface IGenerateBeforeMovement : IGenerator;

/// <summary>Generates in the last pass, after the swappables.</summary>
public interface IGenerateAfterSwappables : IGenerator;

/// <summary>Hears that a generation found no place.</summary>
public interface INotifyAboutGenerationBroke : IGenerator
{
    void NotifyGenerationBroke();
}

/// <summary>Rather waits than generates less than its whole amount.</summary>
public interface INotifyAboutInsufficientSpace : IGenerator
{
    void NotifyInsufficientSpace();
}

/// <summary>Feeds the refill of its column.</summary>
public interface ISpawner
{
    ElementType GetElementTypeToSpawn();

    ElementColor GetElementColorToSpawn();

    bool CanSpawn();

    void Spawned(bool initial);

    void SetNumberOfSpawnedElements(int spawnedElements);
}

/// <summary>One of its group is switched on by chance at the start.</summary>
public interface IActivatedByRandom
{
    bool ShouldBeActivated();

    bool IsActiveOnStart();

    void SetActive(bool state);

    ElementType GetTypeToCompare();

    ElementType GetActiveType();
}

/// <summary>Lives and leaves with the generator that made it.</summary>
public interface IRemoveWithGenerator
{
    Element? Generator { get; }

    void Attach(Element generator);
}

/// <summary>Asked of views: wakes up when its flight from the generator has ended.</summary>
public interface IActivatedOnGenerationMovementFinished
{
    bool ShouldActivateOnGenerationMovementFinished();
}
