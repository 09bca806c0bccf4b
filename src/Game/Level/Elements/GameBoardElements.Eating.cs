/*
 * Animates two things through one shared list, elementsToAnimate: shots that fly from a piece to
 * its targets, and bites in which one piece eats others. Callers queue moves first and then start
 * the matching routine, which clears the list at its end. Shots travel over several frames along a
 * curve, while bites are only reported to the caller's callbacks. The isEating flag keeps
 * StartShootingAnimating from running queued bites as shots.
 */
using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Pieces on gold are shot at and eaten by the matched ones.</summary>
public sealed partial class GameBoardElements
{
    private const float SecondsBetweenBites = 0.1f;
    /// <summary>
    /// Seconds per unit of distance, so a larger value is slower: 100 units take 0.136 s, and from
    /// about 147 units on LongestShot caps the time.
    /// </summary>
    private const float ShotSpeed = 0.00136f;
    private const float BiteSpeed = 0.0013f;
    private const float LargestShot = 1.7f;

    /// <summary>However far it is, the board waits no longer.</summary>
    private const float LongestShot = 0.2f;

    private static readonly ElementKey Shot = new(ElementType.ComboParticle, ElementColor.None);

    private readonly List<MoveData> elementsToAnimate = [];
    private bool isEating;

    /// <summary>Queues a shot at each target.</summary>
    public void AddToShootPillowsCollectedByGoldTiles(Transform shooter, List<Transform> targets, ElementColor color)
    {
        for (int i = 0; i < targets.Count; i++)
        {
            // When the pool has no shot left, the remaining targets get none; those already queued
            // stay queued.
            if (ElementsPool.Get(Shot) is not { } shot) return;
            shot.Transform.SetParent(RootTransform, keepWorldPlace: false);
            shot.SetElementSortingLayer(Layers.Effects);
            // Every shot takes its own range of drawing orders from the counter, so the next one
            // starts above it.
            shot.SetElementOrder(spawningOrder);
            spawningOrder += OrdersPerView;
            if (shot.GetComponentInChildren<Puppet>() is { } puppet) puppet.Colour = ElementLook.NameOf(color);
            // It stays hidden until PlaceShot puts it on its way, so it is not seen waiting at the
            // pool's position.
            shot.SceneObject.Active = false;
            var move = new MoveData
            {
                MovingObject = shot.SceneObject,
                ElementView = shot,
                StartObject = shooter.SceneObject,
                DestinationObject = targets[i].SceneObject,
                Color = color,
                From = shooter.LocalPosition,
                To = targets[i].LocalPosition,
            };
            // Distance depends on From and To, so the time can only be worked out once the move
            // exists.
            move.TimeNeeded = Math.Min(move.Distance * ShotSpeed, LongestShot);
            elementsToAnimate.Add(move);
        }
    }

    public void StartShootingAnimating()
    {
        if (elementsToAnimate.Count > 0 && !isEating) StartRoutine(Shoot());
    }

    /// <summary>Queues a bite for each piece.</summary>
    public void EatPillowsCollectedByGoldTiles(ElementData eater, List<Transform> toEat, IReadOnlyCollection<ElementData> toEatData)
    {
        if (GetElementView(eater.Id) is not { } view) return;
        for (int i = 0; i < toEat.Count; i++)
        {
            // Delays grow with the index: the first piece has 0.1 s, the third 0.3 s. Eat does not
            // wait for them; the callbacks receive them with the move.
            var move = new MoveData
            {
                MovingObject = toEat[i].SceneObject,
                ElementView = spawnedElementViews.GetValueOrDefault(toEat[i].SceneObject),
                DestinationObject = view.SceneObject,
                Type = eater.Type,
                Color = eater.Color,
                From = toEat[i].LocalPosition,
                To = view.Transform.LocalPosition,
                Delay = (i + 1) * SecondsBetweenBites,
            };
            move.TimeNeeded = move.Distance * BiteSpeed;
            elementsToAnimate.Add(move);
        }
    }

    public void StartEating(MovementUpdate? onMovementStarted, MovementUpdate? onMovementFinished)
    {
        // Set before the routine starts, so that no shooting can begin on the list in between.
        isEating = true;
        StartRoutine(Eat(onMovementStarted, onMovementFinished));
    }

    public void BlowIn(SceneObject pillow, bool playSound)
    {
        if (pillowsElementViews.TryGetValue(pillow, out var view)) view.PlayAnimation(PillowView.PillowAnimations.BlowIn, playSound);
    }

    private IEnumerator Eat(MovementUpdate? onMovementStarted, MovementUpdate? onMovementFinished)
    {
        // The callbacks must not queue further moves: changing the list during this loop makes it
        // throw.
        foreach (var bite in elementsToAnimate)
        {
            // The piece may have moved since it was queued, so the bite starts from where it is
            // now.
            bite.From = bite.MovingObject!.Transform.LocalPosition;
            bite.WasStarted = true;
            onMovementStarted?.Invoke(bite);
            onMovementFinished?.Invoke(bite);
        }
        // List and flag last until the next frame; until then StartShootingAnimating does nothing.
        yield return null;
        elementsToAnimate.Clear();
        isEating = false;
    }

    private IEnumerator Shoot()
    {
        foreach (var shot in elementsToAnimate) BlowOut(shot);
        float elapsed = 0;
        while (!elementsToAnimate.TrueForAll(shot => shot.IsDone))
        {
            // In the first pass elapsed is 0, which is not greater than a delay of 0, so shots
            // begin to move one frame after the breath.
            foreach (var shot in elementsToAnimate)
                if (elapsed > shot.Delay && !shot.IsDone) Advance(shot, elapsed);
            elapsed += Time.SmoothDeltaTime;
            yield return null;
        }
        elementsToAnimate.Clear();
    }

    /// <summary>One breath for all of its shots. A piece that is busy with something else shoots all the same.</summary>
    private void BlowOut(MoveData shot)
    {
        // Only the first queued shot with this shooter passes the Find test, so three shots from
        // one piece play one animation.
        if (pillowsElementViews.TryGetValue(shot.StartObject!, out var shooter) && shooter.IsReadyToAnimateMovement()
            && elementsToAnimate.Find(other => ReferenceEquals(other.StartObject, shot.StartObject)) == shot)
            shooter.PlayAnimation(PillowView.PillowAnimations.BlowOut, playSound: true);
    }

    private void Advance(MoveData shot, float elapsed)
    {
        float progress = TweenHelper.CalculateProgress(elapsed - shot.Delay, shot.TimeNeeded);
        if (progress < 1) PlaceShot(shot, progress, elapsed);
        else LandShot(shot);
    }

    private static void PlaceShot(MoveData shot, float progress, float elapsed)
    {
        var transform = shot.MovingObject!.Transform;
        shot.MovingObject.Active = true;
        // The top of the curve is the start if that is higher, else one unit above the target:
        // from 5 to 3 it is 5, from 3 to 5 it is 6.
        float highest = shot.From.Y > shot.To.Y ? shot.From.Y : shot.To.Y + 1;
        var place = TweenHelper.CurveTowardsMove(
            shot.To.X, shot.To.Y, (int)((shot.From.X + shot.To.X) / 2), highest, shot.From.X, shot.From.Y, progress, 0);
        // The rotation is taken from the old position towards the new one, so it must be set
        // before the position is overwritten.
        transform.LocalRotation = TweenHelper.CalculateRotation(transform.LocalPosition, place);
        transform.LocalPosition = place;
        // It swells to 1.7 over the first 30% of the time and is back to 1 at 50%. At 0.03 s of a
        // 0.2 s shot the share is 0.15 and the scale 1.35.
        float share = elapsed / shot.TimeNeeded;
        float scale = share < 0.3f
            ? float.Lerp(1, LargestShot, share / 0.3f)
            : float.Lerp(LargestShot, 1, Math.Min((share - 0.3f) / 0.2f, 1));
        transform.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>The target winks on by itself: nothing waits for that.</summary>
    private void LandShot(MoveData shot)
    {
        // A finished shot is skipped by Shoot from now on, which matters because its view goes
        // back to the pool and may be reused.
        shot.IsDone = true;
        ElementsPool.Retrive(Shot, shot.ElementView!);
        if (FindTarget(shot.DestinationObject!) is { } target)
            target.PlayAnimation(PillowView.PillowAnimations.ComboBlink, playSound: true);
    }

    private PillowView? FindTarget(SceneObject target)
    {
        // A target that is a cage has no blink of its own here: the piece it held before blinks,
        // provided the cage should uncage. Otherwise the result is null and nothing plays.
        if (pillowsElementViews.TryGetValue(target, out var plain)) return plain;
        return GetCage(target) is { BaseElement: CageElement element, PreviouslyInCage: { } former } && element.ShouldUncage()
            ? pillowsElementViews.GetValueOrDefault(former)
            : null;
    }
}
