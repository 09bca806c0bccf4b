using System.Collections;

namespace Noxa.Animation;

/// <summary>A show over the whole level: it dims the screen, sounds, runs until it is done, and hides itself.</summary>
public abstract class InGameAnimation : Component
{
    private const float FadeInTime = 0.5f, FadeOutTime = 0.2f;

    public AudioClip? ClipToPlay;
    public Image Background = null!;

    private Color? initialColor;

    public virtual bool IsDone => true;

    private Color Dimmed => initialColor ??= Background.Color;

    /// <param name="level">The level that ends.</param>
    /// <param name="score">Reached so far.</param>
    /// <param name="hasMoves">For a lost level: no move was possible.</param>
    public void ConfigureAndPlay(Level level, int score, bool hasMoves)
    {
        SceneObject.Active = true;
        if (ClipToPlay is not null && SoundController.instance.IsAlive()) SoundController.instance.PlaySound(ClipToPlay, loop: false);
        StartRoutine(Fade(0, Dimmed.A, FadeInTime));
        OnConfigure(level, score, hasMoves);
        StartRoutine(HideWhenDone());
    }

    protected abstract void OnConfigure(Level level, int score, bool hasMoves);

    /// <summary>What the score is worth in this level.</summary>
    protected static int StarsFor(Level level, int score) => Universe.instance?.GetLevel(level)?.GetStarsForScore(score) ?? 0;

    /// <summary>The seed differs from show to show; nothing else depends on it.</summary>
    protected static Random Chance() => new((int)Time.FrameCount);

    private IEnumerator HideWhenDone()
    {
        yield return null;
        while (!IsDone) yield return null;
        yield return Fade(Background.Color.A, 0, FadeOutTime);
        SceneObject.Active = false;
    }

    private IEnumerator Fade(float from, float to, float seconds)
    {
        for (float time = 0; time < seconds; time += Time.DeltaTime)
        {
            Background.Color = Dimmed.WithAlpha(float.Lerp(from, to, time / seconds));
            yield return null;
        }
        Background.Color = Dimmed.WithAlpha(to);
    }
}
