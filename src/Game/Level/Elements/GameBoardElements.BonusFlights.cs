/*
 * Plays the firing of feather, meteor and stellar bonuses as routines over a step's data. Feathers
 * and stars share Shoot, which fires a bonus, lets a callback make a flyer for a target and starts
 * its flight; meteors are real board views that go through QueueMove instead. The Lock methods
 * must run before the feathers and meteors, for the collected pieces stay frozen until the landing
 * code unlocks them. Fire comes before the flyers in both ways, and also shows the successor of a
 * bonus that respawns.
 */
using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>What flies out of a bonus when it fires: feathers, meteors and stars, each to a piece of its own.</summary>
public sealed partial class GameBoardElements
{
    private const float SecondsPerUnit = 0.17f;
    /// <summary>
    /// Counted twice: a feather's piece is held this long after landing, and Shoot adds it to the
    /// longest flight before the next bonus has its turn.
    /// </summary>
    private const float AfterLanding = 0.6166667f;
    private const float MeteorSeconds = 0.5f;
    private const float MeteorStartScale = 0.45f;
    private const float MeteorEndScale = 0.75f;

    private static readonly ElementKey StellarParticle = new(ElementType.StellarCircleParticle, ElementColor.None);

    /// <summary>The pieces that the bonus will take wait for it.</summary>
    public void LockPillowsForColorFeathers(List<ColorFeathersActivationData> activations)
    {
        foreach (var activation in activations) Lock(activation.CollectedByBonus.Values);
    }

    public void LockPillowsForMeteorCircle(List<MeteorCircleActivationData> activations)
    {
        // The freeze is lifted per target once the meteors of that circle have landed.
        foreach (var activation in activations) Lock(activation.CollectedByBonus.Values);
    }

    public IEnumerator ShootColorFeathersParticles(GameBoardStepData stepData) =>
        Shoot(stepData.ColorFeathersData, stepData, (activation, target) =>
        {
            var cell = target.Position;
            // What the bonus collected may differ from the target listed for the cell; its colour
            // is used, and it is the one unlocked later.
            var collected = activation.CollectedByBonus.GetValueOrDefault(cell, target);
            var feather = ColorFeathersParticle.Make(collected.Color);
            float duration = PutOnWay(feather.Transform, activation.Position, cell);
            return (duration, ShootColorFeathersParticlesFether(
                feather, duration, feather.Transform.LocalPosition, BoardCoordinateTo3DPosition(cell),
                activation.CreatedActivatedColorFeathers.GetValueOrDefault(cell), cell, collected));
        });

    public IEnumerator ShootColorFeathersParticlesFether(
        ColorFeathersParticle feather, float duration, Vector3 start, Vector3 target, Element? created, Position position,
        ElementData collected)
    {
        feather.Flutter(duration);
        yield return Fly(feather.Transform, start, target, duration);
        feather.SceneObject.Destroy();
        // The created view appears on landing, but loops only after the pause, and only if it
        // still lives.
        var landed = created is null ? null : Show(created, position);
        yield return Wait.Seconds(AfterLanding);
        if (landed is ColorFeathersActivatedView feathers && feathers.IsAlive()) feathers.Loop();
        // Last, so that the collected piece stays held through the flight and the pause.
        Unlock(collected);
    }

    public IEnumerator SpawnMeteorsFromMeteorCircle(GameBoardStepData stepData)
    {
        // A copy, since the loop spans many frames and a change to the list in between would break
        // the enumeration.
        foreach (var activation in stepData.MeteorCircleData.ToArray())
        {
            // Looked up before Fire, which may outlast the view; hence the check for life before
            // Hide.
            var circle = ViewOf(activation);
            if (activation.Targets.Count == 0)
            {
                // With nothing to hit, the bonus is activated without a wait and without showing a
                // successor.
                circle?.Activate();
                continue;
            }
            foreach (var collected in activation.CollectedByBonus.Values) OpenPillowEyes(GetPillowForId(collected.Id));
            yield return Fire(activation, stepData);
            var meteors = new List<SceneObject>();
            foreach (var target in activation.Targets)
            {
                if (!activation.CreatedActivatedMeteors.TryGetValue(target.Position, out var meteor)) continue;
                if (Show(meteor, target.Position) is not { } view) continue;
                // Show has put the meteor into its target cell; this sets it back to the bonus.
                // Meteors of one circle start in the same frame, unlike the flyers of Shoot.
                MoveMeteors(view, activation.Position);
                meteors.Add(view.SceneObject);
            }
            if (circle.IsAlive()) circle.Hide();
            while (meteors.Exists(elementsToMove.ContainsKey)) yield return null;
            // Reached when none of the meteors is in elementsToMove any longer, so the pieces are
            // released together.
            foreach (var target in activation.Targets)
                RemovePillowsOnMeteorLanding(activation.CollectedByBonus.GetValueOrDefault(target.Position, target));
        }
    }

    /// <summary>
    /// Removes nothing itself: it lifts the freeze on the piece and on what is caged in it.
    /// </summary>
    public void RemovePillowsOnMeteorLanding(ElementData collected) => Unlock(collected);

    public IEnumerator ShootStellarCircleParticles(GameBoardStepData stepData) =>
        Shoot(stepData.StellarCircleData, stepData, (activation, target) =>
        {
            var cell = target.Position;
            // Null makes Shoot pass over this target, without a flight or a frame's wait.
            if (!activation.CreatedStellarFields.TryGetValue(cell, out var field)) return null;
            var particle = Pillows.Get(StellarParticle.Type, StellarParticle.Color)?.Instantiate();
            // Without a prefab the duration is 0 and the field simply appears.
            float duration = particle is null ? 0 : PutOnWay(particle.Transform, activation.Position, cell);
            return (duration, ShootStellarCircleParticle(particle, duration, BoardCoordinateTo3DPosition(cell), field, cell));
        });

    public IEnumerator ShootStellarCircleParticle(SceneObject? particle, float duration, Vector3 target, Element created, Position position)
    {
        if (particle is not null) yield return Fly(particle.Transform, particle.Transform.LocalPosition, target, duration);
        particle?.Destroy();
        // Both flags are true, so the field is placed at once and its Spawn is called.
        OnBonusSpawned(created, position, onInit: true, requested: true);
    }

    private static IEnumerator Fly(Transform transform, Vector3 start, Vector3 target, float duration)
    {
        // A duration of 0 skips the loop and so the division. The exact target is not set at the
        // end; both callers destroy the flyer right after.
        for (float elapsed = 0; elapsed < duration; elapsed += Time.DeltaTime)
        {
            transform.LocalPosition = TweenHelper.MoveTowards(start, target, elapsed / duration, TweenHelper.Ease.Linear);
            yield return null;
        }
    }

    /// <summary>Each bonus in its turn sends something to each of its targets, one a frame.</summary>
    /// <param name="activations">What the bonuses do in this step.</param>
    /// <param name="stepData">The step.</param>
    /// <param name="aim">Makes what flies to a target, and tells for how long.</param>
    private IEnumerator Shoot<T>(
        List<T> activations, GameBoardStepData stepData, Func<T, ElementData, (float Duration, IEnumerator Flight)?> aim)
        where T : BonusActivationData
    {
        foreach (var activation in activations.ToArray())
        {
            if (activation.Targets.Count == 0)
            {
                ViewOf(activation)?.Activate();
                continue;
            }
            yield return Fire(activation, stepData);
            float longest = 0;
            foreach (var target in activation.Targets)
            {
                if (aim(activation, target) is not { } shot) continue;
                // Flights of 0.34 s and 0.85 s give 0.85, so the wait below is about 1.47 s.
                longest = Math.Max(longest, shot.Duration);
                yield return null;
                // The flyer was made a frame earlier and has stood at the bonus since then.
                StartRoutine(shot.Flight);
            }
            yield return Wait.Seconds(longest + AfterLanding);
        }
    }

    /// <summary>The bonus shows up again if it stays, and spends itself.</summary>
    private IEnumerator Fire(BonusActivationData activation, GameBoardStepData stepData)
    {
        // The successor has no creator to wait for, hence None. CreateBonusElements gets the whole
        // list but passes over bonuses that already have a pillow.
        if (activation is { IsRespawning: true, RespaningElement: { } successor })
        {
            stepData.CreatedBonuses.Add(new BonusCreationData(BonusCreationData.None, successor));
            yield return CreateBonusElements(stepData.CreatedBonuses);
        }
        // Looked up by the id of the firing bonus, not its successor; without a view there is
        // nothing to wait for.
        if (ViewOf(activation) is not { } bonus) yield break;
        bonus.Activate();
        while (bonus.IsAlive() && !bonus.IsReadyToRemove()) yield return null;
    }

    private BonusView? ViewOf(BonusActivationData activation) => GetElementView(activation.Id) as BonusView;

    /// <returns>How long the flight takes.</returns>
    private float PutOnWay(Transform transform, Position from, Position to)
    {
        var start = BoardCoordinateTo3DPosition(from);
        // Points back from the target to the bonus, so a flyer heading straight right is turned by
        // 180 degrees.
        var way = start - BoardCoordinateTo3DPosition(to);
        transform.SetParent(RootTransform, keepWorldPlace: false);
        transform.LocalPosition = start;
        transform.LocalRotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        // The length is cut to whole units before multiplying: 2.9 units take 2 × 0.17 = 0.34 s,
        // and less than one unit takes none.
        return (int)way.Length() * SecondsPerUnit;
    }

    private void MoveMeteors(ElementView meteor, Position source)
    {
        var cell = meteor.Transform.LocalPosition;
        // Keeps the depth that the view has in its cell, so the meteor moves only across the
        // board.
        var start = BoardCoordinateTo3DPosition(source) with { Z = cell.Z };
        var move = new MoveData
        {
            MovingObject = meteor.SceneObject,
            ElementView = meteor,
            Type = meteor.BaseElement.Type,
            Color = meteor.BaseElement.Color,
            From = start,
            Current = start,
            To = cell,
            FromScale = new Vector3(MeteorStartScale, MeteorStartScale, 1),
            ToScale = new Vector3(MeteorEndScale, MeteorEndScale, 1),
            TimeNeeded = MeteorSeconds,
            WasGenerated = true,
        };
        meteor.Transform.LocalScale = move.FromScale;
        meteor.Transform.LocalRotation = TweenHelper.CalculateRotation(cell, start);
        // Growth and move both last MeteorSeconds, so full size comes with the landing.
        StartRoutine(TweenHelper.AnimateToScale(meteor.SceneObject, new Vector2(MeteorEndScale), MeteorSeconds));
        meteor.Transform.LocalPosition = start;
        QueueMove(move);
    }

    private void Lock(IEnumerable<ElementData> collected)
    {
        foreach (var element in collected)
        {
            GetElementView(element.Id)?.FreezeCollection();
            // A piece in a cage has a view of its own, so it is frozen besides the cage.
            if (FindCagedPiece(element) is { } inner) inner.FreezeCollection();
        }
    }

    private void Unlock(ElementData collected)
    {
        GetElementView(collected.Id)?.UnFreezeCollection();
        if (FindCagedPiece(collected) is { } inner) inner.UnFreezeCollection();
    }

    /// <summary>
    /// Null unless the element's view is a cage holding a living pillow; asked anew when unlocking,
    /// so it goes by what the cage holds then.
    /// </summary>
    private PillowView? FindCagedPiece(ElementData element) =>
        GetElementView(element.Id) is CageElementView { ElementInCage: PillowView inner } && inner.IsAlive() ? inner : null;
}
