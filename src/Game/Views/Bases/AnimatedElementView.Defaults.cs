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

    /// <summary>Pieces on their way into it.</summary>
    internal int Awaited { get; set; }

    public override bool ShouldScaleToDeathOnRemoval() => !SpeaksForItself || Body?.Has(Destroy) != true;

    public override bool ShouldShowDestroyParticles() => !SpeaksForItself;

    protected override bool IsElementReadyToRemove() => !SpeaksForItself || Time.Now >= goneAt;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (!SpeaksForItself || removalType != RemovalType.Destroy) return;
        AnimationsToPlay.Clear();
        goneAt = Time.Now + PlayAnimation(Destroy);
        if (Fabric.Of(BaseElement.Type) is { } fabric) fabric.Break(this);
        else if (Transform.Parent is { } board) Dust.Burst(board, Transform.LocalPosition);
    }

    protected override void OnSetMovementTarget(Vector3 to)
    {
        if (!SpeaksForItself || BaseElement is not IDirection) return;
        var way = to - Transform.LocalPosition;
        if (way is { X: 0, Y: 0 }) return;
        Face(MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X < 0 ? Direction.Left : Direction.Right : way.Y < 0 ? Direction.Down : Direction.Up);
    }

    private static ElementTriggerCount? FindHits(Element element) => element switch
    {
        HitElement hit => hit.TriggerCount,
        IStateGenerator generator => generator.Generation.Hits,
        _ => null,
    };

    private void StartSpeaking(Element element)
    {
        (hits, goneAt, Awaited) = (null, 0, 0);
        if (!SpeaksForItself) return;
        hits = FindHits(element);
        if (element is IDirection walker) Face(walker.GetDirection());
        AmountSign.AddTo(this);
    }

    /// <summary>Drawings face right, some that are seen from above face up.</summary>
    private void Face(Direction direction)
    {
        if (Body is not { Data: { } look } body) return;
        if (look.Drawing.Data.Facing == DrawingFacing.Right)
        {
            body.FlipX = direction == Direction.Left || body.FlipX && direction != Direction.Right;
            return;
        }
        body.Transform.LocalRotation = direction switch
        {
            Direction.Left => 90,
            Direction.Down => 180,
            Direction.Right => 270,
            _ => 0,
        };
    }

    /// <summary>The last hit is shown by what follows from it.</summary>
    private void ShowHits()
    {
        while (hits is { } counted && counted.HasQueuedTrigger())
        {
            if (counted.DequeueFirstTrigger is var hit && hit >= counted.Needed) continue;
            AnimationsToPlay.Enqueue($"active{hit:0}");
            Fabric.Of(BaseElement.Type)?.Hit(this);
        }
    }
}
