using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Stretches its head into the next cell and draws its house after it.</summary>
[ViewOf(ElementType.Snail)]
public sealed class SnailView : WalkerView
{
    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) =>
        base.GetMovementPosition(startPos, endPos, Ease.Smooth.At(progress));
}
