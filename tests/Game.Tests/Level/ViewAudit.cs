/*
 * Walks over a resting board and reports each difference between its elements and the scene
 * objects that show them; an empty result means that they agree. Check goes through the cells
 * first, where CheckCell notes in a shared set the views it has accounted for, then compares the
 * floor, and at last reports the views that are left over. Problems are yielded lazily, so a
 * caller that asks for just the first one ends the walk there.
 */
using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Tests;

/// <summary>Compares what is seen on a resting board with what stands on it.</summary>
internal static class ViewAudit
{
    private const float Tolerance = 0.01f;

    /// <summary>The board doesn't wait for them.</summary>
    public static void WaitForCoins(LevelStage stage) => stage.Host.WaitUntil(
        () => !stage.Controller.Elements.GetElementViews().Values.Any(view => view is CoinView { BaseElement.Type: ElementType.None }));

    /// <returns>What is missing, left behind or out of place.</returns>
    public static IEnumerable<string> Check(GameBoardController controller)
    {
        var shown = new HashSet<SceneObject>();
        var pieces = controller.GameBoard.GetBoardForLayer(BoardLayer.Pillows);
        for (int x = 0; x < pieces.GetLength(0); x++)
            for (int y = 0; y < pieces.GetLength(1); y++)
                foreach (string problem in CheckCell(controller, new Position(x, y), shown)) yield return problem;

        foreach (string problem in CheckFloor(controller)) yield return problem;

        // Of several bonuses in a cell the board names one.
        bool LiesOnBoard(Element element) =>
            element is BonusElement bonus && controller.GameBoard.GetBonusAtPosition(bonus.BoardPosition) is not null;

        // CheckCell looks a bonus up without noting it in the set, so it is let off here as long
        // as the board names a bonus at its cell.
        foreach (var (pillow, view) in controller.Elements.GetElementViews())
            if (!shown.Contains(pillow) && !LiesOnBoard(view.BaseElement))
                yield return $"left behind: {view.BaseElement} at {controller.Elements.Board3DPositionToCoordinate(Flat(pillow))}";
    }

    private static IEnumerable<string> CheckFloor(GameBoardController controller)
    {
        // Gold is left out because CheckGold looks at it cell by cell.
        var lying = controller.GameBoard.GetBoardForLayer(BoardLayer.Tiles).OfType<Element>()
            .Where(tile => tile.Type is not (ElementType.None or ElementType.GoldTile)).ToHashSet();
        // Remove fails for a tile that the board no longer has and for a second view of the same
        // tile, so both are reported. What stays in the set has no view.
        foreach (var view in controller.TilesElements.SceneObjectToElementView.Values)
            if (view.BaseElement is { } tile && !lying.Remove(tile)) yield return $"floor left behind: {view.SceneObject.Name}";
        foreach (var tile in lying) yield return $"floor missing: {tile}";
    }

    private static IEnumerable<string> CheckGold(GameBoardController controller, Position cell)
    {
        bool isSeen = controller.TilesElements.HasGoldTileAt(cell, ignoreRecentMatch: false);
        if (isSeen != (controller.GameBoard.GetBoardForLayer(BoardLayer.Tiles)[cell.x, cell.y]?.Type == ElementType.GoldTile))
            yield return $"gold {(isSeen ? "left behind" : "missing")} at {cell} under {controller.GameBoard.GetPillowAtPosition(cell)}";
    }

    private static IEnumerable<string> CheckCell(GameBoardController controller, Position cell, HashSet<SceneObject> shown)
    {
        var (board, elements) = (controller.GameBoard, controller.Elements);
        bool isInside = false;
        for (var element = board.GetBoardForLayer(BoardLayer.Pillows)[cell.x, cell.y]; element.IsPresent(); element = ContentOf(element))
        {
            // Add comes first in the condition below, so a view is noted even when its place isn't
            // checked. It fails for a view met before. Size and place are checked for the
            // outermost element of a cell, and not for a big one.
            if (elements.GetPillowForId(element.Id) is not { } pillow)
            {
                yield return $"missing: {element} at {cell}";
            }
            else if (shown.Add(pillow) && !isInside && element is not BigElement)
            {
                if (!pillow.Active) yield return $"hidden: {element} at {cell}";
                // The deviations of both axes are added: 1.004 by 1.004 gives 0.008 and passes,
                // 1.006 by 1.006 gives 0.012 and fails.
                if (pillow.Transform.LocalScale is var size && Math.Abs(size.X - 1) + Math.Abs(size.Y - 1) > Tolerance)
                    yield return $"not at its size: {element} at {cell} is {size.X} by {size.Y}";
                // The point is taken into the space of the root, where the cells have theirs, and
                // its depth is dropped.
                var place = elements.RootTransform.InverseTransformPoint(pillow.Transform.Position);
                if (Vector3.Distance(place with { Z = 0 }, elements.BoardCoordinateTo3DPosition(cell)) > Tolerance)
                    yield return $"out of place: {element} at {cell} is off by {place - elements.BoardCoordinateTo3DPosition(cell)}";
            }
            isInside = true;
        }
        if (board.GetBonusAtPosition(cell) is { } bonus && elements.GetPillowForId(bonus.Id) is null)
            yield return $"missing: {bonus} at {cell}";
        foreach (string problem in CheckGold(controller, cell)) yield return problem;
    }

    /// <summary>A broken egg holds itself, and remembers what is in it.</summary>
    private static Element? ContentOf(Element element) =>
        element.Cage?.ElementInCage == element ? (element as ColorEgg)?.GetCollectedElement() : element.Cage?.ElementInCage;

    private static Vector2 Flat(SceneObject pillow) => new(pillow.Transform.LocalPosition.X, pillow.Transform.LocalPosition.Y);
}
