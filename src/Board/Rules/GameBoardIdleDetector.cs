/*
 * Update adds up the time the pointer stays in place and calls back once that reaches IdleTime; a
 * move starts the count again.
 */
using System.Numerics;

namespace Noxa.Switcher;

/// <summary>Calls back when the pointer has rested in one place for a while; again only after it has moved.</summary>
public sealed class GameBoardIdleDetector(float idleTime)
{
    /// <summary>
    /// Compared with a squared distance, so places less than 0.00001 apart count as the same.
    /// </summary>
    private const float SamePlace = 1e-10f;

    private Vector2 lastPosition;
    /// <summary>
    /// No finite position is within SamePlace of infinity, so nothing is ignored before the first
    /// callback.
    /// </summary>
    private Vector2 calledAt = new(float.NegativeInfinity);

    public Action? Callback { get; set; }

    public float IdleTime { get; } = idleTime;

    public bool Active { get; private set; }

    public float TimePassed { get; private set; }

    public void Update(Vector2 position, float deltaTime)
    {
        if (AreSame(position, calledAt)) return;
        bool rests = AreSame(position, lastPosition);
        lastPosition = position;
        if (!rests)
        {
            Reset();
            return;
        }
        Active = true;
        TimePassed += deltaTime;
        if (TimePassed < IdleTime) return;
        Callback?.Invoke();
        Reset();
        calledAt = position;
    }

    public void Activate() => Active = true;

    public void Reset() => (Active, TimePassed) = (false, 0);

    private static bool AreSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SamePlace;
}
