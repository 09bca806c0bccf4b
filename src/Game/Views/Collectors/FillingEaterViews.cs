/*
 * Adds a gauge to the common eating manners and holds back gauge and number until the last piece
 * of a serving lands, so both move together.
 */
namespace Noxa.Switcher.View;

/// <summary>Its gauge rises while it chews.</summary>
public abstract class FillingEaterView : EaterView
{
    protected override Manners Manners => Eating with { Fills = true, CountsAtEnd = true };
}

[ViewOf(ElementType.Dog)]
public sealed class DogView : FillingEaterView;

[ViewOf(ElementType.ToastMonster)]
public sealed class ToastMonsterView : FillingEaterView;

[ViewOf(ElementType.StoneTroll)]
public sealed class StoneTrollView : FillingEaterView
{
    /// <summary>
    /// Starts from base.Manners, not Eating, to keep the gauge and late count.
    /// </summary>
    protected override Manners Manners => base.Manners with { Closing = "gather" };
}
