namespace Noxa.Switcher.View;

/// <summary>
/// The state machine of what stands on the board: falling, landing, being proposed, shaking. It sits on the object of the view's puppet
/// and plays on top of whatever the puppet does.
/// </summary>
public static class ElementAnimators
{
    // The board waits for the touch-down; the rest of the landing may be interrupted.
    private const float TouchDown = 0.13f;
    private const float LandingEnds = 0.5f;

    public static AnimatorPlan Standing { get; } = Make();

    private static AnimatorPlan Make()
    {
        var plan = new AnimatorPlan();
        var rest = plan.State("Rest");
        var falling = plan.State("Falling", Play("Falling", "fall", 0, 1.6f, lasts: 10));
        var touchDown = plan.State("EndFall", Play("EndFall", "land", 0.01f, TouchDown));
        var settling = plan.State("Settling", Play("Settling", "land", TouchDown, LandingEnds));
        var suggested = plan.State("Suggested", Play("Suggested", "suggested", 0, 1.5f, loops: true));
        var shaking = plan.State("ShakeAnimation", Play("ShakeAnimation", "shake", 0, 0.5f, loops: true)).Tagged("ShakeAnimation");

        plan.Anywhere.GoTo(falling).When("Falling");
        falling.GoTo(touchDown).Unless("Falling");
        touchDown.GoTo(settling).AtEnd();
        settling.GoTo(rest).AtEnd();
        suggested.GoTo(rest).Unless("SuggestedMove");
        plan.Anywhere.GoTo(shaking).On("Shake");
        shaking.GoTo(rest).AtEnd().Unless("Loop");
        return plan;
    }

    private static Clip Play(string name, string motion, float from, float to, float lasts = 0, bool loops = false) =>
        new Clip(name, Math.Max(lasts, to - from)) { Loops = loops }
            .Animate("", Animated.Gesture(motion), (0, [from], Ease.Linear), (to - from, [to], Ease.Linear));
}
