namespace Noxa.Switcher.View;

/// <summary>A pumpkin that lies loose until gold picks it up.</summary>
[ViewOf(ElementType.PumpkinChainCollectible)]
public sealed class PumpkinChainCollectibleView : PlayOnceView
{
    protected override Flights Flights => new() { SwapsAlways = true };
}
