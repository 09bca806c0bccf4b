using Noxa.Switcher;

namespace Noxa;

/// <summary>The targets that wands, tornadoes and their like have chosen and that the next collection step hits.</summary>
public sealed class WandData(GameBoard board)
{
    private readonly GameBoard GameBoard = board;
    private readonly List<Target> targets = [];
    private readonly HashSet<int> ElementsIds = [];

    public static bool IsActivable(Position p, Element? e, GameBoard board)
    {
        if (e is BonusElement bonus && bonus.CanBeActivated()) return true;
        if (e is null || (e is ITileElement && board.GetPillowAtPosition(p)?.Type == ElementType.LaserBeam)) return false;
        return (Element.WandActivable(e) || (e is IOnBoardBooster && IsBoosterHit(p, e, board))) && VerifySwappable(p, e, board);
    }

    /// <summary>Travellers can only be hit when they have a way to go.</summary>
    public static bool VerifySwappable(Position p, Element e, GameBoard board) =>
        e is not ISwappable swappable || e is IGenerator || board.CanSwapIntoDirection(p, swappable.GetDirection());

    /// <summary>May a wand collect the floor?</summary>
    public static bool IsTileCollectable(Element? element) => element switch
    {
        null => false,
        GrainTile grain => grain.IsActive,
        { Type: ElementType.None or ElementType.GoldTile or ElementType.DirtTile } => false,
        { Type: ElementType.Rail or ElementType.Road or ElementType.MarsRoad } => false,
        _ => element is ITileElement tile && !tile.HaveGoldTileBehaviour(),
    };

    /// <summary>Takes an element as a target, once. A chain is one target, whichever of its parts are chosen.</summary>
    public void Add(Element? booster, Position p, Element e, BoosterType type)
    {
        if (!IsActivable(p, e, GameBoard)) return;
        VerifyChain(e, p, out var target, out var position);
        if (ElementsIds.Add(target.Id)) targets.Add(new(position, target, booster, type));
    }

    public int GetCount() => targets.Count;

    public bool IsEmpty() => targets.Count == 0;

    public Position GetPosition(int i) => targets[i].Position;

    public Element GetElement(int i) => targets[i].Element;

    public Element? GetBoosterElement(int i) => targets[i].Booster;

    public BoosterType GetBoosterType(int i) => targets[i].Type;

    public void Set(int i, Element e) => targets[i] = targets[i] with { Element = e };

    public void Clear()
    {
        targets.Clear();
        ElementsIds.Clear();
    }

    /// <summary>
    /// The part of a chain that is hit in place of another: its head, in the cell of the part that was chosen. What has come loose is hit
    /// itself.
    /// </summary>
    public void VerifyChain(Element e, Position p, out Element eResult, out Position pResult)
    {
        eResult = e;
        pResult = p;
        if (e is not ChainElement { ChainRoot: { } root } part || root.GetHead() is not { } head) return;
        if (!root.HasChain(part) || (e is LoosePartChain chain && e.Type == chain.LoosePart)) return;
        if (e.Type is not (ElementType.FilmReel or ElementType.NotCollectibleFilmReel)) eResult = head;
        pResult = GameBoard.GetPillowPosition(e.Id);
    }

    /// <summary>Leaves only the elements at which a wand may aim in this step.</summary>
    public List<Element> FiltrOnlyWandActivables(List<Element> availableFields, GameBoardStepData stepData)
    {
        availableFields.RemoveAll(element => !IsAvailable(element, stepData));
        return availableFields;
    }

    private static bool IsBoosterHit(Position p, Element booster, GameBoard board) =>
        (booster is IBoosterActivableBooster activable && activable.CanBeActivatedByBoosters())
        || board.GetPillowAtPosition(p, GameBoard.BoardLayer.Tiles)
            is { Type: not (ElementType.None or ElementType.GoldTile) } and ITileElement;

    private bool IsAvailable(Element element, GameBoardStepData stepData)
    {
        var position = GameBoard.GetPillowPosition(element.Id);
        if (element is IOnBoardBooster || stepData.Contains(element.Id) || !IsActivable(position, element, GameBoard)) return false;
        foreach (var matched in stepData.MatchedPosition)
            if (GameBoard.GetPillowAtPosition(matched) == element) return false;
        if (element is ChainElement)
        {
            VerifyChain(element, position, out var target, out _);
            return target == element;
        }
        return element is not DynamicSwitcher { PassThru: not null } || GameBoard.GetPillowAtPosition(position) is not { } shown
            || shown == element || Element.WandActivable(shown);
    }

    private readonly record struct Target(Position Position, Element Element, Element? Booster, BoosterType Type);
}
