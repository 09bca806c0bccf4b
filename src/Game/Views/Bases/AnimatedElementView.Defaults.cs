using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>What kinds without a view class of their own show: each hit, where they run to, and their end.</summary>
public partial class AnimatedElementView
{
    private const string Destroy = "destroy";

    private double goneAt;

    /// <summary>No class knows this kind better.</summary>
    internal bool SpeaksForItself { get; set; }

    /// <summary>Null where a class of its own shows the element.</summary>
    [NotCopied]
    public StatusDisplay? Status { get; private set; }

    /// <summary>Pieces on their way into it.</summary>
    internal int Awaited { get; set; }

    public override bool ShouldScaleToDeathOnRemoval() => !SpeaksForItself || Body?.Has(Destroy) != true;

    protected override bool IsElementReadyToRemove() => !SpeaksForItself || Time.Now >= goneAt;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (!SpeaksForItself || removalType != RemovalType.Destroy) return;
        AnimationsToPlay.Clear();
        goneAt = Time.Now + PlayAnimation(Destroy);
        Shatter();
    }

    /// <summary>The last hit is shown by what follows from it.</summary>
    /// <param name="hit">Counted from 1.</param>
    internal void ShowHit(int hit, bool isLast)
    {
        bool gives = BaseElement is Switcher.IGenerator;
        if (isLast && (gives || BaseElement.CanBeRemoved())) return;
        SoundHit(hit);
        string motion = $"active{hit}";
        Enqueue(Body?.Has(motion) == true ? motion : "active");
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
