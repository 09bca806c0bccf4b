using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A match beside it makes it squeal and trot on by a cell.</summary>
[ViewOf(ElementType.Pig)]
public sealed class PigView : WalkerView
{
    public override float? GetSpawnTime() => null;

    public override Vector3 GetMovementPositionForSpawn(Vector3 startPos, Vector3 endPos, float progress) =>
        Curves.Through(startPos, new Vector2((int)(startPos.X / 2), Math.Max(2, (int)(startPos.Y / 2))), endPos, progress);

    protected override void ShowStart()
    {
        ShakeOnce();
        base.ShowStart();
    }
}
