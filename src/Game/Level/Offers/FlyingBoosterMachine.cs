using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>Crosses the screen once; whoever catches it may watch an ad for a booster.</summary>
public sealed class FlyingBoosterMachine : Component
{
    private const float FlightTime = 9, Wave = 26, Waves = 3, Size = 180;

    /// <summary>The popup that grants the booster.</summary>
    public const string RewardPopup = "PopupFlyingReward";

    public static readonly Template Template = new("FlyingBoosterMachine", Make);

    private float time;

    protected override void Update()
    {
        // It waits behind a popup.
        if (Flow.instance is not { IsBusy: true }) time += Time.DeltaTime;
        float way = time / FlightTime;
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = new(float.Lerp(-Size, Screen.Stage.Width + Size, way), MathF.Sin(way * Waves * MathF.Tau) * Wave);
        if (way >= 1) SceneObject.Destroy();
    }

    private static SceneObject Make()
    {
        var machine = Touchable(Area(Color.White.WithAlpha(0)).Size(Size, Size * 0.75f))
            .Named("FlyingBoosterMachine").At(Corner.Left, -Size)
            .Containing(Figure(Pictures.Interface.FlyingMachine, Size).At(Corner.Middle))
            .Queues(ActionTemplates.OfferFlyingBooster);
        // It is caught once.
        return machine.Does(machine.SceneObject.Destroy).With(new FlyingBoosterMachine()).SceneObject;
    }
}
