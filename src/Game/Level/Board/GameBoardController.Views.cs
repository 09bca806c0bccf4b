using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Keeps the views up with the board, and the board waiting for the views.</summary>
public sealed partial class GameBoardController
{
    private readonly Dictionary<int, Position> onBoard = [];
    private readonly List<ElementView> viewsToUpdate = [];

    /// <returns>Whether a view still shows something.</returns>
    private bool UpdateElements()
    {
        onBoard.Clear();
        for (int y = 0; y < GameBoard.BoardHeight; y++)
            for (int x = 0; x < GameBoard.BoardWidth; x++)
                if (PieceAt(x, y) is { Type: not (ElementType.None or ElementType.Pillow) } element)
                    onBoard.TryAdd(element.Id, new Position(x, y));

        // Views add and remove others while they are updated.
        foreach (var view in Elements.GetElementViews().Values)
            if (view is not PillowView) viewsToUpdate.Add(view);
        bool isGoldComing = TilesElements.HasSomethingToCreate, isMoreComing = isGoldComing || Elements.ElementsAreMoving;
        bool isUpdating = false;
        foreach (var view in viewsToUpdate)
        {
            if (!view.IsAlive()) continue;
            view.UpdateElement(onBoard.ContainsKey(view.BaseElement.Id), isGoldComing);
            if (!isMoreComing) (view as ISpawning)?.Spawner.StopWaiting();
            isUpdating |= view.HoldsTheBoard;
        }
        viewsToUpdate.Clear();
        Elements.UpdateDependencyElements();
        return isUpdating;
    }

    /// <summary>Advances the falls and tells whether the views have caught up with the board.</summary>
    private bool LetViewsCatchUp()
    {
        if (TilesElements.ShouldUpdate || Hud.IsBusy || Elements.IsCollecting || Elements.IsRemovingElements
            || Elements.ElementsAreMoving || Elements.AreSwapingElementsUpdating || BoosterUIController.IsBusy)
            return false;
        // In mid-air there is nothing to wait for: whoever takes in what falls into it shows so meanwhile. But no fall begins while
        // somebody is about to set off, or it would hang in the air until they have arrived.
        if ((NeedUpdating || Elements.ElementsAreGenerating) && !Elements.HasMovingPillows) return false;
        if (Elements.MovePillows(Time.SmoothDeltaTime) > 0) return false;
        if (GameBoard.PillowsStillFalling()) return true;
        Elements.HandleDoneMovingPillows();
        return !NeedUpdating && !Elements.HasPillowsFinishingFalling && !Elements.ElementsAreGenerating
            && !TilesElements.HasSomethingToGenerate;
    }

    /// <summary>The late phase of the board has its counterpart on the views.</summary>
    private void LateUpdateBoardView()
    {
        int activations = 0;
        for (int y = 0; y < GameBoard.BoardHeight; y++)
        {
            for (int x = 0; x < GameBoard.BoardWidth; x++)
            {
                var cell = new Position(x, y);
                UpdateLate(PieceAt(x, y), ref activations);
                if (GameBoard.GetPillowAtPosition(cell, GameBoard.BoardLayer.Tiles)
                    is ITileElement and Element { Type: not (ElementType.GoldTile or ElementType.None) } tile)
                    (TilesElements.GetElementView(tile.Id) as ILateUpdate)?.ElementLateUpdate();
                if (GameBoard.GetBonusAtPosition(cell) is { } bonus)
                    (Elements.GetElementView(bonus.Id) as ILateUpdate)?.ElementLateUpdate();
                UpdateLate(GameBoard.GetElementInCageAtPosition(cell), ref activations);
            }
        }
    }

    private void UpdateLate(Element? element, ref int activations)
    {
        if (element is null || Elements.GetElementView(element.Id) is not { } view) return;
        (view as ILateUpdate)?.ElementLateUpdate();
        if (view is ITimeDelayedActivation delayed && delayed.IsReadyToActivate()) delayed.Activate(activations++);
    }

    private Element? PieceAt(int x, int y) => GameBoard.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[x, y];
}
