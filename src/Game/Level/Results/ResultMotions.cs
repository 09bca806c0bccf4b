using Noxa.StateFlow;

namespace Noxa.Animation;

/// <summary>How words and stars come at the end of a level. Each plan runs once, when it is shown.</summary>
internal static class ResultMotions
{
    public const string Show = "Show";

    private const float FirstStar = 0.5f, BetweenStars = 0.3f, FallTime = 0.25f, LeaveTime = 0.25f;

    private static readonly string[] Jingles = [Assets.Sounds.Star1, Assets.Sounds.Star2, Assets.Sounds.Star3];

    /// <summary>Jumps in, is read, and flies off.</summary>
    public static AnimatorPlan Words(float seconds) => Plan(Leaving("Words", seconds)
        .Animate("", Animated.Scale,
            (0, [0.2f], Ease.Linear), (0.4f, [1], Ease.Back), (seconds - LeaveTime, [1], Ease.Linear), (seconds, [1.25f], Ease.In)));

    /// <summary>Stars fall onto their places one after the other, and shake the rest a little.</summary>
    /// <param name="seconds">Length of the show.</param>
    /// <param name="stars">The names of their objects, the first one first.</param>
    public static AnimatorPlan Stars(float seconds, params ReadOnlySpan<string> stars)
    {
        var clip = Leaving("Stars", seconds);
        var shakes = new List<(float Time, float[] Value, Ease Ease)> { (0, [0, 0], Ease.Linear) };
        for (int i = 0; i < stars.Length; i++)
        {
            float start = FirstStar + i * BetweenStars, end = start + FallTime;
            string jingle = Jingles[Math.Min(i, Jingles.Length - 1)];
            clip.Animate(stars[i], Animated.Scale, (0, [0], Ease.Linear), (start, [2.2f], Ease.Hold), (end, [1], Ease.In))
                .At(end, _ => Land(jingle));
            shakes.AddRange([(end, [0, 0], Ease.Linear), (end + 0.03f, [0, -4], Ease.Out), (end + 0.1f, [0, 0], Ease.Smooth)]);
        }
        return Plan(clip.Animate("", Animated.Move, [.. shakes]));
    }

    /// <summary>Who has skipped the show sees the result already, and hears no star behind it.</summary>
    private static void Land(string jingle)
    {
        if (Flow.instance is not { CurrentAction: PopupBase }) SoundController.Say(jingle);
    }

    private static Clip Leaving(string name, float seconds) => new Clip(name, seconds)
        .Animate("", Animated.Alpha,
            (0, [0], Ease.Linear), (0.12f, [1], Ease.Linear), (seconds - LeaveTime, [1], Ease.Linear), (seconds, [0], Ease.Linear));

    private static AnimatorPlan Plan(Clip clip)
    {
        var plan = new AnimatorPlan();
        plan.State(Show, clip);
        return plan;
    }
}
