namespace Noxa.Animation;

/// <summary>Lets an object appear or vanish.</summary>
public abstract class FadeAnimator : TemplateAnimator
{
    public enum Fade
    {
        IN,
        OUT,
    }

    public Fade Type;

    /// <summary>Whether an object that was faded out stays awake.</summary>
    public bool IsActiveOnEnd;

    protected float AlphaAt(float progress) => Type == Fade.IN ? progress : 1 - progress;

    protected internal override void OnEnd(SceneObject? instance)
    {
        if (Type == Fade.OUT && instance.IsAlive()) instance.Active = IsActiveOnEnd;
    }
}
