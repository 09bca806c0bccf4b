/*
 * Fades one object in and another out through a Fader on each. OnStart readies and starts both,
 * OnProgress hands them the shared progress, and OnEnd finishes them. Either object may be
 * missing; the other then fades alone.
 */
namespace Noxa.Animation;

/// <summary>Lets one thing take the place of another.</summary>
public sealed class CrossFader : BaseAnimator
{
    public SceneObject? FadeIn;

    public SceneObject? FadeOut;

    private Fader? AnimatorIn, AnimatorOut;

    public static CrossFader Assign(SceneObject where) => where.Add<CrossFader>();

    public CrossFader Setup(SceneObject fadeIn, SceneObject fadeOut, float time) => In(fadeIn).Out(fadeOut).Time(time);

    public CrossFader In(SceneObject go)
    {
        FadeIn = go;
        return this;
    }

    public CrossFader Out(SceneObject go)
    {
        FadeOut = go;
        return this;
    }

    /// <summary>
    /// Needed here because the Time of AnimatorSetup accepts only a TemplateAnimator. Call it
    /// before the start, when Prepare copies Duration to the faders.
    /// </summary>
    public CrossFader Time(float time)
    {
        Duration = time;
        return this;
    }

    protected internal override void OnStart(SceneObject? instance)
    {
        AnimatorIn = Prepare(FadeIn, FadeAnimator.Fade.IN);
        AnimatorOut = Prepare(FadeOut, FadeAnimator.Fade.OUT);
        AnimatorIn?.StartAnimation();
        AnimatorOut?.StartAnimation();
    }

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        // A fader has a clock of its own and may have finished and gone before this one.
        if (AnimatorIn.IsAlive()) AnimatorIn.OnProgress(FadeIn, progress);
        if (AnimatorOut.IsAlive()) AnimatorOut.OnProgress(FadeOut, progress);
    }

    protected internal override void OnEnd(SceneObject? instance)
    {
        if (AnimatorIn.IsAlive()) AnimatorIn.FinishAnimation();
        if (AnimatorOut.IsAlive()) AnimatorOut.FinishAnimation();
    }

    private Fader? Prepare(SceneObject? shown, FadeAnimator.Fade type)
    {
        if (!shown.IsAlive()) return null;
        // Woken first, since a sleeping object would show nothing of the fade.
        shown.Active = true;
        // Takes over a fader that is already on the object instead of adding a second.
        var fader = shown.GetComponent<Fader>() ?? Fader.Assign(shown);
        (fader.Type, fader.Duration, fader.ObjectInstance) = (type, Duration, shown);
        return fader;
    }
}
