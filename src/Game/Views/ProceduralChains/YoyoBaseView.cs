using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Hangs on a string from the board's edge: it swings when it is set moving, and then climbs by a cell.</summary>
public abstract class YoyoBaseView : TetheredView
{
    private const float SecondsPerCell = 1;

    private int shownTriggers;

    protected YoyoBase Yoyo => (YoyoBase)BaseElement;

    protected override Vector2 Reach => new(0, (Yoyo.FieldsToCollect + 0.5f) * BoardSpace.CellHeight);

    /// <summary>Otherwise the swing waits for <see cref="SwingIt"/>.</summary>
    protected virtual bool SwingsAtOnce => true;

    public override float GetMovementTimeNeeded(float distance) => ScaledDuration(SecondsPerCell);

    /// <summary>Once for each time that it was set moving.</summary>
    protected void SwingIt()
    {
        if (Yoyo.MovementTriggeredCount == shownTriggers) return;
        shownTriggers = Yoyo.MovementTriggeredCount;
        SoundHit();
        ShowSwing();
    }

    protected virtual void ShowSwing() => Enqueue("active");

    protected override void OnUpdate(bool isOnBoard)
    {
        if (SwingsAtOnce) SwingIt();
        // It tugs at its string for as long as its way is barred; nobody waits for that.
        if (Yoyo is { IsBlocked: true, YoyoCanMove: true } && !Body!.IsPlaying) PlayAnimation("active");
        base.OnUpdate(isOnBoard);
    }

    protected override void OnAwaitingMove() => SwingIt();

    protected override void OnMovementStarted() => PlayAnimation("move", duration: SecondsPerCell);

    protected override void OnMovementIsFinished() => PlayAnimation("idle");
}
