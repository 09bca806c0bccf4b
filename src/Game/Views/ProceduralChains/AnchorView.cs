namespace Noxa.Switcher.View;

/// <summary>Gold makes it flash, and then it is hauled up by a cell.</summary>
[ViewOf(ElementType.Anchor)]
public sealed class AnchorView : YoyoBaseView
{
    protected override bool SwingsAtOnce => false;

    protected override void ShowSwing()
    {
        Enqueue("blink");
        base.ShowSwing();
    }

    protected override void OnGoldTileCreation() => SwingIt();
}
