/*
 * Writes the moves left on a badge at each late update, counting down from three.
 */
namespace Noxa.Switcher.View;

/// <summary>Counts the moves until it has rotted away.</summary>
[ViewOf(ElementType.Trash)]
public sealed class TrashView : CoverView, ILateUpdate
{
    private const int MovesToRot = 3;

    protected override Holding Holds => new() { Carries = true, IsWorn = true };

    protected override Flights Flights => Flights.Thrown;

    protected override bool BreaksApart => true;

    /// <summary>
    /// One move leaves 2; from the third on it stays at 0.
    /// </summary>
    public void ElementLateUpdate() => Badge.Write(Math.Max(0, MovesToRot - ((Trash)BaseElement).PlayerMoves));

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Fills the badge at once, before the first late update.
        ElementLateUpdate();
    }
}
