using System.Diagnostics.CodeAnalysis;

namespace Noxa;

public static class AnimatorExtension
{
    /// <summary>Length of the clip in seconds, 0 when there is none.</summary>
    public static float GetAnimationTime(this Animator animator, string animationName) => animator.ClipLength(animationName);

    /// <summary>Also answers for an animator that is not there.</summary>
    public static bool HasParameter([NotNullWhen(true)] Animator? animator, string paramName) =>
        animator.IsAlive() && animator.HasParameter(paramName);

    /// <summary>Whether it is on its way through a clip: neither at its first moment nor at its end.</summary>
    public static bool IsPlaying(this Animator animator) => animator.IsRunning && animator.NormalizedTime % 1 > 0;

    /// <param name="animator">The animator.</param>
    /// <param name="animation">Name of the state, or the tag that several states share.</param>
    /// <param name="checkTags">Looks at the tag instead of the name.</param>
    public static bool IsPlaying(this Animator animator, string animation, bool checkTags = false) =>
        animator.IsPlaying() && (checkTags ? animator.CurrentState?.Tag : animator.CurrentState?.Name) == animation;
}
