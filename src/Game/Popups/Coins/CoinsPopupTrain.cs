/*
 * Lets coins fly into the train and drives it along the track. Collect starts one SendCoin routine
 * per flight and waits for the last, and each coin that lands shows the load. MoveTrain asks
 * Blockades for the closest barrier when it starts, so the blockades must be configured by then
 * and the barrier it heads for must still be active.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa;

/// <summary>The train that takes the player's coins to the next blockade.</summary>
public sealed class CoinsPopupTrain : Component
{
    private const float CoinPause = 0.1f, CoinFlight = 1, CoinArc = 150, CoinSize = 52, WholeWaySeconds = 2;

    /// <summary>Beyond so many, each one that flies stands for several.</summary>
    private const int MostFlyingCoins = 25;

    /// <summary>From the train's middle to the blockade's, when it stands before it.</summary>
    private const float Clearance = 128;

    public Puppet TrainAnimation = null!;
    public CoinsPopupTrainBlockade Blockades = null!;

    /// <summary>Copies of it fly.</summary>
    public Image CoinStartPosition = null!;

    public Transform CoinEndPosition = null!;

    public bool IsLoaded
    {
        set => TrainAnimation.FindPart("load")!.IsVisible = value;
    }

    public void Idle()
    {
        TrainAnimation.Play("idle");
        SoundController.Say(Sounds.Steam);
    }

    public void Sleep() => TrainAnimation.Play("sleep");

    /// <summary>
    /// An amount of zero or less sends no coin and ends right after the sound.
    /// </summary>
    public IEnumerator Collect(int amount, Pace pace)
    {
        SoundController.Say(Sounds.CoinsPour);
        Routine? last = null;
        for (int flights = Math.Min(amount, MostFlyingCoins); flights > 0; flights--)
        {
            // Dividing what is left by the flights left makes the parts add up exactly. For 60
            // coins in 25 flights, the first 15 are worth 2 each and the last 10 are worth 3.
            int worth = amount / flights;
            amount -= worth;
            // The map's counter drops as a coin sets off, not when it lands.
            MapUiController.instance?.AddModifierGatheredCoins(-worth);
            last = StartRoutine(SendCoin(pace));
            yield return pace.Over(CoinPause);
        }
        while (last is { IsDone: false }) yield return null;
    }

    /// <param name="progress">Of the way to the closest blockade.</param>
    /// <param name="pace">Of the whole show.</param>
    public IEnumerator MoveTrain(float progress, Pace pace)
    {
        var train = (RectTransform)Transform;
        float start = train.AnchoredPosition.X;
        // With the train at 112 and the barrier at 318, the whole way ends at 190, and a progress
        // of 0.5 ends at 151.
        float end = float.Lerp(start, Blockades.GetClosestVisibleBlockade().AnchoredPosition.X - Clearance, progress);
        SoundController.Say(Sounds.TrainWhistle);
        SoundController.Say(Sounds.Train);
        TrainAnimation.Play("run");
        // The curve starts and stops gently: after a quarter of the time 0.156 of the way is done,
        // after half of it 0.5.
        yield return pace.Over(progress * WholeWaySeconds, way =>
            train.AnchoredPosition = train.AnchoredPosition with { X = float.Lerp(start, end, way * way * (3 - 2 * way)) });
        Idle();
    }

    private IEnumerator SendCoin(Pace pace)
    {
        var coin = UiBuilder.Picture(CoinStartPosition.Sprite, CoinSize).Named("FlyingCoin").At(Corner.Middle);
        coin.Transform.SetParent(GetComponentInParent<PopupIdentifier>()!.Transform, keepWorldPlace: false);
        // Set after the change of parent, which does not keep the place in the world.
        coin.Transform.Position = CoinStartPosition.Transform.Position;
        yield return pace.Fly(coin.Transform, CoinEndPosition, CoinFlight, CoinArc);
        coin.SceneObject.Destroy();
        IsLoaded = true;
        TrainAnimation.Play("active", 1);
        SoundController.Say(Sounds.Coin);
    }
}
