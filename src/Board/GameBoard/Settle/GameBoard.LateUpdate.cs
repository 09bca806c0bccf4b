/*
 * Gives the elements their turn once the board is at rest. LateUpdateBoard handles bonuses first,
 * then cell by cell the piece, the floor and the content under a switcher, and closes with the
 * single activated elements; UpdateAfterLoading also runs it while loading. CreateMove stands
 * apart: Stabilize calls it when recolouring has left no move.
 */
namespace Noxa.Switcher;

/// <summary>What happens once when the board has come to rest.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// Reused for each call, so whoever keeps the array will see its position change.
    /// </summary>
    private readonly Position[] lateGoldPosition = new Position[1];

    public void LateUpdateBoard()
    {
        // Leaving here keeps PlayerMoved set, so the next full pass still reacts to the move.
        if (UpdateBonuses()) return;
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) LateUpdateCell(new Position(x, y));
        UpdateBonuses();
        // The swap update stands on the left so that it runs even when the player has moved.
        if (UpdateSwapableElements(true, false) || PlayerMoved) UpdateSingleActivatedElements();
        PlayerMoved = false;
    }

    public static void LateUpdateElement(Element? e) => (e as ILateUpdate)?.ElementLateUpdate();

    /// <summary>Repaints a piece so that the player has a move again; false when no piece will do.</summary>
    public bool CreateMove()
    {
        var repainted = moveCreator.CreateMove(this);
        if (repainted.Id == ElementData.INVALID.Id || !GetPillowAtPosition(repainted.Position).IsPresent()) return false;
        var element = GetPillowAtPosition(repainted.Position)!;
        element.Color = repainted.Color;
        // The stored move was found with the old colours.
        PossibleMove = null;
        OnMoveCreated?.Invoke(repainted, element);
        return true;
    }

    private void LateUpdateCell(Position position)
    {
        var switcher = GetSwitcherAtPosition(position);
        // Compared with false because the result is null without a switcher or PassThru, and then
        // the cell goes on. A refusal skips the whole cell, floor included.
        if (switcher?.PassThru?.AllowUpdate() == false) return;
        var element = GetPillowAtPosition(position);
        if (element is { HasAbilities: true })
        {
            if (element is IDelayedActivation delayed && delayed.IsReadyToActivate())
            {
                // Gold is laid before WasActivated, while the generator is still in its ready
                // state.
                if (element is IDelayedGoldTileGenerator generator && element.Type != ElementType.None) LayGoldFrom(position, generator);
                delayed.WasActivated(true);
            }
            LateUpdateElement(element);
        }
        LateUpdateElement(tiles[position.x, position.y]);
        if (switcher is not null && GetElementInCageAtPosition(position) is { } content) LateUpdateElement(content);
        if (element is { HasAbilities: true }) UpdateColorChangingElement(element, false);
    }

    private void LayGoldFrom(Position position, IDelayedGoldTileGenerator generator)
    {
        lateGoldPosition[0] = position;
        var direction = generator.GetDirectionToGenerate();
        if (direction == Direction.None) GoldMixtureBooster(StepData, true, lateGoldPosition, direction);
        else GoldTileGeneratorBooster(StepData, true, lateGoldPosition, direction);
    }
}
