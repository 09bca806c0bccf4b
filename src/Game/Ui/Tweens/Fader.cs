/*
 * Fades through the alpha of a CanvasGroup, which is found or added in OnStart, follows the
 * progress and is destroyed in OnEnd.
 */
namespace Noxa.Animation;

/// <summary>Fades an object of a canvas with everything on it.</summary>
public sealed class Fader : FadeAnimator
{
    private CanvasGroup? CanvasGroup;

    public static Fader Assign(SceneObject where) => where.Add<Fader>();

    protected internal override void OnStart(SceneObject? instance)
    {
        if (instance is null) return;
        CanvasGroup = instance.GetComponent<CanvasGroup>();
        if (CanvasGroup is not null) Logger.LogWarning($"{instance.Name} has a canvas group of its own: the fader uses it up.", instance);
        else CanvasGroup = instance.Add<CanvasGroup>();
        // Zero before the start event goes out, so its handlers do not meet the object fully
        // visible.
        if (Type == Fade.IN) CanvasGroup.Alpha = 0;
    }

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        if (CanvasGroup.IsAlive()) CanvasGroup.Alpha = AlphaAt(progress);
    }

    protected internal override void OnEnd(SceneObject? instance)
    {
        // Sleep comes before the group is removed; the other way round, a faded-out object would
        // lose its transparency while still awake.
        base.OnEnd(instance);
        if (CanvasGroup.IsAlive()) CanvasGroup.SceneObject.Destroy(CanvasGroup);
    }
}
