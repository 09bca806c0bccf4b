/*
 * Joins a mover that takes its steps in a fixed time with a Collecting that handles what it eats.
 * The two take turns: while Collecting is busy the view keeps updating, but no movement may start.
 */
namespace Noxa.Switcher.View;

/// <summary>Eats the flowers of a move, and takes a step for them.</summary>
[ViewOf(ElementType.Goat)]
public sealed class GoatView : MoverView, ICollectingView
{
    private const float StepSeconds = 0.5f;

    private static readonly Manners Grazing = new() { Opening = "active", Closing = "eat", Eats = true };

    public Collecting Collecting { get; private set; } = null!;

    public override bool IsUpdating => base.IsUpdating || Collecting.IsBusy;

    protected override Gait Gait => Gait.Drive;

    /// <summary>
    /// The distance is ignored, so a longer way is covered faster, not later.
    /// </summary>
    public override float GetMovementTimeNeeded(float distance) => ScaledDuration(StepSeconds);

    protected override bool IsElementReadyToAnimateMovement() => !Collecting.IsBusy && base.IsElementReadyToAnimateMovement();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Collecting = new Collecting(this, Grazing);
        var direction = ((Goat)element).GetDirection();
        Traveller.Face(direction);
        // Only the upright ways get a badge; for the sideways ones, Face alone has to tell the
        // direction.
        if (direction is Direction.Up or Direction.Down) Badge.Point(direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Collecting.Update();
        base.OnUpdate(isOnBoard);
    }
}
