/*
 * Draws motions as strips of frames, to be judged without running the game. Run reads the
 * arguments and lays out the sheet, and Find turns each NAME:MOTION into puppets with their
 * motions. For each frame one Draw poses a new figure at a moment of the motion and places its
 * pieces; the other colours and paints a single sprite.
 */
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>A picture of motions as strips: one line each, its frames side by side.</summary>
internal static class Film
{
    private const int Gap = 6, Line = 20;
    private static readonly SKColor Ground = new(0x26, 0x2C, 0x68);
    private static readonly SKColor CellColour = new(0x44, 0x53, 0x9F);

    public static int Run(string[] args)
    {
        if (args.Length < 2)
            throw new ContentFault(Place.Sources, "usage: film OUT.png [frames=N] [size=N] [columns=N] [NAME:MOTION | NAME:*]…");
        int frames = 12, size = 112, columns = 1;
        var wanted = new List<string>();
        foreach (string arg in args[1..])
            if (arg.StartsWith("frames=")) frames = int.Parse(arg[7..]);
            else if (arg.StartsWith("size=")) size = int.Parse(arg[5..]);
            else if (arg.StartsWith("columns=")) columns = int.Parse(arg[8..]);
            else wanted.Add(arg);
        // The puppets are made in parallel, but AsOrdered keeps the strips in the order of the
        // arguments. The list has to be complete here because the height of the sheet depends on
        // its count.
        var strips = wanted.AsParallel().AsOrdered().SelectMany(Find).ToList();

        // With the defaults a strip is 12 * (112 + 6) + 6 = 1422 wide and 112 + 20 + 6 = 138 high.
        int width = frames * (size + Gap) + Gap, height = size + Line + Gap;
        using var surface = SKSurface.Create(new SKImageInfo(width * columns, (strips.Count + columns - 1) / columns * height + Gap));
        surface.Canvas.Clear(Ground);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var cell = new SKPaint { Color = CellColour, IsAntialias = true };
        using var font = new SKFont(FontsStep.LabelFace, 13);
        for (int strip = 0; strip < strips.Count; strip++)
        {
            var (puppet, motion) = strips[strip];
            int left = strip % columns * width + Gap, top = strip / columns * height;
            surface.Canvas.DrawText($"{Path.GetFileName(puppet.Name)} {motion.Name} {motion.Duration:0.##} s",
                left, top + 16, SKTextAlign.Left, font, white);
            // All cells of a strip are laid before any figure, so that a figure reaching out of
            // its cell is not covered by the next one.
            for (int frame = 0; frame < frames; frame++)
                surface.Canvas.DrawRoundRect(left + frame * (size + Gap), top + Line, size, size, size / 8f, size / 8f, cell);
            for (int frame = 0; frame < frames; frame++)
            {
                surface.Canvas.Save();
                surface.Canvas.Translate(left + frame * (size + Gap), top + Line);
                // Dividing by one less than the count puts the first frame at 0 and the last at
                // the very end: 12 frames of a motion of 1.1 s lie 0.1 s apart.
                Draw(surface.Canvas, puppet, motion, motion.Duration * frame / (frames - 1), size);
                surface.Canvas.Restore();
            }
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(args[0]);
        data.SaveTo(file);
        Console.WriteLine($"{strips.Count} motions on {args[0]}");
        return 0;
    }

    private static IEnumerable<(PuppetData Puppet, Motion Motion)> Find(string wanted)
    {
        string[] names = wanted.Split(':', 2);
        foreach (string drawing in ArtFile.Find(names[0]).Select(file => file.Name))
        {
            var puppet = MotionsStep.MakePuppet(drawing);
            // "NAME:a,b" asks for two motions; a name alone or with "*" takes what the puppet
            // lists.
            string[] motions = names is [_, var named] && named != "*" ? named.Split(',') : [.. puppet.MotionNamesOf("")];
            foreach (string motion in motions)
                yield return (puppet,
                    puppet.FindMotion(motion) ?? throw new ContentFault(Place.Sources, $"{drawing} has no motion \"{motion}\""));
        }
    }

    private static void Draw(SKCanvas canvas, PuppetData puppet, Motion motion, float time, int size)
    {
        // Each frame starts from a new figure, so nothing of the frame before remains. The motion
        // is added and settled before the pieces are asked for their places.
        var figure = new PuppetFigure(puppet);
        figure.Add(motion, time);
        figure.Settle();
        var drawing = puppet.Drawing.Data;
        float scale = size / Math.Max(drawing.Width, drawing.Height);
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(scale);
        for (int piece = 0; piece < puppet.PieceCount; piece++)
        {
            // Left before Save, so that each Save keeps its Restore.
            if (!figure.TryPlace(piece, out var place, out var look)) continue;
            // A drawing without separate sprites is painted as a whole; otherwise piece and sprite
            // share their index.
            var sprite = drawing.Sprites.Length == 0 ? drawing.Whole : drawing.Sprites[piece];
            canvas.Save();
            // Puppets count upwards from their middle, in units of a hundred pixels.
            canvas.Concat(new SKMatrix(place.M11, -place.M21, place.M31 * Sprite.PixelsPerUnit,
                -place.M12, place.M22, -place.M32 * Sprite.PixelsPerUnit, 0, 0, 1));
            // Sprites count from the drawing's upper left corner, but pieces turn about its
            // middle. Though called last, this shift acts on the points first, before the piece's
            // matrix.
            canvas.Translate(-drawing.Width / 2, -drawing.Height / 2);
            Draw(canvas, sprite, look);
            canvas.Restore();
        }
    }

    private static void Draw(SKCanvas canvas, SpriteData sprite, Look look)
    {
        var data = sprite.Image();
        using var image = new Bitmap(data.Width, data.Height, data.Unpack()).ToImage();
        float glow = look.Glow.A, alpha = look.Tint.A;
        // Each row gives one channel: the colour times its tint, plus glow times the pixel's own
        // alpha. With a white tint and a glow of 0.5, an opaque red of 0.2 becomes 0.7, while
        // clear pixels gain nothing. The last row only scales alpha.
        using var colours = SKColorFilter.CreateColorMatrix(
        [
            look.Tint.R, 0, 0, glow, 0,
            0, look.Tint.G, 0, glow, 0,
            0, 0, look.Tint.B, glow, 0,
            0, 0, 0, alpha, 0,
        ]);
        using var paint = new SKPaint { ColorFilter = colours };
        canvas.DrawImage(image, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
