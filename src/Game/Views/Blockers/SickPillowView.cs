/*
 * Shows how many moves a SickPillow still needs. ElementLateUpdate reacts only when PlayerMoves
 * has changed, and moves the badge, the stage and the motion on together. The last motion is left
 * to Recover, which also sets the time until which the removal has to wait.
 */
namespace Noxa.Switcher.View;

/// <summary>A piece that can't be matched, and counts the moves until it can. Like all pieces it gets no update but the late one.</summary>
[ViewOf(ElementType.SickPillow, ElementType.BurnedPillow)]
public class SickPillowView : PillowView, ILateUpdate
{
    protected const int MovesToHeal = 3;

    private int changes;
    private double goneAt;

    protected HeldPicture Piece { get; private set; } = null!;

    public void ElementLateUpdate()
    {
        int moves = ((SickPillow)BaseElement).PlayerMoves;
        if (moves == changes) return;
        changes = moves;
        // Move 1 writes 3 - 1 = 2 and shows stage 2. Move 3 writes 0 and goes no further, and
        // Math.Max keeps later moves from writing a negative number.
        Badge.Write(Math.Max(0, MovesToHeal - moves));
        if (moves >= MovesToHeal) return;
        Parts.ShowStage(moves + 1);
        PlayAnimation(GetAnimationNameForChange(moves));
        Speak(Moment.Hit, moves);
    }

    public override bool ShouldShowDestroyParticles() => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected virtual string GetAnimationNameForChange(int change) => change < MovesToHeal ? "active2" : "active3";

    protected override bool IsElementReadyToRemove() => Time.Now >= goneAt;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Piece = HeldPicture.OfPiece(Body!, ((SickPillow)element).SickColor);
        Badge.Write(MovesToHeal);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) Recover();
    }

    /// <summary>
    /// PlayAnimation returns the length of the motion, so IsElementReadyToRemove stays false until
    /// it has been seen to its end.
    /// </summary>
    protected void Recover() => goneAt = Time.Now + PlayAnimation(GetAnimationNameForChange(MovesToHeal));
}
