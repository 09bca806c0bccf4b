namespace Noxa.Switcher.View;

/// <summary>One long carrot, nibbled from its tip.</summary>
[ViewOf(ElementType.CarrotChain)]
public sealed class CarrotChainView : WoolenSnakeView
{
    protected override bool KeepsFirstLook => true;

    protected override Flights Flights => Swallowed;
}
