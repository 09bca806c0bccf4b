/*
 * Gives the signatures for callbacks about what happens on a board: pieces made, moved, swapped or
 * collected, gold tiles, boosters and bonuses. They return nothing, so a handler cannot answer the
 * caller, and an exception it throws goes up into the code that raised the callback. Lists and
 * arrays are passed by reference: a handler that changes or keeps one shares it with the caller
 * and the other handlers. A question mark on a parameter says that null must be expected.
 */
namespace Noxa.Switcher;

public delegate void InitializedCallback(int width, int height);

/// <summary>
/// UpdateBonuses raises OnElementsCollected with such step data before it calls
/// RemoveCollectedElements, so a handler runs ahead of that clean-up.
/// </summary>
public delegate void CollectedElementsCallback(GameBoardStepData stepData);

public delegate void ElementCreatedCallback(Element element, Position position, bool onInit);

public delegate void ElementCreatedInCageCallback(
    Element newElement, Element? previouslyInCcage, CageElement cage, Position position, bool onInit);

/// <summary>
/// Several neighbouring parameters share a type, so the compiler does not notice when from and to,
/// the three elements or the two flags are exchanged.
/// </summary>
public delegate void ElementMovedCallback(
    Element element,
    Position from,
    Position to,
    Element? intoCage,
    Element? fromCage,
    Element? toDestroy,
    Position? clearTile,
    bool destroySelf,
    bool destroyTargetAfterMove);

public delegate void ElementSpecialMovement(Element element, Position from, Position to, Element onto);

public delegate void ElementSwapCallback(
    Position from,
    Position to,
    Element? element,
    Element? swapElement,
    Element? toCage,
    Position? clearTile,
    bool useSwapAnim);

public delegate void ElementGeneratedCallback(
    Position from,
    Position to,
    Element generator,
    Element generated,
    Element? landed,
    bool destroyBeforeLanding);

public delegate void BoosterGeneratedCallback(Position from, Position to, Element generated, Element? landed);

public delegate void BoosterBonusGeneratedCallback(Position from, Position to, Element bonus);

/// <summary>
/// Here landed is a list and not nullable, so the absence of pieces is told by an empty list, where
/// ElementGeneratedCallback takes null.
/// </summary>
public delegate void BigElementGeneratedCallback(
    Position from,
    Position to,
    Element generator,
    BigElement generated,
    List<Element> landed,
    bool destroyBeforeLanding);

public delegate void ElementGeneratedByMoveCallback(
    Position from, Position moveTo, Element generator, Element generated, Element? generatorLanded);

public delegate void ElementsGeneratedCallback(
    Position from,
    List<Position> positions,
    List<Element> elements,
    List<Element> landingElements,
    Element generator);

/// <summary>
/// clearTile is required here, while ElementMovedCallback and ElementSwapCallback also take null.
/// </summary>
public delegate void NightmareGeneratedCallback(Element? element, Position position, Element? landed, Position clearTile, ElementType next);

public delegate void BonusCreatedCallback(Element element, Position position, bool onInit, bool requested);

public delegate void MoveCreatedCallback(ElementData data, Element element);

public delegate void ElementTargetLockCallback(
    Element element,
    Element targetElement,
    Position from,
    Position to,
    int totalTargets,
    bool overrideLock);

public delegate void ElementClonedCallback(Element source, Element clone);

public delegate void PlayerMoveCallback(Position from, Position to);

public delegate void GoldTilesClearedCallback(Element?[,] goldTiles);

public delegate void GoldTilesCreatedCallback(List<ElementData> createdTiles, List<Position> matchedPositions);

public delegate void GoldTilesCreatedByBoosterCallback(List<Position> positions, Position[] startPosition);

public delegate void BoosterActivatedCallback(
    Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType);

public delegate void BoosterResetCallback(BoosterType boosterType);

public delegate void EndSwipeActivatedCallback(Element? element, Position position, GameBoardStepData stepData, EndSwipeType endSwipeType);

public delegate void BonusActivatedOnElementCallback(
    Element movedElement, Element activatedElement, Position bonusPos, Position activatedPos);
