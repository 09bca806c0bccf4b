namespace Noxa;

/// <summary>Small motions of what stands around the board. Each plan rests until its other state is played.</summary>
internal static class HudMotions
{
    public const string Play = "Play", Leave = "Leave";

    /// <summary>A number that wants to be seen.</summary>
    public static readonly AnimatorPlan Pulse = Once(new Clip("Pulse", 0.45f)
        .Animate("", Animated.Scale, (0, [1], Ease.Linear), (0.12f, [1.24f], Ease.Out), (0.45f, [1], Ease.Bounce)));

    /// <summary>Points pop up from where they were earned, hang for a moment and melt away.</summary>
    public static readonly AnimatorPlan Points = Once(new Clip("Points", 0.8335f)
        .Animate("", Animated.Scale,
            (0, [0.2f], Ease.Linear), (0.166f, [2], Ease.Linear), (0.25f, [1.5f], Ease.Linear),
            (0.583f, [1.5f], Ease.Hold), (0.8335f, [0.7f], Ease.Linear))
        .Animate("", Animated.Move, (0, [0, -57], Ease.Linear), (0.25f, [0, -57], Ease.Linear), (0.749f, [0, -17], Ease.Linear))
        .Animate("", Animated.Alpha,
            (0, [0], Ease.Linear), (0.166f, [1], Ease.Linear), (0.583f, [1], Ease.Linear), (0.8335f, [0], Ease.Linear))
        .At(0.8335f, animator => animator.SceneObject.Active = false));

    /// <summary>A pointer that can't be overlooked.</summary>
    public static readonly AnimatorPlan Point = Always(new Clip("Point", 0.9f) { Loops = true }
        .Animate("", Animated.Scale, (0, [1], Ease.Linear), (0.45f, [1.1f], Ease.Smooth), (0.9f, [1], Ease.Smooth)));

    /// <summary>A quick drag is over before the mark of its piece could flash.</summary>
    public static readonly AnimatorPlan Mark = Always(new Clip("Mark", 0.2f)
        .Animate("", Animated.Color, (0, [1, 1, 1, 0], Ease.Linear), (0.2f, [1, 1, 1, 1], Ease.In)));

    /// <summary>A sign that comes and goes again.</summary>
    public static readonly AnimatorPlan Sign = ComeAndGo(
        new Clip("Come", 0.4f)
            .Animate("", Animated.Scale, (0, [0.4f], Ease.Linear), (0.4f, [1], Ease.Back))
            .Animate("", Animated.Alpha, (0, [0], Ease.Linear), (0.15f, [1], Ease.Linear)),
        new Clip("Go", 0.2f)
            .Animate("", Animated.Scale, (0, [1], Ease.Linear), (0.2f, [0.8f], Ease.In))
            .Animate("", Animated.Alpha, (0, [1], Ease.Linear), (0.2f, [0], Ease.Linear)));

    private static AnimatorPlan ComeAndGo(Clip come, Clip go)
    {
        var plan = new AnimatorPlan();
        plan.State(Play, come);
        plan.State(Leave, go);
        return plan;
    }

    private static AnimatorPlan Always(Clip clip)
    {
        var plan = new AnimatorPlan();
        plan.State(Play, clip);
        return plan;
    }

    private static AnimatorPlan Once(Clip clip)
    {
        var plan = new AnimatorPlan();
        var rest = plan.State("Rest");
        plan.State(Play, clip).GoTo(rest).AtEnd();
        return plan;
    }
}
