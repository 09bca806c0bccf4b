using System.Numerics;

namespace Noxa;

/// <summary>Lets a veil take every press but those in some regions: these reach what lies below.</summary>
public sealed class CanvasRaycastFilter : Component, IRaycastFilter
{
    private readonly Dictionary<RectTransform, Rect> AllowedRegions = [];

    public IReadOnlyDictionary<RectTransform, Rect> Regions => AllowedRegions;

    /// <summary>Where the rectangle stands now; when it moves, add it again.</summary>
    public void AddAllowedRegion(RectTransform? t)
    {
        if (t.IsAlive()) AllowedRegions[t] = t.Rect.Transform(t.WorldMatrix);
    }

    public void RemoveAllowedRegion(RectTransform t) => AllowedRegions.Remove(t);

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera)
    {
        var place = UiSpace.FromStage((RectTransform)Transform, screenPoint);
        var world = Vector2.Transform(place, Transform.WorldMatrix);
        foreach (var region in AllowedRegions.Values)
            if (region.Contains(world)) return false;
        return true;
    }
}
