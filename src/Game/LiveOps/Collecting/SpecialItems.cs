/*
 * Fits the shared collecting logic to seasonal items by supplying the config key, cache name,
 * reward source, icon and hud calls that the base class asks for. It keeps no state of its own:
 * the properties here read what the base holds.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

public sealed class SpecialItems(CollectingServices services)
    : Collecting<SpecialItems.ItemIcon>(services, "specialItems.min_level", "Noxa.SpecialItems.dat", "Failed to load special items data."),
        ISpecialItemsState
{
    /// <summary>What the event collects. Pictures and texts are found by these names.</summary>
    public enum ItemIcon
    {
        GoldCoin = 0,
        Valentine = 1,
        Clover2 = 2,
        EasterEgg = 3,
        Cake = 4,
        Sun = 5,
        BeachBall = 6,
        School = 7,
        Pumpkin = 8,
        BlackFriday = 9,
        ChristmasBall = 10,
        Firework = 11,
        PolarBear = 12,
        SilverCoin = 13,
    }

    public static ISpecialItemsState? instance;

    public ItemIcon CurrentItemIcon => CurrentIcon;

    public bool IsProgressBarEnabled => CanProcess && HasCurrentEvent && !IsExpired;

    public int ExtraItemsPromoAmount => ExtraAmount;

    /// <summary>
    /// False gives news of a finished round the end Ended instead of the present time, and lets an
    /// expired round make way for the next in Update as soon as no rewards wait.
    /// </summary>
    protected override bool ShowsItsEnd => false;

    protected override RewardSource Source => RewardSource.SPECIAL_ITEMS_REWARD;

    public void SetExtraItemsPromo(int timeLeftSeconds, int extraAmount) => SetExtra(timeLeftSeconds, extraAmount);

    /// <summary>
    /// Runs when a round becomes current, so its news must be a SpecialItemsEvent or the cast
    /// throws.
    /// </summary>
    protected override ItemIcon IconOf(CollectingEvent news) => ((SpecialItemsEvent)news).ItemIcon;

    protected override void AddModifier(MapUiController hud, int amount) => hud.AddModifierGatheredSpecialItems(amount);

    protected override void ClearModifiers(MapUiController hud) => hud.ClearSpecialItemsModifiers();
}
