using System.Collections;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Shows how far the coins of a level have brought the player towards the event's next gift. They fly into the bar one by one.
/// </summary>
public sealed class CoinsProgressConfigurator : Component
{
    private const float FlightSeconds = 0.4f;

    /// <summary>Many coins follow each other closely, so that the last one sets off after this time.</summary>
    private const float LongestShow = 2;

    private const float Bounce = 1.2f, BounceSeconds = 0.2f;

    /// <summary>Everything about the coins.</summary>
    public SceneObject CoinsFrame = null!;

    public TallyBar CoinsProgress = null!;
    public Text CoinsGatheredText = null!;

    /// <summary>Copies of it fly.</summary>
    public Image GatherAnimSource = null!;

    /// <summary>The coins land on it.</summary>
    public CoinsPrizeSwitcher PrizeSwitcher = null!;

    private int startValue, endValue, maxValue;
    private int shownValue;

    /// <summary>A level without coins shows nothing of them.</summary>
    public void Configure(LevelPopup lp)
    {
        CoinsFrame.Active = lp.PlayedWithCoins && Coins.instance is not null;
        if (!CoinsFrame.Active) return;
        var coins = Coins.instance!;
        // Whoever leaves a level has counted none.
        int onStart = lp is { CoinsOnStart: <= 0, CoinsCollected: 0 } ? coins.TotalAmount : lp.CoinsOnStart;
        var prices = coins.GetRequirements() ?? [];
        // Who has all gifts sees the last step, full.
        int next = prices.Find(price => price > onStart) is > 0 and var open ? open : prices.LastOrDefault();
        int previous = prices.FindLast(price => price < next);
        maxValue = next - previous;
        shownValue = startValue = Math.Min(maxValue, onStart - previous);
        endValue = Math.Min(maxValue, startValue + lp.CoinsCollected);

        CoinsGatheredText.Value = $"+{lp.CoinsCollected}";
        GatherAnimSource.Sprite = Ui.Widgets.CoinPicture(coins.CurrentCoinIcon);
        PrizeSwitcher.Configure(onStart);
        CoinsProgress.Show(startValue, maxValue);
    }

    public bool ShouldShowCoinProgressAnimation() => shownValue != endValue;

    public void RunProgressAnimation()
    {
        if (PressMotion.IsCalm) CoinsProgress.Show(shownValue = endValue, maxValue);
        else if (ShouldShowCoinProgressAnimation()) StartRoutine(SendCoins(endValue - startValue));
    }

    private IEnumerator SendCoins(int count)
    {
        float pause = Math.Min(FlightSeconds, LongestShow / count), time = 0;
        for (int sent = 0; sent < count; time += Time.DeltaTime)
        {
            for (; sent < count && sent * pause <= time; sent++) SendCoin();
            yield return null;
        }
    }

    private void SendCoin()
    {
        var coin = UiBuilder.Picture(GatherAnimSource.Sprite, GatherAnimSource.RectTransform.Size.X / 2).Named("FlyingCoin")
            .At(Corner.Middle);
        coin.Transform.SetParent(Transform, keepWorldPlace: false);
        coin.Transform.Position = GatherAnimSource.Transform.Position;
        var flight = Mover.Assign(SceneObject).Setup(coin.SceneObject, PrizeSwitcher.Transform).XY().Curved().Time(FlightSeconds);
        flight.OnAnimationEnd += _ =>
        {
            coin.SceneObject.Destroy();
            CoinsProgress.Show(++shownValue, maxValue);
            SoundController.Say(Sounds.RewardLand);
            ScalerUI.Assign(SceneObject).Setup(PrizeSwitcher.SceneObject, 1, Bounce).Time(BounceSeconds).StartAnimation();
        };
        flight.StartAnimation();
    }
}
