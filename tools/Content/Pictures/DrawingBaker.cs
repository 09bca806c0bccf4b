using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Turns one SVG file into a <see cref="DrawingData"/>.</summary>
internal sealed class DrawingBaker(DrawingSource source, Kit kit, string name, float pixelsPerUnit, bool asPuppet)
{
    public DrawingData Bake()
    {
        var frame = new Frame(source, kit, pixelsPerUnit);
        var tints = !source.IsTinted ? Kit.Colours[..1] : source.Option("colours")?.Split(' ') ?? Kit.Colours;
        var puppet = asPuppet && source.Parts.Count > 0 ? new Puppet(source, kit, frame, pixelsPerUnit, tints) : null;
        var rest = puppet?.Rest ?? [.. tints.Select(tint => frame.Render(source.Markup(kit, tint)))];
        var slice = source.Numbers("slice") ?? [0, 0, 0, 0];
        if (slice.Length != 4) throw new ContentFault(source.Path, "needs a data-slice of four numbers: left, top, right, bottom");
        return new DrawingData
        {
            Name = name,
            Width = source.ViewBox.Width,
            Height = source.ViewBox.Height,
            PixelsPerUnit = pixelsPerUnit,
            Tints = source.IsTinted ? tints : [],
            Slice = (slice[0], slice[1], slice[2], slice[3]),
            Facing = source.Option("facing") == "up" ? DrawingFacing.Up : DrawingFacing.Right,
            Hides = source.Option("hides") ?? "",
            StaysPut = source.Option("fit") == "none",
            Whole = frame.MakeSprite([.. rest.Select(fill => Place(frame, Finish(frame, fill)))]),
            Parts = puppet?.Parts ?? [.. source.Parts.Where(part => part.IsMark).Select(part => MakeMark(frame, part))],
            Sprites = puppet?.Sprites ?? [],
        };
    }

    /// <summary>A circle that says where something goes on a still picture, such as a pin on the map.</summary>
    private PartData MakeMark(Frame frame, DrawnPart part)
    {
        float Number(string attribute) => source.Number(part.Element, attribute);
        var (x, y) = frame.Place(Number("cx") - source.ViewBox.X, Number("cy") - source.ViewBox.Y);
        return new PartData { Id = part.Id, PivotX = x, PivotY = y, Radius = frame.Length(Number("r")) };
    }

    private Bitmap Place(Frame frame, Bitmap picture)
    {
        if (source.Placed.Count == 0) return picture;
        using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var image = picture.ToImage()) surface.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        surface.Canvas.Translate(frame.Margin, frame.Margin);
        surface.Canvas.Scale(pixelsPerUnit);
        foreach (var placed in source.Placed) placed.Draw(surface.Canvas, kit, pixelsPerUnit);
        return Bitmap.From(surface);
    }

    private static Bitmap Finish(Frame frame, Bitmap fill) =>
        Frame.Shrink(frame.IsFinished ? Bitmap.Join([frame.Outline(fill), fill]) : fill);
}
