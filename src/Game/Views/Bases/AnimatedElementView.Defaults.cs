using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>What kinds without a view class of their own show: each hit, where they run to, and their end.</summary>
public partial class AnimatedElementView
{
    private const string Destroy = "destroy";

    private static readonly Shower Dust = new(
        new ParticleEffect
        {
            Burst = 7,
            Duration = 0.05f,
            Lifetime = new Between(0.3f, 0.55f),
            Radii = new Vector2(0.16f),
            Speed = new Between(0.5f, 1.5f),
            Drag = 3,
            Size = new Between(0.2f, 0.42f),
            Angle = new Between(0, 360),
            Spin = new Between(-120, 120),
            Sizes = [0.5f, 1, 0.7f],
            Colors = [Color.White.WithAlpha(0.9f), Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0)],
        },
        Pictures.Effects.Dust, Pictures.Effects.Spark);

    private ElementTriggerCount? hits;
    private double goneAt;

    /// <summary>No class knows this kind better.</summary>
    internal bool SpeaksForItself { get; set; }

    public override bool ShouldScaleToDeathOnRemoval() => !SpeaksForItself || Body?.Has(Destroy) != true;

    public override bool ShouldShowDestroyParticles() => !SpeaksForItself;

    protected override bool IsElementReadyToRemove() => !SpeaksForItself || Time.Now >= goneAt;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (!SpeaksForItself || removalType != RemovalType.Destroy) return;
        AnimationsToPlay.Clear();
        goneAt = Time.Now + PlayAnimation(Destroy);
        if (Transform.Parent is { } board) Dust.Burst(board, Transform.LocalPosition);
    }

    private static ElementTriggerCount? FindHits(Element element) => element switch
    {
        HitElement hit => hit.TriggerCount,
        IStateGenerator generator => generator.Generation.Hits,
        _ => null,
    };

    private void StartSpeaking(Element element)
    {
        hits = SpeaksForItself ? FindHits(element) : null;
        goneAt = 0;
    }

    /// <summary>The last hit is shown by what follows from it.</summary>
    private void ShowHits()
    {
        while (hits is { } counted && counted.HasQueuedTrigger())
            if (counted.DequeueFirstTrigger is var hit && hit < counted.Needed) AnimationsToPlay.Enqueue($"active{hit:0}");
    }
}
