/*
 * Readies its product on landing instead of resting; Generated then reports the product as made,
 * retires at the last place and rests.
 */
namespace Noxa.Switcher;

/// <summary>Generates wherever it lands, also at its last place before it leaves.</summary>
public abstract class HoppingGenerator(ElementType landingPlace, ElementType product, int amount, float hits)
    : Hopper(landingPlace, hits), IStateGenerator
{
    public GenerationState Generation { get; } = new(product, amount);

    public override bool CanBeRemoved() => Generation.IsUsedUp;

    public override void MoveIsNotPossible()
    {
        base.MoveIsNotPossible();
        if (IsAtLastPlace) Generation.Retire();
    }

    /// <summary>
    /// Skips the base method, so the hit count stands until Generated calls Rest.
    /// </summary>
    public override void Moved() => (WantsToMove, Generation.Ready) = (false, true);

    void IGenerator.Generated()
    {
        Generation.Completed();
        if (IsAtLastPlace) Generation.Retire();
        Rest();
    }
}
