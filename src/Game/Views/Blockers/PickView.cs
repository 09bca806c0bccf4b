/*
 * Alternates the side of the throw through a static flag shared by all picks. The gather offset
 * must be asked for before the removal, where the base class reads StrikesLeft.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Picks strike a rock from its left and its right in turn.</summary>
[ViewOf(ElementType.Pick)]
public sealed class PickView : ThrownToolView
{
    private static readonly Vector2 Stand = new(0.26f, 0.09f);

    [PerRun] private static bool wasLastOnTheLeft;

    private bool standsLeft;

    protected override bool StrikesLeft => !standsLeft;

    public override Vector3 GetCollectorGatherEndOffset()
    {
        // Each call flips the shared side: if it was false, this pick gets x = -0.26 and the next
        // 0.26.
        standsLeft = wasLastOnTheLeft = !wasLastOnTheLeft;
        return new Vector3(standsLeft ? -Stand.X : Stand.X, Stand.Y, 0);
    }

    public override float GetRemovalTime() => AnimationDuration("destroy");

    protected override void OnCollectionFinished() => PlayAnimation("destroy");
}
