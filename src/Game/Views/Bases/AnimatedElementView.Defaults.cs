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

    private double goneAt;

    /// <summary>No class knows this kind better.</summary>
    internal bool SpeaksForItself { get; set; }

    /// <summary>Null where a class of its own shows the element.</summary>
    [NotCopied]
    public StatusDisplay? Status { get; private set; }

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

    /// <summary>The last hit is shown by what follows from it.</summary>
    /// <param name="hit">Counted from 1.</param>
    internal void ShowHit(int hit, bool isLast)
    {
        bool gives = BaseElement is Switcher.IGenerator;
        if (isLast && (gives || BaseElement.CanBeRemoved())) return;
        Speak(gives ? Moment.Charge : Moment.Hit, hit);
        string motion = $"active{hit}";
        AnimationsToPlay.Enqueue(Body?.Has(motion) == true ? motion : "active");
        Fabric.Of(BaseElement.Type)?.Hit(this);
        StartAnimating();
    }

    /// <summary>It has another colour, or wakes or rests. Nobody waits for that.</summary>
    internal void ShowChange()
    {
        if (Body is { IsPlaying: false }) PlayAnimation("change");
    }

    protected override void OnSetMovementTarget(Vector3 to)
    {
        if (SpeaksForItself && BaseElement is IElementOnTrack) Body?.Face((to - Transform.LocalPosition).ToDirection());
    }

    private void StartSpeaking(Element element)
    {
        (goneAt, Awaited) = (0, 0);
        if (!SpeaksForItself || Body is not { } body) return;
        if (element is IElementOnTrack driver) body.Face(driver.GetDirection());
        (Status ??= SceneObject.Add<StatusDisplay>()).Begin(this, body);
    }
}
