/*
 * Views of pieces that shake before they are collected, and of one that is replaced. MoonView
 * mutes the sound at the start of a collection and speaks when the shake is over. The pumpkin, the
 * button, the shrimp and the bauble inherit that, and three of them change only their flight.
 * SilverMoonView stands apart: the removal cue releases it with the motion "change".
 */
namespace Noxa.Switcher.View;

/// <summary>When it is collected it is heard only as it flies off, after its shake.</summary>
[ViewOf(ElementType.Moon)]
public class MoonView : ShakenView
{
    protected override bool ShouldPlaySoundOnCollectionStarted() => false;

    protected override void OnShakeFinished()
    {
        if (RemovedBy != RemovalType.Destroy) Speak(Moment.Leave);
    }
}

/// <summary>It makes way for a golden one without breaking.</summary>
[ViewOf(ElementType.SilverMoon)]
public sealed class SilverMoonView : PlayOnceView
{
    protected override Cue ReleasedBy => Cue.Removal;

    protected override string ReleaseMotion => "change";

    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    /// <summary>
    /// The replacement is held back until the release that the removal cue sets off has been
    /// reached.
    /// </summary>
    public override bool IsReadyToReplace() => IsReleased;
}

[ViewOf(ElementType.Pumpkin)]
public sealed class PumpkinView : MoonView
{
    protected override Flights Flights => Flights.OfNightmares;
}

[ViewOf(ElementType.Button)]
public class ButtonView : MoonView;

[ViewOf(ElementType.Shrimp)]
public sealed class ShrimpView : ButtonView
{
    protected override Flights Flights => new() { Gather = Curve.Straight, GatherScale = 0.65f };
}

[ViewOf(ElementType.ChristmassBauble)]
public sealed class ChristmassBaubleView : ButtonView
{
    protected override Flights Flights => new() { Gather = Curve.HighArc, GatherScale = 0.7f, ScalesLate = true };
}
