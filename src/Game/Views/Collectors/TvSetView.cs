using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Shows on its screen what it wants.</summary>
[ViewOf(ElementType.TvSet)]
public class TvSetView : CollectorView, IDynamicCollector
{
    protected override Manners Manners => new() { Taking = "active" };

    /// <summary>Null in a tip.</summary>
    protected SceneObject? Picture { get; private set; }

    public virtual void SetInsideElement(SceneObject element)
    {
        var holder = Body!.FindPart("holder")!;
        element.Transform.LocalPosition = default;
        if (element.GetComponentInChildren<Puppet>() is { } shown) Fit(element.Transform, shown, 2 * holder.Radius);
        Picture = element;
        var frame = new SceneObject("Picture");
        holder.Show(frame);
        element.Transform.SetParent(frame.Transform, keepWorldPlace: false);
        // Only now is there something in it to be sorted among the set's own parts.
        holder.Show(frame);
    }

    /// <summary>Small things that pieces wear fill the screen, and so do monsters of four cells.</summary>
    private static void Fit(Transform picture, Puppet shown, float room)
    {
        shown.FindPart("hands")?.IsVisible = false;
        var area = shown.Area.Transform(shown.Transform.WorldMatrix * picture.InverseMatrix);
        float scale = room / Math.Max(area.Width, area.Height);
        (picture.LocalScale, picture.LocalPosition) = (new Vector3(scale, scale, 1), new Vector3(-area.Center * scale, 0));
    }
}
