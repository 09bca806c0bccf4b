namespace Noxa.Animation;

/// <summary>Animates an object, or a copy of it.</summary>
public abstract class TemplateAnimator : BaseAnimator
{
    /// <summary>Works on a copy below the animator's own object.</summary>
    public bool CloneTemplate;

    /// <summary>The copy stays when it is over.</summary>
    public bool LeaveOnStage = true;

    public override void StartAnimation()
    {
        if (CloneTemplate) ObjectInstance = Template.Of(ObjectInstance ?? SceneObject).Instantiate(Transform);
        base.StartAnimation();
    }

    public override void FinishAnimation()
    {
        if (CloneTemplate && !LeaveOnStage && ObjectInstance.IsAlive()) ObjectInstance.Destroy();
        base.FinishAnimation();
    }
}
