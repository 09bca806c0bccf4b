namespace Noxa.Switcher.View;

/// <summary>A row of houses; the one at its end collapses when a gorilla lands on it.</summary>
[ViewOf(ElementType.Building)]
public sealed class BuildingView : ChainElementView
{
    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        PlayAnimation("active");
        Shatter();
        base.OnWillBeRemoved(removalType);
    }
}
