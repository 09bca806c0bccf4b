using System.Collections;

namespace Noxa.Animation;

/// <summary>The shows over the whole screen at the end of a level.</summary>
public sealed class InGameFullScreenAnimationController : Component
{
    public enum Animations
    {
        Lost = 0,
        Won = 1,
        Congratulation = 2,
    }

    public static InGameFullScreenAnimationController? instance;

    private Routine? playing;

    /// <param name="hasMoves">For a lost level: no move was possible.</param>
    public void PlayAnimation(Animations animation, Level level, int score, bool hasMoves) => playing = StartRoutine(Play());

    public bool IsDone() => playing is not { IsDone: false };

    protected override void OnEnable() => instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private static IEnumerator Play()
    {
        yield return Wait.Seconds(1);
    }
}
