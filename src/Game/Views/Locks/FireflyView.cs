/*
 * Shows a firefly that is lit by gold and then flies to its jar. Hits and NeededHits come from the
 * element's trigger count, but IsUnlocked goes by the hits already shown.
 */
namespace Noxa.Switcher.View;

/// <summary>Gold lights it up; once it shines, it is a key to its jar.</summary>
[ViewOf(ElementType.Firefly)]
public sealed class FireflyView : StagedView, IKeyView
{
    /// <summary>The jar opens meanwhile.</summary>
    private const float SecondsBeforeFlight = 0.417f;

    /// <summary>
    /// Starts at 0 and so holds nothing back until OnAwaitingCollection sets a time.
    /// </summary>
    private double setsOffAt;

    public bool IsNotified { get; set; }

    protected override Flights Flights => new() { Gather = Curve.HighArc };

    protected override int Hits => (int)((Firefly)BaseElement).TriggerCount.Current;

    protected override int NeededHits => (int)((Firefly)BaseElement).TriggerCount.Needed;

    protected override bool WaitsForGold => true;

    public bool IsUnlocked() => ShownHits >= NeededHits;

    protected override bool IsElementReadyToAnimateMovement() => base.IsElementReadyToAnimateMovement() && Time.Now >= setsOffAt;

    /// <summary>
    /// The delay is scaled before it is added, while the check above compares it with plain
    /// Time.Now.
    /// </summary>
    protected override void OnAwaitingCollection(RemovalType removalType) => setsOffAt = Time.Now + ScaledDuration(SecondsBeforeFlight);
}
