namespace Noxa.Switcher;

/// <summary>A cage that lets the board reach the element underneath.</summary>
public interface IPassThru
{
    bool IsPassingGoldTiles();

    bool IsPassingNeighboursMatches();

    bool IsPassThru();

    Element? GetElementUnderneath();

    ElementType PassingElementType();

    bool AllowUpdate();

    bool IsPassingMatches();
}

/// <summary>Pieces fall in and out although it is closed.</summary>
public interface IPassThruWithFallingAllowed : IPassThru
{
    bool AllowsFalling();

    bool AllowsFallingOut();
}

/// <summary>Lets no booster lay gold on its cell.</summary>
public interface IPassThruWithForcedGoldTilesBlocking : IPassThru
{
    bool ForceBlockingCreationOfGoldTiles();
}

/// <summary>Gets a content at the start when it has none.</summary>
public interface INonEmptyCage
{
    bool ShouldBeFilled();
}

/// <summary>One cage of its kind, chosen by chance, gets a content at the start.</summary>
public interface ICageFillableByRandom
{
    bool ShouldBeFilled();
}

/// <summary>Moves from cage to cage.</summary>
public interface ICageJumping
{
    ElementType GetNextCageType();

    void AddedToCage(CageElement? cage);

    CageElement? GetCurrentCage();

    int GetCurrentCageId();

    void NoMoreCagesToJump();

    bool ShouldJump();

    CageLookupMethod GetCageLookupMethod();

    bool AllowMultipleJumpOnOneCage();
}

/// <summary>Jumps in every collection step, matched or not.</summary>
public interface IUnconditionalCageJumpingUpdate : ICageJumping;

/// <summary>A cage for jumpers.</summary>
public interface ICageAcceptingJumpers
{
    bool IsAcceptingJumpers();
}

/// <summary>Changes its content after it has moved.</summary>
public interface IDynamicCage
{
    bool ShouldReplaceElementInCage();

    ElementType GetElementInCageReplacementType();

    ElementColor GetElementInCageReplacementColor();

    void ElementInCageReplaced(Element element);
}

/// <summary>Asked of views: waits for the gold tiles before it opens.</summary>
public interface ICageCollectionDelayByGoldTiles
{
    void Await(float time);
}
