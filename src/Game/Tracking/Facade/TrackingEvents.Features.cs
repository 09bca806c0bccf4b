/*
 * Passes reports about events, boosters and A/B tests on to the tracking providers. Each method
 * packs its arguments into a lambda for Tell, and the lambda calls the method of the same name on
 * the provider. No feature state is kept here, so totals, stages and flags must be right when the
 * caller hands them over.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// The gain and the resulting total are both integers: gaining 5 on top of 20 is passed as 5
    /// and 25, since no sum is made here. The list of required amounts may be null and is shared
    /// with the provider, not copied.
    /// </summary>
    public void CoinsGained(int coins, Coins.CoinIcon coinIcon, int total, List<int>? required) =>
        Tell(provider => provider.CoinsGained(coins, coinIcon, total, required));

    public void RocketJourneyStart(int startLevel, int endLevel) => Tell(provider => provider.RocketJourneyStart(startLevel, endLevel));

    public void RocketJourneyPopup(int startLevel, int endLevel) => Tell(provider => provider.RocketJourneyPopup(startLevel, endLevel));

    /// <summary>
    /// The parameter type and the method share a name; this compiles because the compiler looks
    /// only for types in that position.
    /// </summary>
    public void ABTest(string name, ABTest test) => Tell(provider => provider.ABTest(name, test));

    public void AbTestLevels60(string group) => Tell(provider => provider.AbTestLevels60(group));

    /// <summary>
    /// Same shape as CoinsGained, but the icon has its own enclosing type, so the two reports
    /// cannot be mixed up by their icon argument.
    /// </summary>
    public void SpecialItemsGained(int specialItems, SpecialItems.ItemIcon itemIcon, int total, List<int>? required) =>
        Tell(provider => provider.SpecialItemsGained(specialItems, itemIcon, total, required));

    public void CoinsDuplicatedError(string reason) => Tell(provider => provider.CoinsDuplicatedError(reason));

    public void CoinsStatus(bool active) => Tell(provider => provider.CoinsStatus(active));

    public void SpecialBoostersActive(SpecialBoostersStage stage) => Tell(provider => provider.SpecialBoostersActive(stage));

    public void SpecialBoostersDiamondsGained(int gained, string source) =>
        Tell(provider => provider.SpecialBoostersDiamondsGained(gained, source));

    public void SpecialBoostersMachineActive(int boostersAmount) => Tell(provider => provider.SpecialBoostersMachineActive(boostersAmount));

    public void SpecialBoostersMachineBought(int amount) => Tell(provider => provider.SpecialBoostersMachineBought(amount));

    /// <summary>
    /// With nothing to capture, the lambda can be static; giving this method a parameter means
    /// dropping that keyword.
    /// </summary>
    public void SpecialBoostersMachineSavedDueToSuspectedFreeze() =>
        Tell(static provider => provider.SpecialBoostersMachineSavedDueToSuspectedFreeze());

    /// <summary>
    /// Providers receive the caller's own node, so a change made to it by one is visible to whoever
    /// else holds it.
    /// </summary>
    public void ABTestRawData(JsonNode response) => Tell(provider => provider.ABTestRawData(response));

    public void SpecialBoostersApiCollected(bool incremented) => Tell(provider => provider.SpecialBoostersApiCollected(incremented));

    public void GoldMineStatus(GoldMineFeature.GoldMineState state, int dynamites, int unlockedAtLevel) =>
        Tell(provider => provider.GoldMineStatus(state, dynamites, unlockedAtLevel));

    public void GoldMineCartBought(int price) => Tell(provider => provider.GoldMineCartBought(price));

    public void SpecialBoostersStartGameWithBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        Tell(provider => provider.SpecialBoostersStartGameWithBoosterMachine(drawnBoosters, level, isBMRestored));

    public void SpecialBoostersMachineRestored(string source) => Tell(provider => provider.SpecialBoostersMachineRestored(source));

    /// <summary>
    /// Takes the same arguments as SpecialBoostersStartGameWithBoosterMachine but is a report of
    /// its own; neither triggers the other, so the caller picks the one that applies.
    /// </summary>
    public void SpecialBoostersStartGameWithTimeBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        Tell(provider => provider.SpecialBoostersStartGameWithTimeBoosterMachine(drawnBoosters, level, isBMRestored));
}
