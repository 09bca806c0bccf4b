using System.Xml.Linq;
using Noxa.Engine;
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

    /// <summary>Fine enough for this width and any smaller one.</summary>
    public DrawingData Bake(Kit kit, float pixelsPerUnit)
    {
        var source = new DrawingSource(ArtFile.Find(Name).First().File);
        return new DrawingBaker(source, kit, Name, Math.Abs(Width) / source.ViewBox.Width * pixelsPerUnit, asPuppet: false).Bake();
    }

    public void Draw(SKCanvas canvas, DrawingData drawing, float pixelsPerUnit)
    {
        float scale = Math.Abs(Width) / drawing.Width;
        var sprite = drawing.Whole;
        var image = sprite.Image();
        using var pixels = new Bitmap(image.Width, image.Height, image.Unpack()).ToImage();
        canvas.Save();
        canvas.Scale(pixelsPerUnit);
        canvas.Translate(X, Y);
        canvas.RotateDegrees(Turn, Math.Abs(Width) / 2, drawing.Height * scale / 2);
        if (Width < 0)
        {
            canvas.Translate(-Width, 0);
            canvas.Scale(-1, 1);
        }
        canvas.Scale(scale);
        canvas.DrawImage(pixels, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height),
            new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }
}
