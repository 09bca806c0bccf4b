/*
 * Fits the shared collecting logic to coins by supplying the config key, cache name, reward
 * source, icon and hud calls that the base class asks for. Rounds, rewards and amounts live in the
 * base; only the flag behind AnimationPlayed is kept here.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

public sealed class Coins(CollectingServices services)
    : Collecting<Coins.CoinIcon>(services, "coins.min_level", "Noxa.Coins.dat", "Failed to load coins data."), ICoinsState
{
    /// <summary>What the event collects.</summary>
    public enum CoinIcon
    {
        Coin = 0,
        Clover = 1,
    }

    public static ICoinsState? instance;

    private static readonly string[] UsualGiftIcons = ["Previous1", "Previous2", "Previous3"];

    public CoinIcon CurrentCoinIcon => CurrentIcon;

    /// <summary>
    /// The usual icons serve only while no coin round is current; a round whose news has an empty
    /// list yields that empty list.
    /// </summary>
    public IReadOnlyList<string> GiftIcons => (CurrentEvent?.News as CoinsEvent)?.GiftIcons ?? UsualGiftIcons;

    public SimpleTimer ExtraCoinsTimer => ExtraTimer;

    public int ExtraCoinsPromoAmount => ExtraAmount;

    public bool AnimationPlayed { get; private set; }

    /// <summary>
    /// True keeps an expired round from giving way in Update merely because no rewards wait.
    /// </summary>
    protected override bool ShowsItsEnd => true;

    protected override RewardSource Source => RewardSource.COINS_REWARD;

    public void SetExtraCoinsPromo(float timeLeftSeconds, int extraAmount) => SetExtra(timeLeftSeconds, extraAmount);

    public void SetCollectingEndedOnCoinsEnd(bool state) => AnimationPlayed = state;

    protected override CoinIcon IconOf(CollectingEvent news) => ((CoinsEvent)news).CoinIcon;

    protected override void AddModifier(MapUiController hud, int amount) => hud.AddModifierGatheredCoins(amount);

    protected override void ClearModifiers(MapUiController hud) => hud.ClearCoinsModifiers();
}
