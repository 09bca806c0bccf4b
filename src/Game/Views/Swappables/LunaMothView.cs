namespace Noxa.Switcher.View;

/// <summary>Gold makes it flutter on by a cell, without a run-up.</summary>
[ViewOf(ElementType.LunaMoth)]
public sealed class LunaMothView : WalkerView
{
    protected override void TakeOff() => TakeHits();
}
