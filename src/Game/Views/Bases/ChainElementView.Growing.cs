/*
 * Stretches a link that has just become head or tail from a stub to full length: ShowLink sets
 * turn and full scale before it calls BeginToGrow, then LateUpdate drives Grow.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A link that becomes an end of its chain grows into that from where it holds on, for the eye to follow.</summary>
public partial class ChainElementView
{
    private const float GrowSeconds = 0.3f, Stub = 0.35f;

    private string? shownLink;
    private Vector3 grownScale;
    private float growth = 1;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // With no link remembered, the first one shown appears at full length.
        shownLink = null;
    }

    private void BeginToGrow(string link)
    {
        bool isNewEnd = !isAlone && shownLink is not null && shownLink != link && link is "head" or "tail";
        (shownLink, grownScale, growth) = (link, Body!.Transform.LocalScale, isNewEnd ? 0 : 1);
        ShowGrowth();
    }

    private void Grow()
    {
        if (growth == 1) return;
        growth = Math.Min(1, growth + ScaledDeltaTime() / GrowSeconds);
        ShowGrowth();
    }

    private void ShowGrowth()
    {
        var place = Body!.Transform;
        float length = float.Lerp(Stub, 1, TweenHelper.EaseOutSine(growth));
        // Reckoned from the full scale, or the shortening would add up with every step.
        place.LocalScale = grownScale with { Y = grownScale.Y * length };
        var (sine, cosine) = MathF.SinCos(place.LocalRotation * MathF.PI / 180);
        var joint = new Vector2(-sine * BoardSpace.CellWidth, cosine * BoardSpace.CellHeight) / 2;
        // Keeps the joined edge in place: at length 0.35 the body sits 0.65 of half a cell towards
        // its neighbour, at 1 in the centre.
        place.LocalPosition = new Vector3((shownLink == "head" ? -joint : joint) * (1 - length), 0);
    }
}
