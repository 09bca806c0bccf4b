using Noxa.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Noxa.Content;

/// <summary>
/// How a drawing lies on its canvas, and the finishing pass that gives all drawings one look: optical size, contour, drop shadow.
/// Everything is drawn at twice the size and then halved.
/// </summary>
internal sealed class Frame
{
    private const int Oversampling = 2;
    private const int LeastAlpha = 2;
    private const int LeastSolid = 170;
    private static readonly SKColor DarkContour = new(0x1B, 0x10, 0x45, 0xD0);
    private static readonly SKColor LightContour = new(0xD9, 0xD0, 0xFF, 0xE8);
    private static readonly SKColor Shadow = new(0x12, 0x08, 0x3A, 0x90);

    private readonly float width;
    private readonly float height;
    private readonly float pixelsPerUnit;
    private readonly SKColor contour = DarkContour;
    private readonly float fit = 1;
    private readonly float shiftX;
    private readonly float shiftY;

    public Frame(DrawingSource source, Kit kit, float pixelsPerUnit)
    {
        (_, _, width, height) = source.ViewBox;
        this.pixelsPerUnit = pixelsPerUnit;
        IsFinished = source.Option("finish") != "none";
        if (!IsFinished) return;

        // Shadows and swung-out parts may leave the canvas.
        Margin = (int)MathF.Ceiling(.25f * Shorter * pixelsPerUnit);
        var rest = Render(source.Markup(kit, Kit.Colours[0]));
        if (IsDark(rest)) contour = LightContour;
        var box = rest.Bounds(alpha: 24);
        float scale = pixelsPerUnit * Oversampling;
        (float middleX, float middleY) = (width / 2, height / 2);
        if (source.Option("fit") == "none" || box.IsEmpty) fit = .94f;
        else
        {
            fit = .90f * Math.Min(width * scale / box.Width, height * scale / box.Height);
            middleX = box.MidX / scale - Margin / pixelsPerUnit;
            middleY = box.MidY / scale - Margin / pixelsPerUnit;
        }
        shiftX = width / 2 - middleX * fit;
        shiftY = height / 2 - middleY * fit - .012f * Shorter;
    }

    /// <summary>Whether drawings in this frame get the finishing pass; panels and backdrops are baked as they are.</summary>
    public bool IsFinished { get; }

    /// <summary>Pixels around the canvas in all bitmaps of <see cref="Shrink"/>.</summary>
    public int Margin { get; }

    private float Shorter => Math.Min(width, height);

    /// <summary>Where a point of the drawing lies on the canvas, in units.</summary>
    public (float X, float Y) Place(float x, float y) => (x * fit + shiftX, y * fit + shiftY);

    /// <summary>A trimmed sprite of bitmaps that are alike but for their colour.</summary>
    public SpriteData MakeSprite(Bitmap[] shrunk, int part = -1, bool isContour = false)
    {
        var box = shrunk.Select(bitmap => bitmap.Bounds(LeastAlpha)).Aggregate(SKRectI.Union);
        // A free border keeps the edges smooth when the sprite turns.
        box.Inflate(1, 1);
        if (!box.IntersectsWith(SKRectI.Create(shrunk[0].Width, shrunk[0].Height))) box = SKRectI.Create(1, 1);
        box.Intersect(SKRectI.Create(shrunk[0].Width, shrunk[0].Height));
        return new SpriteData
        {
            Part = part,
            IsContour = isContour,
            X = (box.Left - Margin) / pixelsPerUnit,
            Y = (box.Top - Margin) / pixelsPerUnit,
            Width = box.Width / pixelsPerUnit,
            Height = box.Height / pixelsPerUnit,
            Images = [.. shrunk.Select(bitmap => ImageData.Pack(box.Width, box.Height, 4, bitmap.Crop(box).Pixels))],
        };
    }

    public float Length(float units) => units * fit;

    /// <summary>At twice the size, with the margin.</summary>
    public Bitmap Render(string markup)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(markup) ?? throw new InvalidDataException("unreadable SVG");
        using var surface = MakeSurface();
        surface.Canvas.Translate(Margin * Oversampling, Margin * Oversampling);
        surface.Canvas.Scale(pixelsPerUnit * Oversampling);
        surface.Canvas.Translate(shiftX, shiftY);
        surface.Canvas.Scale(fit);
        surface.Canvas.DrawPicture(picture);
        return Bitmap.From(surface);
    }

    /// <summary>Contour and shadow of something rendered, without the thing itself.</summary>
    public Bitmap Outline(Bitmap drawn)
    {
        float unit = Shorter * pixelsPerUnit * Oversampling;
        var area = drawn.Bounds(LeastSolid);
        area.Inflate((int)(.12f * unit), (int)(.12f * unit));
        area.Intersect(SKRectI.Create(drawn.Width, drawn.Height));
        var result = drawn with { Pixels = new byte[drawn.Pixels.Length] };
        if (area.IsEmpty) return result;

        // Light beams, glass and glows throw neither contour nor shadow.
        var solid = Mask.From(drawn.Crop(area), alpha => Math.Clamp((alpha - LeastSolid) * 4, 0, 255));
        var shadow = solid.Blur(.022f * unit);
        var line = solid.Grow((int)MathF.Round(.010f * unit)).Blur(.004f * unit);
        int right = (int)MathF.Round(-.012f * unit), down = (int)MathF.Round(.035f * unit);
        for (int y = 0; y < area.Height; y++)
        {
            var row = result.Pixels.AsSpan(((area.Top + y) * drawn.Width + area.Left) * 4, area.Width * 4);
            for (int x = 0; x < area.Width; x++)
            {
                float above = line[x, y] * contour.Alpha / (255 * 255);
                float below = shadow[x - right, y - down] * Shadow.Alpha / (255 * 255) * (1 - above);
                if (above + below == 0) continue;
                row[4 * x] = (byte)(above * contour.Red + below * Shadow.Red + .5f);
                row[4 * x + 1] = (byte)(above * contour.Green + below * Shadow.Green + .5f);
                row[4 * x + 2] = (byte)(above * contour.Blue + below * Shadow.Blue + .5f);
                row[4 * x + 3] = (byte)((above + below) * 255 + .5f);
            }
        }
        return result;
    }

    /// <summary>Halves a rendered bitmap to its final size, the margin included.</summary>
    public static Bitmap Shrink(Bitmap drawn)
    {
        int width = drawn.Width / Oversampling, height = drawn.Height / Oversampling, stride = drawn.Width * 4;
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            var upper = drawn.Pixels.AsSpan(2 * y * stride, stride);
            var lower = drawn.Pixels.AsSpan((2 * y + 1) * stride, stride);
            var row = pixels.AsSpan(y * width * 4, width * 4);
            for (int i = 0; i < row.Length; i++)
            {
                int from = 2 * i - (i & 3);
                row[i] = (byte)((upper[from] + upper[from + 4] + lower[from] + lower[from + 4] + 2) / 4);
            }
        }
        return new Bitmap(width, height, pixels);
    }

    private SKSurface MakeSurface()
    {
        int across = ((int)MathF.Round(width * pixelsPerUnit) + 2 * Margin) * Oversampling;
        int down = ((int)MathF.Round(height * pixelsPerUnit) + 2 * Margin) * Oversampling;
        return SKSurface.Create(new SKImageInfo(across, down, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    /// <summary>A dark thing gets a light contour, so that it never sinks into the dark board.</summary>
    private static bool IsDark(Bitmap drawn)
    {
        double sum = 0, count = 0;
        for (int i = 0; i < drawn.Pixels.Length; i += 4)
        {
            if (drawn.Pixels[i + 3] <= 200) continue;
            sum += .3 * drawn.Pixels[i] + .59 * drawn.Pixels[i + 1] + .11 * drawn.Pixels[i + 2];
            count++;
        }
        return count > 0 && sum / count < 88;
    }
}
