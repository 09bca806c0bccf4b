namespace Noxa;

/// <summary>How far the player is in the coin event's step, and what waits at its end.</summary>
public sealed class CoinsSliderConfigurator : Component
{
    public TallyBar Slider = null!;
    public Image Coin = null!;
    public CoinsPrizeSwitcher PrizeSwitcher = null!;

    public void Configure()
    {
        var coins = Coins.instance!;
        Coin.Sprite = Ui.Widgets.CoinPicture(coins.CurrentCoinIcon);
        Slider.Show(coins.CurrentEventRelativeAmount, coins.CurrentEventRequirementRelative);
        PrizeSwitcher.Configure(coins.CurrentEventRequirement - 1);
    }
}
