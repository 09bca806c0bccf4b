namespace Noxa.Switcher.View;

/// <summary>Drives off at once, and with spinning wheels where the ground falls away.</summary>
[ViewOf(ElementType.MonsterTruck)]
public sealed class MonsterTruckView : WalkerView
{
    protected override void TakeOff() => TakeHits();

    protected override void OnFallingStarted(float timeNeeded) => PlayAnimation("moveDown");
}
