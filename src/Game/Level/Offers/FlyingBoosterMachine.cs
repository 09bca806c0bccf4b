using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>Crosses the screen once; whoever catches it may watch an ad for a booster.</summary>
public sealed class FlyingBoosterMachine : Component
{
    private const float FlightTime = 9, Wave = 26, Waves = 3, Size = 130;

    /// <summary>The popup that grants the booster.</summary>
    public const string RewardPopup = "PopupFlyingReward";

    public static readonly Template Template = new("FlyingBoosterMachine", Make);

    private float time;

    protected override void Update()
    {
        time += Time.DeltaTime;
        float way = time / FlightTime;
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = new(float.Lerp(-Size, Screen.Stage.Width + Size, way), MathF.Sin(way * Waves * MathF.Tau) * Wave);
        if (way >= 1) SceneObject.Destroy();
    }

    private static SceneObject Make()
    {
        var machine = Touchable(Picture(Pictures.Interface.Machine, Size)).Named("FlyingBoosterMachine").At(Corner.Left);
        return machine.Queues(new ShowFlyingRewardPopup { Popup = RewardPopup, IsBM = true }).With(new FlyingBoosterMachine()).SceneObject;
    }
}
