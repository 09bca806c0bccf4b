/*
 * Turns the pointer's place into what the player sees, such as open eyes, the hand cursor, the
 * selection and tips, and picks the move to suggest. UpdateLastHoveredElement asks FindTarget what
 * the cell holds, lets pieces and tiles update their hover, and keeps the result in lastHovered.
 * With a booster armed, MarkTarget sets selection and cursor from that; otherwise the cursor
 * depends on whether the piece can be swapped. Tips look up the cell for themselves and hold back
 * while a booster is armed or a lesson is active.
 */
using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>What lies under the pointer, what is selected, and which move could be next.</summary>
public sealed partial class GameBoardController
{
    private const string BoosterMoveTutorial = "InGameSpecialBoostersMove";
    private const int MovesBetweenBoosterSuggestions = 5;
    private const int FewestPiecesToSuggest = 3;
    private const float ThinkingTime = 1.5f;
    private const float BoosterThinkingTime = 0.1f;

    /// <summary>
    /// Kept between calls so that eyes, cursor and selection change only when another object comes
    /// under the pointer.
    /// </summary>
    private HoveredElementData lastHovered;
    /// <summary>
    /// Starts at a full interval: 5 % 5 is 0, so a booster move can be suggested from the outset,
    /// and again at each further multiple of 5.
    /// </summary>
    private int MovesSinceBoosterSuggestion = MovesBetweenBoosterSuggestions;
    private bool SuggestBoosterMoveTutorialCompleted;

    public bool ShouldSuggestBoosterMove =>
        MovesSinceBoosterSuggestion % MovesBetweenBoosterSuggestions == 0 && !SuggestBoosterMoveTutorialCompleted;

    public void ClearTip()
    {
        if (GameTipsController.IsAlive()) GameTipsController.Clear();
    }

    /// <summary>What was ordered early stays marked: a booster may have come to its end meanwhile.</summary>
    public void ResetSelection()
    {
        if (earlyMove is null) SetActiveSelection(isTile: false, null);
        // The taps are forgotten even if the mark stays. ForgetEarlyMove clears earlyMove before
        // it calls this, so that the mark goes, too.
        previousPillowClicked = firstTapped = null;
    }

    /// <summary>
    /// Both layers are told each time, the other one with null, so a piece and a tile are never
    /// marked together.
    /// </summary>
    private void SetActiveSelection(bool isTile, SceneObject? selected)
    {
        TilesElements.SetActiveSelection(isTile ? selected : null);
        Elements.SetActiveSelection(isTile ? null : selected);
    }

    private void UpdateLastHoveredElement()
    {
        var cell = CellAt(Input.mousePosition);
        var element = FindTarget(cell, out bool isTile);
        Elements.UpdateHover(MoveWanted, element);
        TilesElements.UpdateHover(MoveWanted, element);
        var hovered = isTile ? TilesElements.LastHoveredTile : Elements.GetHoveredElement();
        // Also ends here when nothing was hovered before and nothing is now. The hover updates
        // above must come first, as they settle what is compared.
        if (ReferenceEquals(hovered, lastHovered.SceneObject)) return;
        if (GameTipsController.IsAlive() && GameTipsController.AutoTipEnabled()) GameTipsController.Clear();
        lastHovered = new HoveredElementData { SceneObject = hovered, Position = cell };
        if (hovered is not null)
        {
            // Bonuses and tiles are looked up in the pointer's cell on their own layers. A piece
            // is looked up in the cell of its view, which need not be the one under the pointer.
            lastHovered.Element = element switch
            {
                BonusElement => GameBoard.GetBonusAtPosition(cell),
                ITileElement => GameBoard.GetPillowAtPosition(cell, BoardLayer.Tiles),
                _ => GameBoard.GetPillowAtPosition(CellOf(hovered)),
            };
            lastHovered.CanSwap = Element.CanSwap(lastHovered.Element);
            if (lastHovered.CanSwap) Elements.OpenPillowEyes(hovered);
            else Elements.ClosePillowEyes(hovered);
        }
        // An armed booster has its own idea of a target: it may take what can't be swapped.
        if (ActiveBooster is not null) MarkTarget(hovered, isTile);
        else ToggleHandCursor(lastHovered.CanSwap);
    }

    /// <summary>Whatever the pointer comes to next is looked at anew, even the same piece.</summary>
    private void ForgetHover()
    {
        Elements.ResetHover();
        TilesElements.ResetHover();
        lastHovered = default;
    }

    private static void ToggleHandCursor(bool isHand) =>
        WebGLHandCursor.Cursor = isHand ? WebGLHandCursor.CursorType.Hand : WebGLHandCursor.CursorType.Arrow;

    /// <summary>Boosters reach floor tiles and bonuses, too.</summary>
    private Element? FindTarget(Position cell, out bool isTile)
    {
        isTile = false;
        var piece = GameBoard.GetPillowAtPosition(cell);
        // Without a booster only the piece counts, even if it is null or gone. With one, a piece
        // that is present hides the bonus and the tile in its cell.
        if (ActiveBooster is null || piece.IsPresent()) return piece;
        // A bonus is considered only where the cell still has a piece object that isn't present;
        // with no object at all the search goes straight to the tile.
        if (piece is not null && GameBoard.GetBonusAtPosition(cell) is { } bonus && bonus.IsPresent()
            && WandData.IsActivable(cell, bonus, GameBoard))
            return bonus;
        var tile = GameBoard.GetPillowAtPosition(cell, BoardLayer.Tiles);
        if (tile is null || !WandData.IsActivable(cell, tile, GameBoard)) return null;
        // Tells the caller which layer's view to ask for, and later which one to mark.
        isTile = tile is ITileElement;
        return tile;
    }

    private void MarkTarget(SceneObject? hovered, bool isTile)
    {
        var (element, cell) = (lastHovered.Element, lastHovered.Position);
        // Null stands for boosters that don't judge a target here: selection and cursor then stay
        // as they are. False takes the mark off and brings back the arrow.
        bool? isTarget = ActiveBooster!.BoosterType switch
        {
            BoosterType.MagicTornado => GameBoard.IsBoosterActivationPossible(BoosterType.MagicTornado, cell),
            BoosterType.Wand => element is not null && IsWandTarget(element, cell),
            BoosterType.Grabber => Element.CanBeGrabbed(element),
            _ => null,
        };
        if (isTarget is not { } accepted) return;
        SetActiveSelection(isTile, accepted ? hovered : null);
        ToggleHandCursor(accepted);
    }

    /// <summary>
    /// The wand may work on the floor beneath a piece it can't affect itself, so either one is
    /// enough.
    /// </summary>
    private bool IsWandTarget(Element element, Position cell) => WandData.IsActivable(cell, element, GameBoard)
        || GameBoard.GetPillowAtPosition(cell, BoardLayer.Tiles) is { } tile && WandData.IsActivable(cell, tile, GameBoard);

    private void HandleMoveSuggestion()
    {
        // A booster move goes first when it is due, with the shorter time of 0.1 instead of 1.5.
        // If the board has none, the ordinary suggestion below gets its turn.
        if (ShouldSuggestBoosterMove && GameBoard.GetBoosterSuggestion() is { Count: > 0 } booster)
        {
            Elements.SetSuggestion(booster, BoosterThinkingTime, boosters: true);
            return;
        }
        var ids = GameBoard.GetSuggestion();
        // Fewer than three pieces make no suggestion, and the previous one must not stay on show.
        if (ids.Count < FewestPiecesToSuggest) Elements.ClearSuggestion();
        else Elements.SetSuggestion(ids, ThinkingTime, boosters: false);
    }

    private void ShowTips()
    {
        if (!GameTipsController.IsAlive() || ActiveBooster is not null || Tutorial is { IsActive: true }) return;
        // The automatic tip follows the pointer without a click, while the one below needs the
        // button to be let go.
        if (GameTipsController.AutoTipEnabled()) UpdateTip(auto: true);
        // A second tap answers the first one, and asks nothing.
        if (Input.GetMouseButtonUp(0) && firstTapped is null && earlyMove?.Partner is null) UpdateTip(auto: false);
    }

    private void UpdateTip(bool auto)
    {
        var cell = CellAt(Input.mousePosition);
        var (view, element) = FindExplained(cell);
        // View and element come as a pair, but a piece may have no view at the moment; that counts
        // as nothing to explain.
        if (view is not null) GameTipsController!.ShowOn(view, element!, auto);
        else if (auto && GameTipsController!.IsQuestionMarkState()) GameTipsController.Clear();
    }

    /// <summary>Plain pieces explain themselves.</summary>
    private (SceneObject? View, Element? Element) FindExplained(Position cell)
    {
        // The order decides what is explained when a cell holds several things: first the piece,
        // then a cage with a special intake, then the floor tile. A plain pillow is passed over,
        // so the tile under it can still get a tip.
        if (GameBoard.GetPillowAtPosition(cell) is { Type: not (ElementType.None or ElementType.Pillow) } piece)
            return (Elements.GetPillowForId(piece.Id), piece);
        if (GameBoard.GetSwitcherAtPosition(cell) is CageElement { Type: not ElementType.None } cage
            && cage.GetIntakeType() is not (ElementType.None or ElementType.Pillow))
            return (Elements.GetPillowForId(cage.Id), cage);
        return GameBoard.GetPillowAtPosition(cell, BoardLayer.Tiles)
            is { Type: not (ElementType.None or ElementType.GoldTile) } tile and ITileElement
            ? (TilesElements.GetTileById(tile.Id), tile)
            : default;
    }

    /// <summary>What the pointer rests on.</summary>
    private struct HoveredElementData
    {
        public SceneObject? SceneObject;
        public Element? Element;
        public bool CanSwap;
        public Position Position;
    }
}
