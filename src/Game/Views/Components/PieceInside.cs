using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>The plain piece under a drawing that covers one and has a face of its own.</summary>
internal static class PieceInside
{
    public static Puppet PutOn(Puppet body, ElementColor color)
    {
        var holder = body.FindPart("holder")!;
        var piece = new SceneObject("Piece").Add<Puppet>();
        holder.Show(new SceneObject("Held").Containing(piece.SceneObject));
        (piece.Drawing, piece.IsLively) = (ElementLook.DrawingOf(new ElementKey(ElementType.Pillow, color))!, false);
        if (piece.FindPart(body.Data!.Drawing.Data.Hides) is { } face) face.IsVisible = false;
        piece.Transform.LocalScale = new Vector3(new Vector2(2 * holder.Radius / piece.Data!.CanvasSize.X), 1);
        ElementLook.FitToPiece(body, color);
        return piece;
    }
}
