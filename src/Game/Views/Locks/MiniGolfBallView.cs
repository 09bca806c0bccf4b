using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Gold knocks it off its tee; it flies to the green and rolls into the hole.</summary>
[ViewOf(ElementType.MiniGolfBall)]
public sealed class MiniGolfBallView : PlayOnceView
{
    /// <summary>Before the view speed.</summary>
    public const float SinkSeconds = 0.6f;

    private const float CollectTime = 0.5555555f;

    protected override Flights Flights => new() { Gather = Curve.HighArc, LeavesAtOnce = true };

    public override float GetCollectTimeNeeded(float distance) => Math.Max(CollectTime, Curve.HighArc.LeastSeconds(distance));

    public override float GetRemovalTime() => ScaledDuration(SinkSeconds);

    protected override void OnCollectionFinished() => PlayAnimation("gatherComplete", duration: SinkSeconds);

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        SoundsForAnimations[ReleaseMotion] = AudioClip.Named(Sounds.Bounce);
    }
}
