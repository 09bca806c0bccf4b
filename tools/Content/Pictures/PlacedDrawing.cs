using System.Xml.Linq;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>
/// A finished drawing shown on another one: <c>&lt;use href="map/tree-pine" x="10" y="20" width="90" turn="-8"/&gt;</c>. A negative
/// width mirrors it; it turns around its middle. It lies under the run of that number.
/// </summary>
internal sealed record PlacedDrawing(string Name, float X, float Y, float Width, float Turn, int Run)
{
    public static PlacedDrawing? Read(XElement use, int run) =>
        (use.Numbers("x"), use.Numbers("y"), use.Numbers("width")) is ([var x], [var y], [var width])
            ? new PlacedDrawing(use.Attribute("href")!.Value, x, y, width, use.Numbers("turn")?[0] ?? 0, run)
            : null;

    public void Draw(SKCanvas canvas, Kit kit, float pixelsPerUnit)
    {
        var file = ArtFile.Find(Name).First();
        var source = new DrawingSource(file.File);
        float scale = Math.Abs(Width) / source.ViewBox.Width;
        var sprite = new DrawingBaker(source, kit, Name, scale * pixelsPerUnit, asPuppet: false).Bake().Whole;
        var image = sprite.Image();
        using var pixels = new Bitmap(image.Width, image.Height, image.Unpack()).ToImage();
        canvas.Save();
        canvas.Scale(pixelsPerUnit);
        canvas.Translate(X, Y);
        canvas.RotateDegrees(Turn, Math.Abs(Width) / 2, source.ViewBox.Height * scale / 2);
        if (Width < 0)
        {
            canvas.Translate(-Width, 0);
            canvas.Scale(-1, 1);
        }
        canvas.Scale(scale);
        canvas.DrawImage(pixels, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height), new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }
}
