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
        if (args.Length < 2) throw new ContentFault(Place.Sources, "usage: sheet OUT.png [columns=N] [NAME | FOLDER/*]…, a name may end in #red");
        int columns = 5;
        var names = new List<string>();
        foreach (var arg in args[1..])
            if (arg.StartsWith("columns=")) columns = int.Parse(arg[8..]);
            else names.AddRange(ArtFile.Find(arg.Split('#')[0]).Select(picture => picture.Name + arg[arg.Split('#')[0].Length..]));

        var drawings = new ConcurrentDictionary<string, DrawingData>();
        Parallel.ForEach(names.Select(name => name.Split('#')[0]).Distinct(), name => drawings[name] = ArtFile.Find(name).Single().Bake());
        int rows = (names.Count + columns - 1) / columns, width = 2 * Cell + Small + 4 * Gap, height = Cell + Line + Gap;
        using var surface = SKSurface.Create(new SKImageInfo(columns * width, rows * height + Gap));
        surface.Canvas.Clear(Ground);
        for (int i = 0; i < names.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * width + Gap, i / columns * height);
            var name = names[i].Split('#');
            Draw(surface.Canvas, drawings[name[0]], name.Length > 1 ? name[1] : "");
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(args[0]);
        data.SaveTo(file);
        Console.WriteLine($"{names.Count} drawings on {args[0]}");
        return 0;
    }

    private static void Draw(SKCanvas canvas, DrawingData drawing, string colour)
    {
        using var cell = new SKPaint { Color = CellColour, IsAntialias = true };
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(FontsStep.LabelFace, 14);
        int tint = drawing.FindTint(colour);
        canvas.DrawText($"{Path.GetFileName(drawing.Name)} {drawing.Parts.Length}p {drawing.Sprites.Length}s", 0, 18, SKTextAlign.Left, font, white);
        foreach (var (x, size, sprites) in ((float, int, SpriteData[])[])[
            (0, Cell, [drawing.Whole]), (Cell + Gap, Cell, drawing.Sprites), (2 * (Cell + Gap), Small, [drawing.Whole])])
        {
            canvas.DrawRoundRect(x, Line, size, size, size / 8, size / 8, cell);
            canvas.Save();
            canvas.Translate(x, Line);
            float scale = size / Math.Max(drawing.Width, drawing.Height);
            canvas.Translate((size - drawing.Width * scale) / 2, (size - drawing.Height * scale) / 2);
            canvas.Scale(scale);
            foreach (var sprite in sprites.Where(sprite => IsShown(drawing, sprite.Part))) Draw(canvas, sprite, tint);
            canvas.Restore();
        }
    }

    private static bool IsShown(DrawingData drawing, int part)
    {
        for (; part >= 0; part = drawing.Parts[part].IsInner ? drawing.Parts[part].Parent : -1)
            if (drawing.Parts[part].Hidden) return false;
        return true;
    }

    private static void Draw(SKCanvas canvas, SpriteData sprite, int tint)
    {
        var data = sprite.Image(tint);
        using var image = new Bitmap(data.Width, data.Height, data.Unpack()).ToImage();
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        canvas.DrawImage(image, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height), smooth);
    }
}
