using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A picture of another element, at the place that a drawing marks as its "holder".</summary>
public sealed class HeldPicture(Puppet body)
{
    private Puppet? picture;

    /// <summary>A piece under a drawing that is worn; both take the size that such a piece has.</summary>
    public static HeldPicture OfPiece(Puppet body, ElementColor color)
    {
        var piece = new HeldPicture(body);
        piece.Show(new ElementKey(ElementType.Pillow, color));
        ElementLook.FitToPiece(body, color);
        return piece;
    }

    public void SetVisible(bool isVisible) => picture?.SceneObject.Active = isVisible;

    public void Show(ElementKey key)
    {
        if (ElementLook.DrawingOf(key) is not { } drawing || body.FindPart("holder") is not { } holder) return;
        if (picture is null)
        {
            picture = new SceneObject("Picture").Add<Puppet>();
            holder.Show(new SceneObject("Held").Containing(picture.SceneObject));
        }
        (picture.Drawing, picture.Colour) = (drawing, ElementLook.NameOf(key.Color));
        string covered = body.Data!.Drawing.Data.Hides;
        foreach (string hidden in (ReadOnlySpan<string>)["hands", covered])
            if (picture.FindPart(hidden) is { } part) part.IsVisible = false;
        // A piece keeps its place under what it wears; anything else fills the room.
        var (middle, size) = key.Type == ElementType.Pillow
            ? (default, picture.Data!.CanvasSize)
            : (picture.Area.Center, picture.Area.Size);
        float scale = 2 * holder.Radius / Math.Max(size.X, size.Y);
        (picture.Transform.LocalScale, picture.Transform.LocalPosition) = (new Vector3(scale, scale, 1), new Vector3(-middle * scale, 0));
        picture.IsLively = covered == "";
    }
}
