using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Each dart stays stuck in it.</summary>
[ViewOf(ElementType.DartBoard)]
public sealed class DartBoardView : EaterView
{
    protected override Manners Manners => new() { Taking = "gather", IsNumbered = true };
}

/// <summary>Its shell cracks with each bone, and it hatches after the last.</summary>
[ViewOf(ElementType.Triceratops)]
public sealed class TriceratopsView : EaterView
{
    protected override Manners Manners => Eating with { Closing = "gather", IsNumbered = true, Finale = "spawn" };
}

/// <summary>What it takes comes down on it from above, and fits itself in on the way.</summary>
public abstract class CatchingEaterView : EaterView, ICustomMovementCollector
{
    protected abstract float CaughtSize { get; }

    public Vector3 GetCustomMovement(Vector3 to, Vector3 from, float procentProgress) => Curve.HighArc.At(from, to, procentProgress);

    public float LeastSeconds(float distance) => Curve.HighArc.LeastSeconds(distance);

    public bool ShouldApplyScaleOnCollectionMovement() => true;

    public Vector3 GetCustomScale(Vector3 to, Vector3 from, float procentProgress) =>
        new(new Vector2(float.Lerp(1, CaughtSize, Math.Min(procentProgress, 1))), 1);
}

[ViewOf(ElementType.PuzzleMonster)]
public sealed class PuzzleMonsterView : CatchingEaterView
{
    protected override Manners Manners => new() { Opening = "active", Taking = "gather", IsNumbered = true };

    protected override float CaughtSize => 0.96f;
}

/// <summary>Lifts its tip for the scarabs.</summary>
[ViewOf(ElementType.Pyramid)]
public sealed class PyramidView : CatchingEaterView
{
    protected override Manners Manners => new() { Opening = "active", Taking = "gather" };

    protected override float CaughtSize => 0.76f;
}
