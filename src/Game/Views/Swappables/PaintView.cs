/*
 * Shows the paint being triggered, barred and finally leaving the board. OnUpdate compares the
 * flags of the rules with those of the last update, so each change is shown once. Both removal
 * callbacks lead to Depart, which starts a single routine that moves the view off by itself; until
 * it is done, the view keeps updating and takes no other movement.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Rolls on by a cell and leaves its trail. From its last cell it drives off the board by itself.</summary>
[ViewOf(ElementType.Paint)]
public class PaintView : MoverView
{
    private const float WayOff = 0.64f;

    private Routine? departure;
    private bool wasTriggered, wasBlocked;

    public override bool IsUpdating => base.IsUpdating || IsDeparting;

    protected override Gait Gait => Gait.Drive;

    /// <summary>
    /// The departure is never cleared, so this stays false after the drive has ended, unlike
    /// IsDeparting.
    /// </summary>
    protected override bool LeavesDebris => departure is null;

    protected Paint Paint => (Paint)BaseElement;

    private bool IsDeparting => departure is { IsDone: false };

    protected virtual void FaceItsWay()
    {
        if (Paint.Direction is Direction.Up or Direction.Down) Traveller.TurnTo(Paint.Direction.ToWay().ToDegrees());
        else Traveller.Face(Paint.Direction);
    }

    protected virtual void ShowTriggered()
    {
        ShakeOnce();
        ShowStart();
    }

    protected void ShowStart()
    {
        SoundHit();
        PlayAnimation("active");
    }

    protected override void TakeOff() => Traveller.TakeOff();

    protected override bool IsElementReadyToAnimateMovement() => !IsDeparting && base.IsElementReadyToAnimateMovement();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        FaceItsWay();
        Badge.Point(Paint.Direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (Paint.Triggered && !wasTriggered) ShowTriggered();
        if (Paint.IsBlocked && !wasBlocked) Traveller.Land();
        (wasTriggered, wasBlocked) = (Paint.Triggered, Paint.IsBlocked);
        base.OnUpdate(isOnBoard);
    }

    protected override void OnAwaitingCollection(RemovalType removalType) => Depart();

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        Depart();
        base.OnWillBeRemoved(removalType);
    }

    private void Depart()
    {
        // Either callback may come first, or both; the assignment on null keeps a second one from
        // starting the drive again. An inactive object starts none.
        if (Paint.CanBeRemoved() && SceneObject.ActiveInHierarchy) departure ??= StartRoutine(RemovalRoutine());
    }

    private IEnumerator RemovalRoutine()
    {
        Badge.Point(Direction.None);
        yield return Wait.Seconds(Traveller.TakeOff());
        Speak(Moment.Move);
        Traveller.Travel();
        var start = Transform.LocalPosition with { Z = BoardSpace.DepthInFront };
        var end = start + new Vector3(Paint.Direction.ToWay() * WayOff, 0);
        // The way is covered in proportion to the time passed, so half of TravelTime gives 0.32 of
        // the 0.64. With a TravelTime of 0 the loop is skipped and nothing is divided by it.
        for (float elapsed = 0; elapsed < Traveller.TravelTime; elapsed += Time.DeltaTime)
        {
            Transform.LocalPosition = Vector3.Lerp(start, end, elapsed / Traveller.TravelTime);
            yield return null;
        }
    }
}
