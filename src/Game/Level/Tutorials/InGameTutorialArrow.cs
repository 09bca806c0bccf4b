using System.Numerics;

namespace Noxa;

/// <summary>Stands on a proposed booster and points where it should go.</summary>
public sealed class InGameTutorialArrow : Component
{
    public enum Direction
    {
        Up = 0,
        Down = 1,
        Left = 2,
        Right = 3,
    }

    public void Active(Direction direction, Vector3 worldPosition)
    {
    }

    public void HideAllArrows()
    {
    }

    public void Hide()
    {
    }
}
