namespace Noxa.Switcher.View;

/// <summary>
/// Shows that a generator is charged and waits for its turn: it is heard once, and shakes or repeats a motion until it is asked.
/// </summary>
public sealed class ChargeSign(AnimatedElementView view)
{
    private readonly Animator? animator = view.Body?.GetComponent<Animator>();
    private double loopsAt = double.PositiveInfinity;

    public bool Shakes { get; init; }

    /// <summary>Played once as the charge comes.</summary>
    public string? Motion { get; set; }

    /// <summary>Follows that motion, without end.</summary>
    public string? Loop { get; init; }

    public AudioClip? LoopedClip { get; init; }

    /// <summary>Which hit it sounds like, counted from 1; 0 where the view sounds its hits itself.</summary>
    public int Note { get; set; } = 1;

    public bool IsShown { get; private set; }

    /// <summary>Once a frame. A charge that ends without a request, for lack of room, leads back to rest.</summary>
    public void Show(bool isCharged)
    {
        if (isCharged) Begin();
        else if (End() && (Motion ?? Loop) is not null) view.PlayAnimation("idle");
        Tick();
    }

    /// <summary>For a charge that only a hit tells of; <see cref="Tick"/> keeps it going.</summary>
    public void Begin()
    {
        if (IsShown) return;
        IsShown = true;
        if (Note > 0) view.SoundHit(Note);
        if (LoopedClip is not null) view.LoopAudioClip(LoopedClip);
        loopsAt = Time.Now + (Motion is null ? 0 : view.PlayAnimation(Motion));
        Tick();
    }

    public void Tick()
    {
        if (!IsShown) return;
        // The same animator plays falls, and the board waits for those.
        if (Shakes && animator is { CurrentState.Clip: null }) AnimatedElementView.ApplyShake(animator, looped: false);
        if (Loop is null || Time.Now < loopsAt) return;
        loopsAt = double.PositiveInfinity;
        view.PlayAnimation(Loop, animationRepeatCount: 0);
    }

    /// <returns>Whether it was shown.</returns>
    public bool End()
    {
        if (!IsShown) return false;
        IsShown = false;
        if (LoopedClip is not null) view.LoopAudioClip(null);
        if (!Shakes || animator is null) return true;
        animator.ResetTrigger("Shake");
        if (AnimatedElementView.IsShaking(animator)) AnimatedElementView.StopShake(animator);
        return true;
    }
}
