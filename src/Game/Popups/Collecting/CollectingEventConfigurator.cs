/*
 * Fills one popup for either of two events. Configure picks the event by the type of the action,
 * and Show then treats both alike through their common timer, an icon, the amount collected and
 * the list of prices.
 */
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>Shows what an event lets the player collect, how far its next gift is, and how long it still runs.</summary>
public sealed class CollectingEventConfigurator : PopupConfigurator
{
    public Image Item = null!;

    /// <summary>"{0}" is what is collected.</summary>
    public LocalizedText? Description;

    public TallyBar Progress = null!;
    public TimeLeftText Time = null!;

    /// <summary>
    /// Both events must exist whichever is shown, so Configure can use either without a check.
    /// </summary>
    protected override bool CanConfigure => Coins.instance is not null && SpecialItems.instance is not null;

    protected override void Configure(object? action)
    {
        // Any other action, even null, shows the special items.
        if (action is CoinsPopup)
        {
            var coins = Coins.instance!;
            var icon = coins.CurrentCoinIcon == Coins.CoinIcon.Clover ? SpecialItems.ItemIcon.Clover2 : SpecialItems.ItemIcon.SilverCoin;
            Show(coins, icon, coins.TotalAmount, coins.GetRequirements() ?? []);
        }
        else
        {
            var items = SpecialItems.instance!;
            Show(items, items.CurrentItemIcon, items.TotalAmount, items.GetRequirements() ?? []);
        }
    }

    private void Show(ITimedEvent running, SpecialItems.ItemIcon icon, int collected, List<int> prices)
    {
        (Item.PreserveAspect, Item.Sprite) = (true, IconData.SpecialItems.GetIcon(icon));
        // A price that is just met counts as reached: with prices of 10, 30 and 60, a player with
        // 30 sees 30 of 60. From 60 on, or without prices, the bar is full.
        bool hasAll = !prices.Exists(price => price > collected);
        Description.Say(hasAll ? "popup.collecting.complete" : "popup.collecting.description", Texts.instance!.Get($"item.name.{icon}s"));
        Progress.Show(collected, hasAll ? collected : prices.Find(price => price > collected));
        Time.TimeLeft = () => running.TimeLeftInSeconds;
    }
}
