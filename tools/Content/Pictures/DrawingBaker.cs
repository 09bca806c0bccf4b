/*
 * Bakes one picture per tint and packs them into a DrawingData together with size, options and
 * parts. A drawing that places others goes through Compose, which layers them with its own runs.
 * Otherwise the pictures are rendered whole or taken from the puppet at rest, and pass through
 * Finish. One Frame serves the whole bake, so pictures and marks share the same scale and shift.
 */
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Turns one SVG file into a <see cref="DrawingData"/>.</summary>
internal sealed class DrawingBaker(DrawingSource source, Kit kit, string name, float pixelsPerUnit, bool asPuppet)
{
    public DrawingData Bake()
    {
        var frame = new Frame(source, kit, pixelsPerUnit);
        // Without tinted paint, further colours would only repeat the same picture, so the first
        // one does. A tinted drawing may narrow the kit's colours with its own list, parted by
        // single spaces.
        var tints = !source.IsTinted ? Kit.Colours[..1] : source.Option("colours")?.Split(' ') ?? Kit.Colours;
        var puppet = asPuppet && source.Parts.Count > 0 ? new Puppet(source, kit, frame, pixelsPerUnit, tints) : null;
        Bitmap[] pictures = source.Placed.Count > 0
            ? [.. tints.Select(tint => Compose(frame, tint))]
            : [.. (puppet?.Rest ?? tints.Select(tint => frame.Render(source.Markup(kit, tint)))).Select(fill => Finish(frame, fill))];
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
            Facing = source.Option("facing") switch
            {
                "up" => DrawingFacing.Up,
                "right" => DrawingFacing.RightFromAbove,
                _ => DrawingFacing.Right
            },
            Hides = source.Option("hides") ?? "",
            StaysPut = source.Option("fit") == "none",
            Whole = frame.MakeSprite(pictures),
            Parts = puppet?.Parts ?? [.. source.Parts.Where(part => part.IsMark).Select(part => MakeMark(frame, part))],
            Sprites = puppet?.Sprites ?? [],
        };
    }

    /// <summary>A circle that says where something goes on a still picture, such as a pin on the map.</summary>
    private PartData MakeMark(Frame frame, DrawnPart part)
    {
        float Number(string attribute) => source.Number(part.Element, attribute);
        // Place counts from the corner of the viewBox: with a viewBox that starts at 10, a cx of
        // 30 goes in as 20.
        var (x, y) = frame.Place(Number("cx") - source.ViewBox.X, Number("cy") - source.ViewBox.Y);
        return new PartData { Id = part.Id, PivotX = x, PivotY = y, Radius = frame.Length(Number("r")) };
    }

    /// <summary>A scene made of other drawings and, between them, forms of its own.</summary>
    private Bitmap Compose(Frame frame, string tint)
    {
        // Marks become null instead of being left out, because the Run of a placed drawing is an
        // index into the full list.
        var runs = source.Runs
            .Select((run, index) => run.IsMark
                ? null
                : Frame.Shrink(frame.Render(source.Markup(kit, tint, other => other == source.Runs[index]))))
            .ToArray();
        // The first run that was rendered sets the size of the scene, so a scene needs at least
        // one run that isn't a mark.
        var first = runs.First(run => run is not null)!;
        // A wood is one tree many times.
        var drawings = source.Placed.GroupBy(placed => placed.Name)
            .ToDictionary(alike => alike.Key, alike => alike.MaxBy(placed => Math.Abs(placed.Width))!.Bake(kit, pixelsPerUnit));
        using var surface = SKSurface.Create(new SKImageInfo(first.Width, first.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Goes one step past the last run: with two runs, drawings placed after both have Run 2
        // and are drawn on top. Within a step they come before the run, and so lie beneath it.
        for (int i = 0; i <= runs.Length; i++)
        {
            foreach (var placed in source.Placed.Where(placed => placed.Run == i))
                placed.Draw(surface.Canvas, drawings[placed.Name], pixelsPerUnit);
            if (i == runs.Length || runs[i] is null) continue;
            using var image = runs[i]!.ToImage();
            surface.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        }
        return Bitmap.From(surface);
    }

    /// <summary>
    /// The contour comes first in the list so that it lies under the fill, and both are joined at
    /// double size before being halved.
    /// </summary>
    private static Bitmap Finish(Frame frame, Bitmap fill) =>
        Frame.Shrink(frame.IsFinished ? Bitmap.Join([frame.Outline(fill), fill]) : fill);
}
