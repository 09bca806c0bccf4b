using System.Numerics;

namespace Noxa.Engine;

/// <summary>Shows the puppet of its object on a canvas.</summary>
public sealed class PuppetGraphic : Graphic
{
    private Puppet? puppet;

    /// <summary>As large as the rectangle lets it be. Otherwise it keeps its own size and is sized by its object's scale.</summary>
    public bool FitsRectangle = true;

    /// <summary>The puppet, which is made when the object has none.</summary>
    public Puppet Puppet => puppet ??= GetComponent<Puppet>() ?? SceneObject.Add<Puppet>();

    /// <summary>The area that the drawing covers at rest, in its own units.</summary>
    public Rect MeshBounds => Puppet.Area;

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (Puppet.Data is not { } shown) return;
        var place = RectTransform.WorldMatrix;
        if (FitsRectangle)
        {
            var area = RectTransform.Rect;
            var size = shown.CanvasSize;
            place = Matrix3x2.CreateScale(Math.Min(area.Width / size.X, area.Height / size.Y))
                * Matrix3x2.CreateTranslation(area.Center) * place;
        }
        Puppet.Draw(list, in place, in look);
    }
}
