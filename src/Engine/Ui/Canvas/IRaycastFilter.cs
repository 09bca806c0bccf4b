using System.Numerics;

namespace Noxa.Engine;

/// <summary>Decides for its object and all below it whether they take the pointer at a place; otherwise it passes through.</summary>
public interface IRaycastFilter
{
    /// <param name="screenPoint">In stage units.</param>
    /// <param name="eventCamera">Who sees the canvas; none while no camera runs.</param>
    bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera);
}
