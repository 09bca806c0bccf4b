namespace Noxa.Switcher.View;

/// <summary>
/// The gauge of an element: a motion that is held at a share of its length, on top of whatever else the puppet plays. A drawing with a
/// part "fill" needs nothing more; any other one writes its own "fill/fill". It goes by the clock, so it also arrives while it is hidden.
/// </summary>
public sealed class ProgressAnimationController : Component
{
    private PuppetState state = PuppetState.None;
    private float from;
    private double setOffAt;
    private double arrivesAt;

    /// <summary>Where it stands or is going to, from 0 to 1.</summary>
    public float Target { get; private set; }

    public float Shown => IsMoving ? float.Lerp(from, Target, (float)((Time.Now - setOffAt) / (arrivesAt - setOffAt))) : Target;

    public bool IsMoving => Time.Now < arrivesAt;

    public bool IsFull => Target >= 1 && !IsMoving;

    /// <summary>It begins empty.</summary>
    /// <param name="motion">Of the group "fill"; a drawing with two gauges has one for each.</param>
    public static ProgressAnimationController PutOn(Puppet body, string motion = "fill")
    {
        var overlay = ElementLook.AddOverlay(body, "fill");
        var gauge = overlay.SceneObject.Add<ProgressAnimationController>();
        gauge.state = overlay.Play(motion, 1);
        gauge.state.Stop();
        return gauge;
    }

    public void Set(float ratio) => MoveTo(ratio, 0);

    /// <summary>Goes on from where it stands, also in the middle of another rise.</summary>
    /// <param name="duration">Seconds before the view speed; NaN moves as fast as the motion is written.</param>
    /// <param name="maxDuration">At most so long; NaN for no limit.</param>
    /// <returns>The seconds that it takes.</returns>
    public float MoveTo(float ratio, float duration = float.NaN, float maxDuration = float.NaN)
    {
        (from, Target) = (Shown, float.IsNaN(ratio) ? 0 : Math.Clamp(ratio, 0, 1));
        if (float.IsNaN(duration)) duration = Math.Abs(Target - from) * state.Duration;
        if (duration > maxDuration) duration = maxDuration;
        float seconds = AnimatedElementView.ScaledDuration(duration);
        (setOffAt, arrivesAt) = (Time.Now, Time.Now + seconds);
        Update();
        return seconds;
    }

    protected override void Update()
    {
        float time = Shown * state.Duration;
        if (time != state.Time) state.Time = time;
    }
}
