using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Cages make what they hold smaller.</summary>
public partial class AnimatedElementView
{
    private const float UnShrinkDuration = 0.25f;

    private Routine? shrinkRoutine;
    private Routine? unShrinkRoutine;

    protected override void OnShrink(Vector2 shrinkScale, float shrinkDuration)
    {
        unShrinkRoutine?.Stop();
        shrinkRoutine?.Stop();
        if (SceneObject.ActiveInHierarchy) shrinkRoutine = StartRoutine(ScaleTo(shrinkScale, shrinkDuration));
        else Transform.LocalScale = new Vector3(shrinkScale, 0);
    }

    protected override void OnUnShrink(float shrinkDuration)
    {
        shrinkRoutine?.Stop();
        if (SceneObject.ActiveInHierarchy) unShrinkRoutine = StartRoutine(ScaleTo(Vector2.One, UnShrinkDuration));
        else Transform.LocalScale = new Vector3(1, 1, 0);
    }

    private IEnumerator ScaleTo(Vector2 target, float duration)
    {
        var start = new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        float elapsed = 0;
        do
        {
            elapsed += ScaledDeltaTime();
            Transform.LocalScale = new Vector3(Vector2.Lerp(start, target, Math.Min(elapsed / duration, 1)), 0);
            yield return null;
        }
        while (elapsed < duration);
    }
}
