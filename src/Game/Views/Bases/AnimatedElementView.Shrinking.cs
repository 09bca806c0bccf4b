/*
 * Brings the view to a smaller scale or back to full size, at the common view speed. Both hooks go
 * through Resize, which keeps at most one ScaleTo routine running, since two would write the same
 * scale in turn. Once HasSetOff is true, no resize begins and a running one stops where it is.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Cages make what they hold smaller.</summary>
public partial class AnimatedElementView
{
    private Routine? resizing;

    protected override void OnShrink(Vector2 shrinkScale, float shrinkDuration) => Resize(shrinkScale, shrinkDuration);

    protected override void OnUnShrink(float shrinkDuration) => Resize(Vector2.One, shrinkDuration);

    private void Resize(Vector2 scale, float duration)
    {
        resizing?.Stop();
        if (HasSetOff) return;
        // An inactive object gets its final scale at once instead of a routine.
        if (SceneObject.ActiveInHierarchy) resizing = StartRoutine(ScaleTo(scale, duration));
        else Transform.LocalScale = new Vector3(scale, 0);
    }

    private IEnumerator ScaleTo(Vector2 target, float duration)
    {
        // Starting from the present scale lets a resize that cuts another short go on without a
        // jump.
        var start = new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        float elapsed = 0;
        do
        {
            elapsed += ScaledDeltaTime();
            Transform.LocalScale = new Vector3(Vector2.Lerp(start, target, Math.Min(elapsed / duration, 1)), 0);
            yield return null;
        }
        while (elapsed < duration && !HasSetOff);
    }
}
