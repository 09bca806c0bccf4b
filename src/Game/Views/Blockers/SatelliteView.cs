namespace Noxa.Switcher.View;

/// <summary>Unfolds its panels at the bottom of the board before it flies to the goals.</summary>
[ViewOf(ElementType.Satellite)]
public sealed class SatelliteView : PlayOnceView
{
    protected override Cue ReleasedBy => Cue.Collection;

    protected override Flights Flights => new() { SwapsAlways = true };

    public override void ActivateByTip()
    {
    }
}
