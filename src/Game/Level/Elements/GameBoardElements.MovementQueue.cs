/*
 * Plays the queued moves: UpdateElementsAwaitingMovementAnimation lets Advance work on the head of
 * each view's list, and a move goes from Notify through IsReady and Start to Finish. Finish only
 * marks the view; TakeOff drops the move and raises the callbacks once the walk is over, and
 * DestroyAround then removes what was landed on. A swap is two moves, one in each partner's list,
 * and a half waits while its partner's head move points elsewhere. ForgetMoves can take a leaving
 * view out of the queues between these steps, so lookups are repeated.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Advances the first move of each view, once a frame.</summary>
public sealed partial class GameBoardElements
{
    /// <summary>
    /// Views whose head move ended in this pass. IsBusy already counts them as at rest, so another
    /// piece can land on them in the same frame.
    /// </summary>
    private readonly HashSet<SceneObject> movementAnimationtoRemove = [];
    private readonly HashSet<Element> elementsToDestroyOnMove = [];
    private readonly HashSet<Element> elementsToDestroyAfterMovement = [];

    /// <summary>Callbacks add views and moves while the queue is walked.</summary>
    private readonly List<SceneObject> movingNow = [];

    /// <summary>Somebody other than a plain piece is on its way, or about to come out of its generator.</summary>
    public bool IsSomeoneTravelling
    {
        get
        {
            // A list holds the moves of one view, so its head tells the kind. Plain pieces are
            // passed over here, yet a waiting generation counts whatever its view is.
            foreach (var moves in elementsToMove.Values)
                if (moves is [{ ElementView: not PillowView }, ..]) return true;
            return elementsToGenerate.Count > 0 || specialMovingElements.Count > 0;
        }
    }

    public void UpdateElementsAwaitingMovementAnimation()
    {
        // Stands before the early return, so that these elements go even when nothing moves.
        DestroyAround(elementsToDestroyOnMove);
        if (elementsToMove.Count == 0) return;
        movementAnimationtoRemove.Clear();
        movingNow.AddRange(elementsToMove.Keys);
        // The keys are a copy, and a callback may have run ForgetMoves for one that is still to
        // come; hence the second lookup.
        foreach (var pillow in movingNow)
            if (elementsToMove.TryGetValue(pillow, out var moves) && moves.Count > 0) Advance(pillow, moves[0]);
        movingNow.Clear();

        movingNow.AddRange(movementAnimationtoRemove);
        foreach (var pillow in movingNow) TakeOff(pillow);
        movingNow.Clear();
        movementAnimationtoRemove.Clear();
        DestroyAround(elementsToDestroyAfterMovement);
    }

    /// <summary>The two halves of a swap point at each other; a partner that does something else first must be waited for.</summary>
    public bool AreSwappingEachOther(SceneObject pillow, SceneObject? swap) =>
        swap is null || !elementsToMove.TryGetValue(swap, out var moves) || moves.Count == 0
        || ReferenceEquals(moves[0].DestinationObject, pillow);

    private void Advance(SceneObject pillow, MoveData move)
    {
        var view = move.ElementView!;
        if (!view.IsAlive())
        {
            movementAnimationtoRemove.Add(pillow);
            return;
        }
        bool isPaired = move.IsSwap && AreSwappingEachOther(pillow, move.DestinationObject);
        // The partner of a swap has a move of its own, so by IsBusy the two halves would wait for
        // each other for ever.
        bool canLand = move.IsSwap || !IsBusy(move.DestinationObject);
        // Whatever happens meanwhile, nothing stops in mid-air.
        if (!move.WasStarted && !(canLand && TryStart(move, view, isPaired))) return;

        float progress = Math.Min(TweenHelper.CalculateProgress(move.Progress, move.TimeNeeded), 1);
        // Math.Min caps the value, so the exact test works. While the target is busy the view is
        // kept at progress 1 and finishes once IsBusy clears.
        if (progress == 1 && canLand)
        {
            Finish(pillow, move, view, isPaired);
            return;
        }
        move.Progress += Time.SmoothDeltaTime;
        var place = move.WasGenerated && !isPaired
            ? view.GetMovementPositionForSpawn(move.From, move.To, progress)
            : view.GetMovementPosition(move.From, move.To, progress);
        pillow.Transform.LocalPosition = place with { Z = GetZInFrontOfMask() };
    }

    /// <summary>It comes or goes itself.</summary>
    private bool IsBusy(SceneObject? pillow) => pillow is not null && !movementAnimationtoRemove.Contains(pillow)
        && (elementsToGenerateObjects.Contains(pillow) || elementsToMove.ContainsKey(pillow));

    private bool TryStart(MoveData move, ElementView view, bool isPaired)
    {
        // With no cage to leave the result is null, which passes. A cage that won't let go yet
        // holds back even the notice.
        if (move.FromCageElement?.IsReadyToLetGo() == false) return false;
        if (!move.WasNotified) Notify(move, view);
        // The partner may come later in the walk, and IsPartnerReady should not ask a view that
        // hasn't been told.
        if (isPaired) NotifyPartner(move);
        if (!IsReady(move, view, isPaired) || isPaired && !IsPartnerReady(move.DestinationObject)) return false;
        Start(move, view, isPaired);
        return true;
    }

    private static void Notify(MoveData move, ElementView view)
    {
        view.SetMovementTarget(move.To);
        if (move.WasGenerated)
        {
            view.AwaitingGenerationMove();
        }
        else
        {
            if (move.IsSwap) view.AwaitingSwap();
            view.AwaitingMove();
        }
        if (view is CageElementView cage && cage.ShouldUnHideElementInCageOnMoveAwaiting()) HandleVisibilityOfCagedElement(cage, true);
        move.WasNotified = true;
    }

    /// <summary>Only who knows that he will move can say when he is ready.</summary>
    private void NotifyPartner(MoveData move)
    {
        if (move.DestinationObject is { } partner && elementsToMove.TryGetValue(partner, out var moves)
            && moves is [{ WasNotified: false, ElementView: { } view } back, ..] && view.IsAlive())
            Notify(back, view);
    }

    /// <summary>They pass each other halfway, however fast either would be alone.</summary>
    private float PartnerTime(MoveData move) =>
        move.DestinationObject is { } partner && spawnedElementViews.TryGetValue(partner, out var view)
            ? view.GetMovementTimeNeeded(move.Distance)
            : 0;

    /// <summary>
    /// A paired swap needs jump readiness from a cage jumper and swap readiness from other views. A
    /// swap half whose partner is still at an earlier move gets false and is asked again next
    /// frame. For the rest one of the three answers is enough, the last just for generated views.
    /// IsCageJump guards the cast, so it may be set only for views that are ICageJumping.
    /// </summary>
    private static bool IsReady(MoveData move, ElementView view, bool isPaired)
    {
        bool canJump = move.IsCageJump && ((Switcher.View.ICageJumping)view).IsReadyToAnimateJumpMovement();
        if (isPaired) return move.IsCageJump ? canJump : view.IsReadyToAnimateSwapMovement();
        if (move is { IsSwap: true, WasGenerated: false }) return false;
        return canJump || view.IsReadyToAnimateMovement() || move.WasGenerated && view.IsReadyToAnimateMovementAfterGeneration();
    }

    /// <summary>
    /// A partner that has no view, or doesn't block swaps, holds nothing up.
    /// </summary>
    private bool IsPartnerReady(SceneObject? partner) =>
        partner is null || !spawnedElementViews.TryGetValue(partner, out var view) || !view.IsBlockingSwapMovement()
        || view.IsReadyToAnimateSwapMovement();

    private void Start(MoveData move, ElementView view, bool isPaired)
    {
        move.WasStarted = true;
        // Zero stands for "not set yet": SetPillowPositionToAnimate leaves it so for moves that
        // are neither timed nor generated.
        if (move.TimeNeeded == 0) move.TimeNeeded = view.GetMovementTimeNeeded(move.Distance);
        // If this view needs 0.2 s and its partner 0.3 s for the way, the move takes 0.3 s; the
        // other half takes the larger time likewise.
        if (isPaired) move.TimeNeeded = Math.Max(move.TimeNeeded, PartnerTime(move));
        move.FromCageElement?.UnSetElementInCage();
        if (move.IntoCageElement is { } entered)
        {
            // The old home lets go for good, or it would later undo what the new one does to its guest.
            move.FromCageElement?.LetGo();
            // The entered cage drops its former guest before it takes this one.
            entered.UnSetElementInCage();
            entered.SetElementInCage(view);
        }
        if (!isPaired) view.SetMovementTarget(move.To);
        if (move.WasGenerated)
        {
            view.GenerationMovementStarted();
        }
        else
        {
            if (isPaired)
            {
                move.SwapAnimationObject?.PlayAnimation("active", move.TimeNeeded);
                view.SwapStarted();
            }
            view.MovementStarted();
        }
        if (view is CageElementView cage && cage.ShouldUnHideElementInCageOnMoveStarted()) HandleVisibilityOfCagedElement(cage, true);
        // Raised for each half of a paired swap. Other moves start without this event, though
        // TakeOff reports their end.
        if (isPaired) OnMovementStarted?.Invoke(move);
        // Read last, so that a shift made by the calls above still counts. TimeNeeded was settled
        // before this.
        move.From = view.Transform.LocalPosition;
    }

    /// <summary>
    /// Puts the view on its goal and runs the ending that fits the kind of move. Generated moves
    /// and swaps return early, so DestroySelfAfterMove and DestroyTargetAfterMove count just for
    /// plain moves. Removals are only noted here; the update carries them out after TakeOff, in the
    /// same frame.
    /// </summary>
    private void Finish(SceneObject pillow, MoveData move, ElementView view, bool isPaired)
    {
        pillow.Transform.LocalPosition = move.Current = move.To;
        view.SetZ(GetZInFrontOfMask());
        movementAnimationtoRemove.Add(pillow);
        SettleCage(view);
        if (move.WasGenerated)
        {
            view.GenerationMovementFinished();
            if (view is IActivatedOnGenerationMovementFinished sleeper && sleeper.ShouldActivateOnGenerationMovementFinished())
                pillow.Active = true;
            if (!isPaired) DestroyLandedOn(move, view);
            return;
        }
        if (move.IsSwap) view.SwapIsFinished();
        view.MovementIsFinished();
        if (move.IsSwap) return;
        if (move.DestroySelfAfterMove)
        {
            elementsToDestroyAfterMovement.Add(view.BaseElement);
            view.WillBeRemoved(RemovalType.Destroy);
        }
        if (move.DestroyTargetAfterMove) DestroyAfterMovement(move.DestinationObject);
    }

    private void SettleCage(ElementView view)
    {
        if (view is not CageElementView cage) return;
        bool wasAway = cage.Arrive();
        if (view.BaseElement is not CageElement { ElementInCage: { } content }) return;
        // The board element says who is inside; its view is looked up anew and put back into the
        // cage.
        if (wasAway || cage.ShouldSetElementInCageAfterMove()) cage.SetElementInCage(GetElementView(content.Id));
        if (cage.ShouldHideElementInCage()) HandleVisibilityOfCagedElement(cage, false);
    }

    private void DestroyLandedOn(MoveData move, ElementView view)
    {
        // A generated cage spares its DestinationObject, but what a big element covers goes in
        // either case.
        if (view is not CageElementView) DestroyAfterMovement(move.DestinationObject);
        if (move is not BigElementMoveData { DestinationObjects: { } covered }) return;
        foreach (var pillow in covered) DestroyAfterMovement(pillow);
    }

    private void DestroyAfterMovement(SceneObject? pillow)
    {
        if (pillow is not null && spawnedElementViews.TryGetValue(pillow, out var view))
            elementsToDestroyAfterMovement.Add(view.BaseElement);
    }

    /// <summary>Whoever has left moves no more, and nobody lands on it.</summary>
    private void ForgetMoves(SceneObject pillow)
    {
        if (elementsToMove.Remove(pillow, out var own))
        {
            foreach (var move in own)
            {
                // Takes out one entry, so another swap about the same cell keeps its own. A
                // position left behind would keep AreSwapingElementsUpdating true.
                if (move.IsSwap) swappingElements.Remove(move.BoardPosition);
                RemoveSwapEffect(move);
            }
        }
        foreach (var moves in elementsToMove.Values)
            foreach (var move in moves) ForgetTarget(move);
        foreach (var move in elementsToGenerate) ForgetTarget(move);
        RemoveAllOf(pillow, elementsToGenerate);
        elementsToGenerateObjects.Remove(pillow);

        void ForgetTarget(MoveData move)
        {
            // Without a target IsBusy is false and a swap half counts as paired, so moves aimed at
            // the leaver go on instead of waiting for it.
            if (ReferenceEquals(move.DestinationObject, pillow)) move.DestinationObject = null;
            (move as BigElementMoveData)?.DestinationObjects?.Remove(pillow);
        }
    }

    private static void RemoveSwapEffect(MoveData move)
    {
        if (move.SwapAnimationObject is { } effect && effect.IsAlive()) effect.SceneObject.Destroy();
    }

    /// <summary>
    /// Drops the head move and only then tells the listeners, so a callback that queues another
    /// move for this view doesn't find the finished one still in front. Moves of dead views pass
    /// here too, so their OnMovementCompleted still runs. A view that an earlier callback has
    /// forgotten is skipped.
    /// </summary>
    private void TakeOff(SceneObject pillow)
    {
        if (!elementsToMove.TryGetValue(pillow, out var moves)) return;
        var move = moves[0];
        moves.RemoveAt(0);
        if (moves.Count == 0) elementsToMove.Remove(pillow);
        if (move.IsSwap) swappingElements.Remove(move.BoardPosition);
        move.OnMovementCompleted?.Invoke();
        OnMovementFinished?.Invoke(move);
        RemoveSwapEffect(move);
    }

    private void DestroyBesideMove(in Movement wanted, MoveData move)
    {
        if (wanted.DestroyElement is not { } element || GetElementView(element.Id) is not { IsCurrentlyCollected: false } view) return;
        // Finish destroys the DestinationObject, so the element replaces the partner there.
        // Otherwise it goes at the start of the next update, whether or not the move itself can
        // start by then.
        if (wanted.DestroyTargetAfterMove) move.DestinationObject = view.SceneObject;
        else elementsToDestroyOnMove.Add(element);
    }

    private void DestroyAround(HashSet<Element> elements)
    {
        // Without this return CollectingPillowsToRemoveIsDone would run on each update, even with
        // nothing to remove.
        if (elements.Count == 0) return;
        foreach (var element in elements)
        {
            if (GetElementView(element.Id) is not { } view) continue;
            QueueRemoval(view, new MoveData { Type = ElementType.NotCollectable });
        }
        elements.Clear();
        CollectingPillowsToRemoveIsDone();
    }
}
