using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Its beam points where the next gold will go. After each move it flashes along that line, and turns on.</summary>
[ViewOf(ElementType.Lighthouse)]
public sealed class LighthouseView : AnimatedElementView, ILateUpdate
{
    private const int Flashes = 3;

    /// <summary>The board lays the gold after the last flash: until then the beam shows where it goes.</summary>
    private const float SecondsToGold = 0.5f;

    private int activations;
    private double turnsAt;

    private Lighthouse Tower => (Lighthouse)BaseElement;

    private PuppetPart Beam => field ??= Body!.FindPart("beam")!;

    private Direction NextWay =>
        Tower.GetAllowedDirections() is { Count: > 0 } ways ? ways[(activations + 1) % ways.Count] : Direction.None;

    public void ElementLateUpdate()
    {
        if (Tower.CurrentActivationCount == activations) return;
        activations = Tower.CurrentActivationCount;
        Enqueue("active");
    }

    /// <summary>The board tells the tower its ways only after it has put it up.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        if (!IsAnimating && Time.Now >= turnsAt) Aim();
        base.OnUpdate(isOnBoard);
    }

    protected override IEnumerator OnAnimation()
    {
        yield return base.OnAnimation();
        Speak(Moment.Give);
        yield return Wait.Seconds(Flashes * PlayAnimation("spawn", animationRepeatCount: Flashes));
        PlayAnimation("idle");
        turnsAt = Time.Now + SecondsToGold;
    }

    private void Aim()
    {
        const float degreesPerSecond = 420;
        float left = MathF.IEEERemainder(NextWay.ToWay().ToDegrees() - Beam.Turn, 360), step = degreesPerSecond * Time.DeltaTime;
        Beam.Turn += Math.Clamp(left, -step, step);
        Badge.Point(NextWay);
    }
}
