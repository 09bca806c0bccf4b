/*
 * Follows its own position and asks to be told about the bottom after each change.
 * SetInitialPosition records a cell without asking; NotifyAboutPositionChanged does both.
 */
namespace Noxa.Switcher;

/// <summary>Counts when it has fallen as far as it can.</summary>
public sealed class Satellite : Element, INotifyAboutBotttomReach, ICustomTipSupporter
{
    private Position lastPosition = Position.INVALID;
    private bool shouldBeNotified;
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public Position GetLastPosition() => lastPosition;

    public void SetInitialPosition(Position position) => lastPosition = position;

    public void NotifyAboutPositionChanged(Position newPosition) => (lastPosition, shouldBeNotified) = (newPosition, true);

    public bool ShouldBeNotifiedOnBottomReach() => shouldBeNotified;

    /// <summary>
    /// Lowers the request together with allowing removal, so the arrival isn't reported again
    /// unless the position changes once more.
    /// </summary>
    public void EndOfMap() => (canBeRemoved, shouldBeNotified) = (true, false);

    public bool ShouldUseFallingTip() => true;
}
