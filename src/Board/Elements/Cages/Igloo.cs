/*
 * Counts the gold tiles reported to a penguin's cage, one for each OnGoldTileCreated call, and
 * lets the cage be removed once its count, created with 3, is completed.
 */
namespace Noxa.Switcher;

/// <summary>Melts under gold and lets the penguin out.</summary>
public sealed class Igloo : CageElement, INonEmptyCage
{
    public ElementTriggerCount TriggerCount { get; } = new(3);

    public override ElementType GetIntakeType() => ElementType.Penguin;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public override bool ShouldUncage() => true;

    public override bool ActivatedByGoldTile() => true;

    public bool ShouldBeFilled() => true;

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}
