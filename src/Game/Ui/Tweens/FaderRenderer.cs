/*
 * Fades a set of renderers collected once in OnStart, so one added below the object later is not
 * touched.
 */
namespace Noxa.Animation;

/// <summary>Fades what stands in the world, with everything on it.</summary>
public sealed class FaderRenderer : FadeAnimator
{
    private List<Renderer> Renderers = [];

    public static FaderRenderer Assign(SceneObject where) => where.Add<FaderRenderer>();

    protected internal override void OnStart(SceneObject? instance) => Renderers = instance?.GetComponentsInChildren<Renderer>() ?? [];

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        // Alpha is replaced, not multiplied: fading out at progress 0.25, a renderer gets 0.75
        // whatever it had before.
        foreach (var renderer in Renderers) renderer.Color = renderer.Color.WithAlpha(AlphaAt(progress));
    }

    protected internal override void OnEnd(SceneObject? instance)
    {
        base.OnEnd(instance);
        Renderers = [];
    }
}
