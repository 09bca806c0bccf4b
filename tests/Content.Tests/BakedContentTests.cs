/*
 * Checks baked content against its sources of truth: each puppet against its whole picture, the
 * font against the texts, and each episode's pins against its gate. The puppet check draws every
 * picture twice through Compose, once from the sprites that IsShown lets through and once from the
 * single whole image, and Difference turns the two canvases into one number. The tests read from
 * ContentFolder.Root, so the content has to be baked before they run.
 */
using System.Collections.Concurrent;
using Noxa.Engine;

namespace Noxa.Content.Tests;

/// <summary>Looks at what the build has baked.</summary>
public sealed class BakedContentTests
{
    [Fact]
    public void Every_puppet_at_rest_looks_like_its_whole_picture()
    {
        // The loop body runs on several threads, so the names go into a concurrent bag; a plain
        // list could lose entries.
        var different = new ConcurrentBag<string>();
        Parallel.ForEach(Directory.GetFiles(Path.Combine(ContentFolder.Root, "pictures"), "*.drawing", SearchOption.AllDirectories), file =>
        {
            var drawing = DrawingData.Load(file);
            if (drawing.Sprites.Length == 0) return;
            double difference = Difference(drawing, Compose(drawing, drawing.Sprites.Where(sprite => IsShown(drawing, sprite.Part))),
                Compose(drawing, [drawing.Whole]));
            if (difference > 2) different.Add($"{drawing.Name}: {difference:0.0}");
        });
        Assert.Empty(different);
    }

    [Fact]
    public void The_font_writes_all_texts_of_the_game()
    {
        var known = FontData.Load(ContentFolder.Font("OpenSans-SemiBold")).Glyphs.Select(glyph => glyph.Character).ToHashSet();
        foreach (var file in Directory.GetFiles(Path.Combine(ContentFolder.Root, "texts"), "Texts_*.json"))
            Assert.Empty(File.ReadAllText(file).Where(character => character > ' ' && !known.Contains(character)).Distinct());
    }

    [Fact]
    public void The_road_of_each_episode_leads_up_to_its_gate()
    {
        // The pattern must match something, or the loop below would pass without looking at a
        // single layout.
        var layouts = Directory.GetFiles(Path.Combine(ContentFolder.Root, "Episodes"), "Episode*.json");
        Assert.NotEmpty(layouts);
        foreach (var file in layouts)
        {
            var layout = JsonNode.Parse(File.ReadAllText(file));
            var heights = layout["levels"]["pins"].Select(pin => Read(pin["y"])).ToArray();
            Assert.Equal(20, heights.Length);
            // Equal neighbours pass, since sorting leaves them in place; only a pin lower than the
            // one before it fails.
            Assert.Equal(heights.Order(), heights);
            Assert.True(Read(layout["gate"]["gateY"]) > heights[^1]);
            // Both ends count: a road that starts at level 21 needs its gate at level 40, as 40 -
            // 21 + 1 = 20.
            Assert.Equal(20, layout["gate"]["gateLevel"].AsInt - layout["levels"]["startingLevel"].AsInt + 1);
        }

        // Takes the number as text with either decimal sign, so "12,5" and "12.5" both give 12.5
        // whatever the machine's culture.
        static double Read(JsonNode number) =>
            double.Parse(number.AsText.Replace(',', '.'), System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Climbs to the parent only while a part is inner. A hidden parent therefore hides its inner
    /// parts, but not a part that merely hangs on it.
    /// </summary>
    private static bool IsShown(DrawingData drawing, int part)
    {
        for (; part >= 0; part = drawing.Parts[part].IsInner ? drawing.Parts[part].Parent : -1)
            if (drawing.Parts[part].Hidden) return false;
        return true;
    }

    private static float[] Compose(DrawingData drawing, IEnumerable<SpriteData> sprites)
    {
        // Half the drawing's width is added on all four sides, so that sprites which stick out are
        // compared too.
        int margin = (int)(drawing.Width * drawing.PixelsPerUnit / 2);
        int width = (int)(drawing.Width * drawing.PixelsPerUnit) + 2 * margin,
            height = (int)(drawing.Height * drawing.PixelsPerUnit) + 2 * margin;
        var canvas = new float[width * height * 4];
        foreach (var sprite in sprites)
        {
            var image = sprite.Image();
            var pixels = image.Unpack();
            int left = margin + (int)MathF.Round(sprite.X * drawing.PixelsPerUnit),
                top = margin + (int)MathF.Round(sprite.Y * drawing.PixelsPerUnit);
            // Skips rows and columns off the canvas: with top = -5 the first row read is 5.
            for (int y = Math.Max(0, -top); y < Math.Min(image.Height, height - top); y++)
                for (int x = Math.Max(0, -left); x < Math.Min(image.Width, width - left); x++)
                    for (int c = 0, from = (y * image.Width + x) * 4, to = ((top + y) * width + left + x) * 4; c < 4; c++)
                        canvas[to + c] = pixels[from + c] + canvas[to + c] * (255 - pixels[from + 3]) / 255;
        }
        return canvas;
    }

    /// <summary>Mean difference of a pixel's values on the drawing's own canvas, from 0 to 255.</summary>
    private static double Difference(DrawingData drawing, float[] one, float[] other) =>
        one.Zip(other, (a, b) => (double)Math.Abs(a - b)).Sum()
            / (4 * drawing.Width * drawing.Height * drawing.PixelsPerUnit * drawing.PixelsPerUnit);
}
