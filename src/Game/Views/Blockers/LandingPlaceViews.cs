namespace Noxa.Switcher.View;

[ViewOf(ElementType.Cookies)]
public sealed class CookiesView : AnimatedElementView;

[ViewOf(ElementType.Cow)]
public sealed class CowView : AnimatedElementView
{
    protected override void OnWillBeRemoved(RemovalType removalType) => PlayAnimation("active");
}

[ViewOf(ElementType.Planet)]
public sealed class PlanetView : AnimatedElementView
{
    protected override void OnWillBeRemoved(RemovalType removalType) => PlayAnimation("gather");
}

/// <summary>Whoever takes it shows it from then on.</summary>
[ViewOf(ElementType.PileOfBooks)]
public sealed class PileOfBooksView : AnimatedElementView
{
    protected override bool LeavesDebris => RemovedBy == RemovalType.Destroy && Body!.SceneObject.Active;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToSpecialElement) Body!.SceneObject.Active = false;
    }
}
