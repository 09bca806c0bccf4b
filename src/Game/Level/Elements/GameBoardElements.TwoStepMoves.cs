/*
 * Plays moves in two legs: the mover goes to its target, takes it, waits and goes on.
 * OnSpecialMoved queues a record for each move, and CollectSpecialElements starts one routine that
 * calls AdvanceSpecial on the records once a frame until all are over. Take switches a record from
 * the first leg to the second, and the taken view is removed only when the second leg ends.
 */
using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Movers that go to another element, take it and go on with it.</summary>
public sealed partial class GameBoardElements
{
    private const float SetsOff = 0.01f;

    private Routine? specialMoves;

    /// <summary>
    /// The element's view must implement ITwoStepMovement, or the cast throws. If nothing shows the
    /// target, the move still plays but takes nothing.
    /// </summary>
    public void OnSpecialMoved(Element element, Position from, Position to, Element onto)
    {
        if (GetElementView(element.Id) is not { } view) return;
        var move = new MoveData
        {
            MovingObject = view.SceneObject,
            DestinationObject = GetPillowForId(onto.Id),
            From = BoardCoordinateTo3DPosition(from),
            To = BoardCoordinateTo3DPosition(to),
            ElementView = view,
        };
        ((ITwoStepMovement)view).SpecialMovementStarted();
        view.Speak(Moment.Move);
        specialMovingElements.Add(move);
    }

    /// <summary>Plays the queued moves to their end.</summary>
    public IEnumerator CollectSpecialElements()
    {
        // A caller that comes while the moves are playing returns at once and doesn't wait for
        // them.
        if (specialMovingElements.Count == 0 || specialMoves is { IsDone: false }) yield break;
        yield return specialMoves = StartRoutine(PlaySpecialMoves());
    }

    private IEnumerator PlaySpecialMoves()
    {
        bool allDone;
        do
        {
            allDone = true;
            // &= evaluates its right side even when allDone is already false, so one unfinished
            // move doesn't hold up those behind it.
            for (int i = 0; i < specialMovingElements.Count; i++) allDone &= AdvanceSpecial(specialMovingElements[i]);
            yield return null;
        }
        while (!allDone);
        specialMovingElements.Clear();
    }

    /// <returns>Whether it is over.</returns>
    private bool AdvanceSpecial(MoveData move)
    {
        // A view that is gone counts as over, or the routine would wait for it without end.
        if (move.IsDone || !move.ElementView.IsAlive()) return true;
        var mover = (ITwoStepMovement)move.ElementView;
        if (!move.WasNotified) mover.AwaitingSpecialMove();
        move.WasNotified = true;
        // Progress stands still while the mover isn't ready, so waiting here uses up none of its
        // delay or travel time.
        if (!mover.IsReadyToStartSpecialMove()) return false;
        move.ElementView.MadeVisible();
        var (first, second) = (mover.GetFinishPositionForMoveOne(move.To), mover.GetFinishPositionForMoveTwo(move.To));
        if (!move.WasStarted)
        {
            if (move.Progress == 0) mover.SpecialMovementOneStarted();
            // Progress counts seconds since the leg began, with the delay taken off: 0.3 seconds
            // into a delay of 0.5, −0.2 goes in.
            float progress = TweenHelper.CalculateProgress(move.Progress - move.Delay, mover.CalculateTimeForMovementOne(move.From, first));
            if (progress >= 1)
            {
                Take(move, mover, first);
                return false;
            }
            if (progress > SetsOff) PlaceBeforeEdge(move, mover.CalculateMovementOne(move.From, first, progress));
        }
        else
        {
            float progress = TweenHelper.CalculateProgress(move.Progress - move.Delay, mover.CalculateTimeForMovementTwo(move.From, first));
            if (progress >= 1)
            {
                PlaceBeforeEdge(move, second);
                move.IsDone = true;
                mover.SpecialMovementTwoFinished();
                // The target has stayed registered until now, though it was told of its removal
                // when the first leg ended.
                if (move.DestinationObject is { } taken) RemovePillow(taken);
                return true;
            }
            if (progress > SetsOff)
            {
                // WasLifted lets the second start be announced once, after the wait, when the view
                // really sets off.
                if (!move.WasLifted) mover.SpecialMovementTwoStarted();
                move.WasLifted = true;
                PlaceBeforeEdge(move, mover.CalculateMovementTwo(move.From, second, progress));
            }
        }
        move.Progress += Time.DeltaTime;
        return false;
    }

    private void Take(MoveData move, ITwoStepMovement mover, Vector3 place)
    {
        // From here on WasStarted means that the first leg is over. Progress restarts at this
        // frame's time and not at 0, because AdvanceSpecial returns before adding it.
        mover.SpecialMovementOneFinished();
        PlaceBeforeEdge(move, place);
        (move.Progress, move.From, move.Delay, move.WasStarted) = (Time.DeltaTime, place, mover.GetWaitTime(), true);
        TellTaken(move);
    }

    private void TellTaken(MoveData move)
    {
        // The target may have lost its view during the first leg; then there is nobody to tell.
        if (move.DestinationObject is not { } target || !spawnedElementViews.TryGetValue(target, out var taken)) return;
        ShowHiddenContent(taken);
        taken.WillBeRemoved(RemovalType.CollectedToSpecialElement);
    }

    /// <summary>
    /// Only X and Y of the place count; Z is replaced, so the mover passes in front of the mask all
    /// the way.
    /// </summary>
    private void PlaceBeforeEdge(MoveData move, Vector3 place) =>
        move.MovingObject!.Transform.LocalPosition = place with { Z = GetZInFrontOfMask() };
}
