using System.Globalization;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>The number on a kind without a view class of its own: what it still takes, or how often it has to be hit.</summary>
internal sealed class AmountSign : Component
{
    /// <summary>Letters are a little higher than the room is wide.</summary>
    private const float LetterHeight = 1.5f;

    /// <summary>The board counts pieces before they set off.</summary>
    private const float SecondsBeforeFlight = 0.8f;

    private const int Unknown = -1;

    private AnimatedElementView view = null!;
    private TextRenderer text = null!;
    private int shown = Unknown;
    private int awaited;
    private double differsSince;

    /// <summary>Drawings mark the place for it; others have none.</summary>
    public static void AddTo(AnimatedElementView view)
    {
        if (AmountOf(view.BaseElement) == Unknown || view.Body?.FindPart("counter") is not { } place) return;
        var sign = new SceneObject("Amount").Add<AmountSign>();
        sign.view = view;
        sign.text = sign.SceneObject.Add<TextRenderer>(it => it.Style = Lettering.OnViolet with { Size = place.Radius * LetterHeight });
        place.Show(sign.SceneObject);
    }

    protected override void LateUpdate()
    {
        int amount = AmountOf(view.BaseElement) + view.Awaited;
        if (amount == shown)
        {
            differsSince = Time.Now;
            return;
        }
        bool mayFollow = awaited == 0 && view is { Awaited: 0, BaseElement: Switcher.ICollector };
        awaited = view.Awaited;
        if (mayFollow && shown != Unknown && Time.Now - differsSince < SecondsBeforeFlight) return;
        shown = amount;
        text.Text = amount > 0 ? amount.ToString(CultureInfo.InvariantCulture) : "";
    }

    private static int AmountOf(Element element) => element switch
    {
        DrivingCollector cart => cart.TotalCollection - cart.Collected,
        ICollectorWithExposedAmount collector => collector.GetCollectingAmountLeft(),
        ICountingCollector collector => (int)collector.TriggerCount.Left(),
        EaterBase eater => (int)eater.TriggerCount.Left(),
        HitElement { TriggerCount.Needed: > 1 } hit => (int)hit.TriggerCount.Left(),
        ChainElement { ChainRoot: TriggeredChainRoot root } link => root.GetTail() == link ? (int)root.TriggerCount.Left() : 0,
        _ => Unknown,
    };
}
