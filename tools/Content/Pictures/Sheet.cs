/*
 * Draws a contact sheet of baked drawings and saves it as a PNG. Run turns the arguments into
 * entries, bakes their files in parallel and walks a grid from left to right. For each entry, one
 * Draw paints the label and three cells, and the other paints the single sprites. Baked drawings
 * are kept by name, so entries that differ only in colour or swapped parts share one.
 */
using System.Collections.Concurrent;
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>A picture of drawings side by side: whole at two sizes, and reassembled from their parts.</summary>
internal static class Sheet
{
    private const int Cell = 136, Small = 68, Gap = 10, Line = 26;
    private static readonly SKColor Ground = new(0x26, 0x2C, 0x68);
    private static readonly SKColor CellColour = new(0x44, 0x53, 0x9F);

    public static int Run(string[] args)
    {
        if (args.Length < 2)
            throw new ContentFault(Place.Sources,
                "usage: sheet OUT.png [columns=N] [NAME | FOLDER/*]…; NAME#red in red, NAME:lid,flame with these parts shown or hidden");
        int columns = 5;
        var entries = new List<Entry>();
        // columns= may stand anywhere after the output path, since nothing is laid out until all
        // arguments are read; the last one counts.
        foreach (var arg in args[1..])
            if (arg.StartsWith("columns=")) columns = int.Parse(arg[8..]);
            else entries.AddRange(Entry.Read(arg));

        var drawings = new ConcurrentDictionary<string, DrawingData>();
        Parallel.ForEach(entries.Select(entry => entry.File).Distinct(), file => drawings[file.Name] = file.Bake());
        // Rows are rounded up: 7 entries in 5 columns give 11 / 5 = 2. One entry takes 380 by 172
        // pixels.
        int rows = (entries.Count + columns - 1) / columns, width = 2 * Cell + Small + 4 * Gap, height = Cell + Line + Gap;
        using var surface = SKSurface.Create(new SKImageInfo(columns * width, rows * height + Gap));
        surface.Canvas.Clear(Ground);
        for (int i = 0; i < entries.Count; i++)
        {
            surface.Canvas.Save();
            // Entry 7 in 5 columns lands in column 2 of row 1, at x = 2 × 380 + 10 = 770 and y =
            // 172.
            surface.Canvas.Translate(i % columns * width + Gap, i / columns * height);
            Draw(surface.Canvas, drawings[entries[i].File.Name], entries[i]);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(args[0]);
        data.SaveTo(file);
        Console.WriteLine($"{entries.Count} drawings on {args[0]}");
        return 0;
    }

    private static void Draw(SKCanvas canvas, DrawingData drawing, Entry entry)
    {
        using var cell = new SKPaint { Color = CellColour, IsAntialias = true };
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(FontsStep.LabelFace, 14);
        int tint = drawing.FindTint(entry.Colour);
        canvas.DrawText($"{Path.GetFileName(drawing.Name)} {drawing.Parts.Length}p {drawing.Sprites.Length}s",
            0, 18, SKTextAlign.Left, font, white);
        // The cells begin at x = 0, 146 and 292. The middle one is put together from the sprites,
        // so a fault in cutting shows up beside the whole picture.
        foreach (var (x, size, sprites) in ((float, int, SpriteData[])[])[
            (0, Cell, [drawing.Whole]), (Cell + Gap, Cell, drawing.Sprites), (2 * (Cell + Gap), Small, [drawing.Whole])])
        {
            canvas.DrawRoundRect(x, Line, size, size, size / 8, size / 8, cell);
            canvas.Save();
            canvas.Translate(x, Line);
            // The longer side fills the cell and the shorter one is centred: 100 by 50 in a cell
            // of 136 is scaled by 1.36 and moved down by 34.
            float scale = size / Math.Max(drawing.Width, drawing.Height);
            canvas.Translate((size - drawing.Width * scale) / 2, (size - drawing.Height * scale) / 2);
            canvas.Scale(scale);
            foreach (var sprite in sprites.Where(sprite => IsShown(drawing, sprite.Part, entry.Swapped))) Draw(canvas, sprite, tint);
            canvas.Restore();
        }
    }

    private static bool IsShown(DrawingData drawing, int part, string[] swapped)
    {
        // A hidden part shows only when it is named, and a visible one only when it isn't. The
        // climb goes on only from inner parts to what encloses them, so a part that merely moves
        // with another doesn't vanish with it. Sprites without a part (−1) show.
        for (; part >= 0; part = drawing.Parts[part].IsInner ? drawing.Parts[part].Parent : -1)
            if (drawing.Parts[part].Hidden != swapped.Contains(drawing.Parts[part].Id)) return false;
        return true;
    }

    private static void Draw(SKCanvas canvas, SpriteData sprite, int tint)
    {
        var data = sprite.Image(tint);
        using var image = new Bitmap(data.Width, data.Height, data.Unpack()).ToImage();
        // Mipmaps keep sprites smooth when they are drawn much smaller than they were baked.
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        canvas.DrawImage(image, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height), smooth);
    }

    /// <summary>A drawing in a tint colour, with some parts shown that are hidden at rest, or the other way round.</summary>
    private sealed record Entry(ArtFile File, string Colour, string[] Swapped)
    {
        public static IEnumerable<Entry> Read(string text)
        {
            // The colour comes before the colon: cat#red:lid,flame gives the name cat, the colour
            // red and the swapped parts lid and flame. A pattern that finds several files gives
            // each of them the same colour and parts.
            var parts = text.Split(':');
            var name = parts[0].Split('#');
            return ArtFile.Find(name[0])
                .Select(file => new Entry(file, name.Length > 1 ? name[1] : "", parts.Length > 1 ? parts[1].Split(',') : []));
        }
    }
}
