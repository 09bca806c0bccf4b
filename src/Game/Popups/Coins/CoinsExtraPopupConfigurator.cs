/*
 * Shows the extra coins of a promotion and an hourglass for its time. Configure writes amount,
 * picture and name once, while Update moves the sand from the timer.
 */
namespace Noxa;

/// <summary>Tells how many coins each win brings on top. The hourglass runs down with the time for that.</summary>
public sealed class CoinsExtraPopupConfigurator : PopupConfigurator
{
    public Text AmountCounter = null!;
    public Image Coin = null!;
    public LocalizedText Description = null!;
    public Puppet HourGlass = null!;

    protected override bool CanConfigure => Coins.instance is not null;

    protected override void Configure(object? action)
    {
        var coins = Coins.instance!;
        (AmountCounter.Value, Coin.Sprite) = ($"+{coins.ExtraCoinsPromoAmount}", Ui.Widgets.CoinPicture(coins.CurrentCoinIcon));
        Description.Say(null, $"{coins.ExtraCoinsPromoAmount}", TextHelper.GetCoinItemName(coins.CurrentCoinIcon));
    }

    protected override void Update()
    {
        // The share already run out: 0.25 leaves the top at 0.75 and the bottom at 0.25. The
        // stream stops at 1; without Coins the top stays full.
        float runOut = Coins.instance?.ExtraCoinsTimer.FillPercentage ?? 0;
        (HourGlass.FindPart("sand-top")!.Fill, HourGlass.FindPart("sand-bottom")!.Fill) = (1 - runOut, runOut);
        HourGlass.FindPart("stream")!.IsVisible = runOut < 1;
    }
}
