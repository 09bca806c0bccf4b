/*
 * Counts gold tiles and, when the count is complete, reports itself ready to put a Pig on a
 * DirtTile. Generated then resets the count with the same need, so each further pig costs as much
 * gold again.
 */
namespace Noxa.Switcher;

/// <summary>Lets a pig out onto the dirt whenever it has had enough gold.</summary>
public sealed class Pigsty(int neededTriggerCount) : Element, IOnTileGenerator, IStateGenerator
{
    public ElementTriggerCount TriggerCount { get; } = new(neededTriggerCount);

    public GenerationState Generation { get; } = new(ElementType.Pig);

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByGoldTile() => !TriggerCount.IsCompleted();

    public ElementType GetTileType() => ElementType.DirtTile;

    public ElementColor GetTileColor() => ElementColor.None;

    /// <summary>
    /// Without free dirt nothing is reset, so the count stays complete and the pigsty stays ready.
    /// </summary>
    public void NoAvailableTile()
    {
    }

    bool IGenerator.IsReadyToGenerate() => TriggerCount.IsCompleted();

    void IGenerator.Generated()
    {
        Generation.Completed();
        TriggerCount.Reset(TriggerCount.Needed, true);
    }

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}
