using System.Collections;
using System.Numerics;

namespace Noxa;

/// <summary>Somebody or something that stands at a level's pin and goes on when the player does.</summary>
public abstract class MapProgressMover : Component
{
    private const float GlideSeconds = 1;

    /// <summary>After a second, a frame covers a tenth of the rest.</summary>
    private const float Haste = 0.1f;

    /// <summary>Where it stands.</summary>
    public Level Level;

    protected Routine? AsyncMove { get; set; }

    /// <summary>It is on its way.</summary>
    public bool PendingAnimation => AsyncMove is { IsDone: false };

    /// <summary>Takes the level at which it should stand now.</summary>
    public abstract void UpdateLevel();

    /// <summary>Its place for a level, in its parent's space.</summary>
    public abstract Vector3 GetTargetPosition(Level level);

    /// <summary>Stands at once where it belongs.</summary>
    public void UpdatePosition() => Transform.LocalPosition = GetTargetPosition(Level);

    /// <summary>Goes where it belongs.</summary>
    public virtual void RunAnimProgress() => MoveToSpot(GetTargetPosition(Level));

    public void MoveToSpot(Vector3 position) => Move(MoveToNewSpot(Transform, position));

    /// <summary>In place of the way that it was on.</summary>
    protected void Move(IEnumerator way)
    {
        AsyncMove?.Stop();
        AsyncMove = StartRoutine(way);
    }

    private static IEnumerator MoveToNewSpot(Transform transform, Vector3 position)
    {
        for (float passed = 0; passed < GlideSeconds; passed += Time.DeltaTime)
        {
            transform.LocalPosition = Vector3.Lerp(transform.LocalPosition, position, passed * Haste);
            yield return null;
        }
        transform.LocalPosition = position;
    }
}
