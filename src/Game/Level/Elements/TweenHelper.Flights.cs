/*
 * Takes collected pieces off the board with three coroutines that work on MoveData lists handed in
 * by the caller. AwaitCollectingPillowsToBeReady moves a piece from the waiting list to the moving
 * one once its view is ready, and turns the order of release into a Delay.
 * CollectingMovementRoutine then takes it through set-off, lift, flight and landing, one Fly per
 * piece and frame. ScaleToDeath shrinks pieces on the spot instead. The flags, Progress and Delay
 * in MoveData carry the state between frames, and the waiting and flying phases use the same
 * fields with different meanings.
 */
using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>How collected pieces leave the board: released one after another, flown to where they are counted, or shrunk away.</summary>
public static partial class TweenHelper
{
    private const int ORDER_OFFSET_PER_ELEMENT = 10;
    private const float SecondsBetweenFlights = 0.1f;
    private const float LongestDelivery = 0.6f;
    private const float ShrinkSeconds = 0.1f;
    private const float InTheAir = 0.02f;
    private const float StillWaiting = 0.1f;

    /// <summary>Releases the waiting pieces as soon as their views are ready; those that count for a goal set off a moment apart.</summary>
    public static IEnumerator AwaitCollectingPillowsToBeReady(List<MoveData> waitingToMove, List<MoveData> moving, RemovalType removalType)
    {
        // The first piece to start gets the highest offset: with three waiting, 30, 20 and 10. The
        // gap below is also fixed by the count at the start: 6 pieces bound for a collector leave
        // 0.1 s apart, 12 leave 0.05 s apart.
        int released = 0, orderOffset = ORDER_OFFSET_PER_ELEMENT * waitingToMove.Count;
        // A collector counts nothing off piece by piece that the player would follow: a big harvest flies to it as a swarm.
        float gap = removalType == RemovalType.CollectedToCollector
            ? Math.Min(SecondsBetweenFlights, LongestDelivery / waitingToMove.Count)
            : SecondsBetweenFlights;
        // Elapsed starts at 0 and has to exceed Delay, so even a piece without a delay waits at
        // least one frame.
        for (float elapsed = 0; waitingToMove.Count > 0; elapsed += Time.DeltaTime)
        {
            for (int i = 0; i < waitingToMove.Count; i++)
            {
                var move = waitingToMove[i];
                if (elapsed <= move.Delay || !move.ElementView.IsAlive()) continue;
                // Runs once per piece, which may then stay in the list for many frames until its
                // view is ready.
                if (!move.WasStarted)
                {
                    move.ElementView.AwaitingCollection(removalType, orderOffset);
                    orderOffset -= ORDER_OFFSET_PER_ELEMENT;
                    move.WasStarted = true;
                }
                if (!IsReadyToFly(move)) continue;
                // Stepping i back keeps the piece that slides into this slot from being skipped.
                waitingToMove.RemoveAt(i--);
                moving.Add(move);
                // Those with a delay of their own hold nobody up.
                bool takesTurn = move is { DecreasesAmount: true, Delay: 0 };
                // takesTurn is read before this call because Release overwrites Delay.
                Release(move, released, gap);
                if (takesTurn) released++;
            }
            if (waitingToMove.Count == 0) yield break;
            yield return null;
        }
    }

    /// <summary>Flies whatever is in the list, now and later; ends with its host.</summary>
    /// <param name="scaleUp">Pieces grow on the first half of the way.</param>
    /// <param name="onAllInAir">All flights have left their cells.</param>
    /// <param name="onPillowsCollectionStarted">The first plain piece of a batch is there.</param>
    /// <param name="onPillowsCollectionFinished">The whole batch has landed.</param>
    public static IEnumerator CollectingMovementRoutine(
        List<MoveData> moving,
        HashSet<MoveData> toRemove,
        bool scaleUp,
        MovementUpdate? onMovementFinished,
        MovementUpdate? onMovementStarted,
        System.Action? onAllInAir = null,
        MovementUpdate? onElementInAir = null,
        MovementUpdate? onPillowsCollectionStarted = null,
        MovementUpdate? onPillowsCollectionFinished = null)
    {
        // Stands for the current batch: set by the first plain piece found and kept until the list
        // runs empty. A batch without plain pieces raises neither of the two batch callbacks.
        MoveData? firstPillow = null;
        while (true)
        {
            if (moving.Count == 0)
            {
                if (firstPillow is not null) onPillowsCollectionFinished?.Invoke(firstPillow);
                firstPillow = null;
                yield return null;
                continue;
            }
            if (firstPillow is null && (firstPillow = moving.Find(HasPillowMoveData)) is not null)
                onPillowsCollectionStarted?.Invoke(firstPillow);

            bool allInAir = true;
            // The &= doesn't short-circuit, so the remaining pieces still move after one has
            // reported that it isn't in the air.
            foreach (var move in moving) allInAir &= Fly(move);
            // Raised on every frame for which this holds, not once per batch.
            if (allInAir) onAllInAir?.Invoke();
            // Landed pieces leave only now, since changing the list inside the foreach above would
            // throw.
            foreach (var landed in toRemove) moving.Remove(landed);
            toRemove.Clear();
            yield return null;
        }

        bool Fly(MoveData move)
        {
            // Only the seconds beyond Delay count as flight. A piece that isn't ready to set off
            // returns below before its clock advances, so waiting uses up none of its flight.
            float progress = CalculateProgress(move.Progress - move.Delay, move.TimeNeeded);
            // Nothing stops in mid-air.
            if (!move.WasStarted && (!move.ElementView!.IsReadyToAnimateMovement() || move.Collector?.IsReadyToCollect() == false))
                return progress >= StillWaiting;

            bool inAir = true;
            move.FollowMouth();
            if (move.IsDone)
            {
            }
            else if (progress >= 1 && move is { WasStarted: true, WasLifted: true })
            {
                // A piece has to be started and lifted before it can land, so even after a very
                // long frame those callbacks come before the one for the finish.
                Land(move, toRemove, onMovementFinished);
            }
            else if (progress <= 0)
            {
                inAir = false;
            }
            else if (!move.WasStarted)
            {
                SetOff(move, onMovementStarted);
                inAir = false;
            }
            else
            {
                PlaceInFlight(move, progress);
                inAir = progress > InTheAir;
                // Read before WasLifted is set: the first frame in flight counts as rising even
                // when it is already past half way.
                bool isRising = progress <= 0.5f || !move.WasLifted;
                if (!move.WasLifted)
                {
                    move.WasLifted = true;
                    onElementInAir?.Invoke(move);
                }
                // Comes after PlaceInFlight, so with scaleUp it overrides a scale set by a custom
                // collector.
                if (scaleUp) ScaleInFlight(move, progress, isRising);
            }
            move.Progress += Time.SmoothDeltaTime;
            return inAir;
        }
    }

    /// <summary>Shrinks views that go on the spot.</summary>
    public static IEnumerator ScaleToDeath(
        List<MoveData> pillowsToScale, List<MoveData> pillowsToScaleRemove, MovementUpdate? onScaleStarted, MovementUpdate? onScaleFinished)
    {
        for (float elapsed = 0; pillowsToScale.Count > 0; elapsed += Time.DeltaTime)
        {
            for (int i = 0; i < pillowsToScale.Count; i++)
            {
                var move = pillowsToScale[i];
                if (elapsed <= move.Delay || pillowsToScaleRemove.Contains(move)) continue;
                if (!move.ElementView!.IsReadyToRemove() || move.ElementView.HoldsTheBoard) continue;
                if (!move.WasStarted)
                {
                    move.ElementView.Vanishing();
                    onScaleStarted?.Invoke(move);
                    move.WasStarted = true;
                    // What was drawn small stays small: it shrinks from there.
                    move.FromScale = move.MovingObject!.Transform.LocalScale;
                }
                float progress = move.Progress / ShrinkSeconds;
                move.MovingObject!.Transform.LocalScale = MoveTowards(move.FromScale, move.FromScale / 2, progress, Ease.Linear);
                // A piece drawn at scale 1 is down to 0.5 when it gets here, on the first frame
                // after more than 0.1 s of shrinking.
                if (progress > 1)
                {
                    pillowsToScaleRemove.Add(move);
                    onScaleFinished?.Invoke(move);
                }
                move.Progress += Time.SmoothDeltaTime;
            }
            yield return null;
            // Removal waits until after the yield, so a finished piece stays in both lists until
            // the next frame.
            foreach (var gone in pillowsToScaleRemove) pillowsToScale.Remove(gone);
            pillowsToScaleRemove.Clear();
        }
    }

    /// <summary>
    /// Either readiness is enough: a cage jumper that can't jump yet still goes if its ordinary
    /// movement is ready.
    /// </summary>
    private static bool IsReadyToFly(MoveData move) =>
        move.IsCageJump && move.ElementView is Switcher.View.ICageJumping jumper && jumper.IsReadyToAnimateJumpMovement()
        || move.ElementView!.IsReadyToAnimateMovement();

    /// <summary>
    /// Hands a waiting move over to the flight, which uses WasStarted anew for its own set-off.
    /// With 3 released, a gap of 0.1 and no Progress, a counting piece waits 0.3 s and any other
    /// 0.2 s, so that it leaves together with the last counted one. Negative waits become 0, and a
    /// piece that has already served a delay of its own gets none.
    /// </summary>
    private static void Release(MoveData move, int released, float gap)
    {
        move.WasStarted = false;
        float delay = 0;
        if (move.Delay == 0)
        {
            delay = move.ElementView!.HasFixedCollectionDelay()
                ? move.ElementView.GetFixedCollectionDelay()
                : (released - (move.DecreasesAmount ? 0 : 1)) * gap - move.Progress;
        }
        (move.Progress, move.Delay) = (0, Math.Max(delay, 0));
    }

    private static void SetOff(MoveData move, MovementUpdate? onMovementStarted)
    {
        move.ElementView!.SetMovementTarget(move.To);
        move.WasStarted = true;
        // Drops any overshoot beyond the delay, so the flight begins at its start after a long
        // frame too.
        move.Progress = move.Delay;
        move.From = move.MovingObject!.Transform.Position;
        // A cage may have made it smaller since its flight was planned.
        move.FromScale = move.CurrentScale = move.MovingObject.Transform.LocalScale;
        onMovementStarted?.Invoke(move);
        if (move.Collector is INotifableCollector notifable) notifable.CollectedElementStartedMovement();
        // This adds to BesideMouth, so it must run once per flight; WasStarted sees to that.
        if (move.Collector is ICollectingView { Collecting: { } taker }) move.BesideMouth += taker.FindPlaceFor(move.MovingObject!);
    }

    private static void Land(MoveData move, HashSet<MoveData> toRemove, MovementUpdate? onMovementFinished)
    {
        var transform = move.MovingObject!.Transform;
        transform.Position = move.To;
        transform.LocalScale = Vector3.One;
        // A view that isn't ready to finish rests on its target at full size, and Fly comes back
        // here each frame until it is.
        if (!move.ElementView!.IsReadyToFinishMovement()) return;
        toRemove.Add(move);
        move.Progress = 0;
        move.IsDone = true;
        onMovementFinished?.Invoke(move);
    }

    /// <summary>First sideways, then up or down into the target.</summary>
    private static void PlaceInFlight(MoveData move, float progress)
    {
        var transform = move.MovingObject!.Transform;
        if (move.Collector is ICustomMovementCollector custom)
        {
            transform.Position = custom.GetCustomMovement(move.To, move.From, progress);
            if (custom.ShouldApplyScaleOnCollectionMovement()) transform.LocalScale = custom.GetCustomScale(move.To, move.From, progress);
            return;
        }
        // The corner of the curve is the target's column at the starting height: from (0, 0) to
        // (4, 3) it lies at (4, 0).
        transform.Position = move.Collector is not null && move.ElementView!.HasCustomGatherAnim()
            ? move.ElementView.GetMovementPositionForGatherInto(move.From, move.To, progress)
            : CurveTowardsMove(move.To.X, move.To.Y, move.To.X, move.From.Y, move.From.X, move.From.Y, progress, move.To.Z);
    }

    private static void ScaleInFlight(MoveData move, float progress, bool isRising)
    {
        var transform = move.MovingObject!.Transform;
        if (isRising)
        {
            transform.LocalScale = move.CurrentScale = MoveTowards(move.FromScale, move.ToScale, progress, Ease.InCubic);
            return;
        }
        // Zero marks that the way back has begun: the first falling frame takes the size reached
        // so far as its start, and later frames leave it alone.
        if (move.CurrentScale != Vector3.Zero) (move.FromScale, move.CurrentScale) = (move.CurrentScale, Vector3.Zero);
        transform.LocalScale = MoveTowards(move.FromScale, Vector3.One, (progress - 0.5f) * 2, Ease.InCubic);
    }
}
