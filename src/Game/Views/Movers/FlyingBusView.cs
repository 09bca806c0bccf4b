namespace Noxa.Switcher.View;

/// <summary>Calls at one planet after the other.</summary>
[ViewOf(ElementType.FlyingBus)]
public sealed class FlyingBusView : SpacecraftView
{
    protected override string TakesUp => "gather";

    public override float GetWaitTime() => ScaledDuration(0.9666666f);
}
