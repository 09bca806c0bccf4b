namespace Noxa.Switcher.View;

/// <summary>Melts block by block, until the penguin stands in the open.</summary>
[ViewOf(ElementType.Igloo)]
public sealed class IglooView : HitCoverView
{
    protected override Holding Holds => new() { Hides = true, Size = Holding.Small, UntilRevealed = true };

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) Parts.ShowStage(1);
        base.OnWillBeRemoved(removalType);
    }
}
