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

    public Dictionary<Animations, InGameAnimation> AnimationsData = [];

    private InGameAnimation? selectedAnimation;

    /// <param name="animation">Its kind; one that the screen lacks is over at once.</param>
    /// <param name="level">The level that ends.</param>
    /// <param name="score">Reached so far.</param>
    /// <param name="hasMoves">For a lost level: no move was possible.</param>
    public void PlayAnimation(Animations animation, Level level, int score, bool hasMoves)
    {
        selectedAnimation = AnimationsData.GetValueOrDefault(animation);
        if (selectedAnimation.IsAlive()) selectedAnimation.ConfigureAndPlay(level, score, hasMoves);
    }

    public bool IsDone() => !selectedAnimation.IsAlive() || selectedAnimation.IsDone;

    protected override void OnEnable() => instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
