/*
 * Counts player moves as they are reported and judges the count in the late update, where being
 * removable is latched.
 */
namespace Noxa.Switcher;

/// <summary>Lies on a piece until it has rotted away after some moves.</summary>
public sealed class Trash : CageElement, ILateUpdate
{
    private const int MovesToRot = 2;

    private bool canBeRemoved;

    public int PlayerMoves { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => true;

    public override bool IsBlockingPosition() => false;

    public ElementColor GetColor() => ElementInCage?.Color ?? ElementColor.None;

    /// <summary>
    /// The comparison is strict: after 2 moves it stays, the third makes it removable.
    /// </summary>
    public void ElementLateUpdate() => canBeRemoved |= PlayerMoves > MovesToRot;

    protected override void OnPlayerMoved() => PlayerMoves++;
}
