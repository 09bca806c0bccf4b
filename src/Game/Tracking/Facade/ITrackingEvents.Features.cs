namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void CoinsGained(int coins, Coins.CoinIcon coinIcon, int total, List<int>? required) { }

    /// <summary>The booster machine has drawn its boosters.</summary>
    void RocketJourneyStart(int startLevel, int endLevel) { }

    /// <summary>The rocket journey popup was shown.</summary>
    void RocketJourneyPopup(int startLevel, int endLevel) { }

    /// <summary>The player takes part in a test.</summary>
    void ABTest(string name, ABTest test) { }

    void AbTestLevels60(string group) { }

    void SpecialItemsGained(int specialItems, SpecialItems.ItemIcon itemIcon, int total, List<int>? required) { }

    void CoinsDuplicatedError(string reason) { }

    /// <param name="active">An event with coins is about to begin or goes on.</param>
    void CoinsStatus(bool active) { }

    /// <summary>The player sees the machine before a level.</summary>
    void SpecialBoostersActive(SpecialBoostersStage stage) { }

    void SpecialBoostersDiamondsGained(int gained, string source) { }

    void SpecialBoostersMachineActive(int boostersAmount) { }

    void SpecialBoostersMachineBought(int amount) { }

    /// <summary>The player keeps the machine, because the game seems to have hung.</summary>
    void SpecialBoostersMachineSavedDueToSuspectedFreeze() { }

    /// <summary>The whole answer that brought tests.</summary>
    void ABTestRawData(JsonNode response) { }

    /// <summary>The booster machine collection reached the server.</summary>
    void SpecialBoostersApiCollected(bool incremented) { }

    void GoldMineStatus(GoldMineFeature.GoldMineState state, int dynamites, int unlockedAtLevel) { }

    void GoldMineCartBought(int price) { }

    void SpecialBoostersStartGameWithBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) { }

    void SpecialBoostersMachineRestored(string source) { }

    void SpecialBoostersStartGameWithTimeBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) { }
}
