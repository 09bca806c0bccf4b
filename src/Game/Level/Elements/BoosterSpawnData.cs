/*
 * Carries one booster or bonus to its cell, shown by a figure that stands for it. Initialize hangs
 * the figure under a root and picks its look, SetPosition places it, and Animation starts the
 * flight. The flight begins wherever the figure then is, so it must be placed first, and ToVec
 * must be in the space of that root. IsAnimating stays true until both the figure's own animation
 * and the flight are over.
 */
using System.Collections;
using System.Numerics;
using Noxa.Animation;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>A booster or bonus on its way into the board: from its place in the row to its cell.</summary>
public sealed class BoosterSpawnData(Element generated, Position from, Position to, BoosterSpawner figure) : CustomSpawnElement
{
    private const float Seconds = 1;

    private static readonly Vector3 LandingScale = new(0.8f);

    private bool isAnimating;

    public Element Generated { get; } = generated;

    public Position From { get; } = from;

    public Position To { get; } = to;

    /// <summary>The end of its way, in the board's own space.</summary>
    public Vector3 ToVec { get; init; }

    /// <summary>What the landing destroys.</summary>
    public Element? Destroyed { get; init; }

    public BoosterSpawner SpawnedAnimation { get; } = figure;

    public override void Initialize(Transform root)
    {
        base.Initialize(root);
        SpawnedAnimation.Transform.SetParent(root);
        // The order counts: TrippleWandBooster is tested before the interfaces, and a bonus before
        // a plain booster.
        SpawnedAnimation.Activate(Generated switch
        {
            TrippleWandBooster => BoosterType.TrippleWand,
            IOnBoardBonusBooster bonus => bonus.GetBoosterType(),
            IOnBoardBooster booster => booster.GetBoosterType(),
            _ => BoosterType.None,
        });
    }

    public override void SetPosition(Vector3 position) => SpawnedAnimation.Transform.LocalPosition = position;

    public override bool IsAnimating() => SpawnedAnimation.IsAnimating || isAnimating;

    public override void Animation()
    {
        if (From == To) return;
        // Set before the routine starts, so that IsAnimating is true at once; without a way to go
        // it stays false.
        isAnimating = true;
        SpawnedAnimation.StartRoutine(FlyIn());
    }

    private IEnumerator FlyIn()
    {
        var transform = SpawnedAnimation.Transform;
        var (start, scale) = (transform.LocalPosition, transform.LocalScale);
        for (float elapsed = 0; elapsed < Seconds;)
        {
            // Time is added before it is used, so the last pass has a progress of 1 or just over:
            // 0.99 s and a frame of 0.02 s give 1.01.
            elapsed += Time.DeltaTime;
            float progress = elapsed / Seconds;
            transform.LocalScale = Vector3.Lerp(scale, LandingScale, progress);
            SetPosition(BoosterView.GetMovementPositionBooster(start, ToVec, progress));
            yield return null;
        }
        isAnimating = false;
    }
}
