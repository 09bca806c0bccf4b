using System.Numerics;

namespace Noxa.Engine;

/// <summary>A component on a canvas that the pointer can meet. What lies below it does not feel the pointer.</summary>
public interface IPointerArea
{
    bool Covers(Vector2 worldPoint);
}
