/*
 * Carries out one of three kinds of help on the board and announces it through
 * OnEndSwipeActivated. Stellar fields and gold tiles are announced in EndSwipe itself, while
 * SpawnCoin raises the event for its coin. Other values of the type do nothing.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>The help that comes with bought extra moves.</summary>
    /// <param name="spawnElement">The kind of coin.</param>
    /// <param name="amount">How many stellar fields.</param>
    public void EndSwipe(EndSwipeType endSwipeType, ElementType spawnElement, int amount)
    {
        switch (endSwipeType)
        {
            case EndSwipeType.StellarField:
                // An amount of zero creates no field, yet the event is still raised.
                for (int i = 0; i < amount; i++) CreateStellarField();
                OnEndSwipeActivated?.Invoke(null, Center[0], StepData, endSwipeType);
                break;

            case EndSwipeType.GoldMixture:
                GoldTileGeneratorCreateTiles(StepData, false, null, Direction.None);
                var created = StepData.GoldTilesCreatedByMixtureBooster;
                // Reports the piece on the first created gold tile, or the one at the centre when
                // none was created.
                OnEndSwipeActivated?.Invoke(
                    GetPillowAtPosition(created.Count > 0 ? created[0] : Center[0]), Center[0], StepData, endSwipeType);
                break;

            case EndSwipeType.Coin:
                SpawnCoin(spawnElement);
                break;
        }
    }

    private void SpawnCoin(ElementType type)
    {
        UpdateAvailablePillows(null, true);
        // With no piece to cover, neither a coin nor an event follows; indexing the empty list
        // would throw.
        if (pillowsOnBoard.Count == 0) return;
        var position = GetPillowPosition(pillowsOnBoard[random.Next(pillowsOnBoard.Count)].Id);
        // The kind must be one that Element.Create builds as a CageElement, otherwise the cast
        // throws.
        var coin = (CageElement)Element.Create(type, ElementColor.None);
        SpawnCage(coin, position);
        coin.CreatedFromGenerator();
        OnPillowAdded?.Invoke(coin, position, true);
        OnEndSwipeActivated?.Invoke(coin, Center[0], StepData, EndSwipeType.Coin);
    }
}
