using System.Numerics;

namespace Noxa.Design;

/// <summary>
/// Tells a pointer that asks from one that merely lies there: it has come to the thing and rests on it. Nobody asked when a popup opens
/// under the hand, or when the hand only crosses something on its way.
/// </summary>
internal sealed class PointerRest
{
    private const float Approach = 10, Tremble = 3;
    private const double RestTime = 0.35;

    private PointerEventData? pointer;
    private Vector2 origin, place;
    private double since;

    public void OnEnter(PointerEventData entering)
    {
        pointer = entering;
        (origin, place, since) = (entering.Position - entering.Delta, entering.Position, Time.UnscaledNow);
    }

    public void OnLeave() => pointer = null;

    /// <summary>To be asked each frame.</summary>
    /// <returns>True once for each visit.</returns>
    public bool Asks()
    {
        if (pointer is null) return false;
        if (Vector2.Distance(pointer.Position, place) > Tremble) (place, since) = (pointer.Position, Time.UnscaledNow);
        if (Vector2.Distance(place, origin) < Approach || Time.UnscaledNow - since < RestTime) return false;
        pointer = null;
        return true;
    }
}
