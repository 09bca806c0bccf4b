namespace Noxa.Switcher.View;

/// <summary>A match beside it makes it snap its claws and scuttle on by a cell. It stays upright wherever it goes.</summary>
[ViewOf(ElementType.Crab)]
public sealed class CrabView : WalkerView
{
    public override bool IsReadyToAnimateSwapMovement() => !IsBeingShaken && base.IsReadyToAnimateSwapMovement();

    protected override void ShowStart()
    {
        ShakeOnce();
        base.ShowStart();
    }
}
