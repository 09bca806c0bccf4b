/*
 * Tells GeneratorView how full the bowl is, in hits and stock, and gives it a spawner that shakes
 * first.
 */
namespace Noxa.Switcher.View;

/// <summary>Its star rises and becomes a bonus somewhere on the board.</summary>
[ViewOf(ElementType.MagicBowl)]
public sealed class MagicBowlView : GeneratorView
{
    protected override int HitsNeeded => 1;

    protected override int Hits => Bowl.IsReadyToGenerate() ? 1 : 0;

    /// <summary>
    /// Triggers still missing, never below zero: 1 of 3 leaves 2. A bowl that needs only one shows
    /// no stock.
    /// </summary>
    protected override int Stock => Bowl.NeededTriggerCount > 1 ? Math.Max(0, Bowl.NeededTriggerCount - Bowl.CurrentTriggerCount) : 0;

    private MagicBowl Bowl => (MagicBowl)BaseElement;

    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = new() { Share = 2 / 3f } };
}
