namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <param name="active">An event with coins is about to begin or goes on.</param>
    void CoinsStatus(bool active);

    /// <param name="variant">The shop's setup.</param>
    /// <param name="count">Packages that can be bought.</param>
    void ShopAvailable(string variant, int count);

    void GoldMineCartBought(int price);

    void SpecialBoostersDiamondsGained(int gained, string source);

    void SpecialBoostersMachineRestored(string source);

    /// <summary>The booster machine has drawn its boosters.</summary>
    void RocketJourneyStart(int startLevel, int endLevel);

    /// <summary>The player sees the machine before a level.</summary>
    void SpecialBoostersActive(SpecialBoostersStage stage);

    void SpecialBoostersMachineBought(int amount);

    void SpecialBoostersMachineActive(int boostersAmount);

    /// <summary>The player keeps the machine, because the game seems to have hung.</summary>
    void SpecialBoostersMachineSavedDueToSuspectedFreeze();

    /// <param name="network">Where the account was.</param>
    /// <param name="status">"removed" or "failed".</param>
    /// <param name="networksLeft">Where the player is still logged in.</param>
    void NetworkSocialRemove(string network, string status, int networksLeft);

    void NewAppRatingFlowQueued();

    void NewAppRatingShown();

    /// <param name="handled">The game has finished the start by itself.</param>
    /// <param name="initTime">Seconds that were left for it.</param>
    void FacebookInitFaild(bool handled, float initTime);
}

public sealed partial class TrackingEvents
{
    /// <summary>How reports name the place where an account is removed.</summary>
    public static string GetNetwork(AccountRemovalType type) => type == AccountRemovalType.Apple ? "apple" : "facebook";

    public void CoinsStatus(bool active) => Tell(provider => provider.CoinsStatus(active));

    public void ShopAvailable(string variant, int count) => Tell(provider => provider.ShopAvailable(variant, count));

    public void GoldMineCartBought(int price) => Tell(provider => provider.GoldMineCartBought(price));

    public void SpecialBoostersDiamondsGained(int gained, string source) => Tell(provider => provider.SpecialBoostersDiamondsGained(gained, source));

    public void SpecialBoostersMachineRestored(string source) => Tell(provider => provider.SpecialBoostersMachineRestored(source));

    public void RocketJourneyStart(int startLevel, int endLevel) => Tell(provider => provider.RocketJourneyStart(startLevel, endLevel));

    public void SpecialBoostersActive(SpecialBoostersStage stage) => Tell(provider => provider.SpecialBoostersActive(stage));

    public void SpecialBoostersMachineBought(int amount) => Tell(provider => provider.SpecialBoostersMachineBought(amount));

    public void SpecialBoostersMachineActive(int boostersAmount) => Tell(provider => provider.SpecialBoostersMachineActive(boostersAmount));

    public void SpecialBoostersMachineSavedDueToSuspectedFreeze() =>
        Tell(static provider => provider.SpecialBoostersMachineSavedDueToSuspectedFreeze());

    public void NetworkSocialRemove(string network, string status, int networksLeft) =>
        Tell(provider => provider.NetworkSocialRemove(network, status, networksLeft));

    public void NewAppRatingFlowQueued() => Tell(static provider => provider.NewAppRatingFlowQueued());

    public void NewAppRatingShown() => Tell(static provider => provider.NewAppRatingShown());

    public void FacebookInitFaild(bool handled, float initTime) => Tell(provider => provider.FacebookInitFaild(handled, initTime));
}
