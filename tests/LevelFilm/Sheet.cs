using System.Numerics;
using Noxa.Engine;

namespace Noxa.LevelFilm;

/// <summary>Pictures in rows, each cut to the part that was asked for.</summary>
internal sealed class Sheet(Wishes options)
{
    private readonly List<Picture> pictures = [];

    public int Count => pictures.Count;

    /// <param name="whole">The screen.</param>
    /// <param name="place">In the middle of the part that is cut out; only where no part was asked for.</param>
    public void Add(Picture whole, Vector2? place = null) => pictures.Add(Cut(whole, place));

    /// <summary>Begins a new sheet, too.</summary>
    public void Save(string file)
    {
        if (pictures.Count == 0) return;
        int columns = Math.Min(options.Columns, pictures.Count), rows = (pictures.Count + columns - 1) / columns;
        const int gap = 4;
        var sheet = new Picture((pictures[0].Width + gap) * columns, (pictures[0].Height + gap) * rows);
        for (int i = 0; i < pictures.Count; i++)
            Paste(pictures[i], sheet, i % columns * (pictures[0].Width + gap), i / columns * (pictures[0].Height + gap));
        sheet.SavePng(file);
        Console.WriteLine(file);
        pictures.Clear();
    }

    private Picture Cut(Picture whole, Vector2? place)
    {
        if (options.Window is not null) return whole;
        int[] part = options.Part switch
        {
            "all" => [0, 0, 720, 1280],
            "board" => [0, 340, 720, 656],
            "corner" => [50, 380, 280, 210],
            "actor" when place is { } middle => [(int)middle.X - 210, 1280 - (int)middle.Y - 170, 420, 340],
            var numbers => [.. numbers.Split(',').Select(int.Parse)],
        };
        float scale = whole.Width / 720f;
        var cut = new Picture((int)(part[2] * scale), (int)(part[3] * scale));
        Paste(whole, cut, -(int)(part[0] * scale), -(int)(part[1] * scale));
        return cut;
    }

    /// <summary>What lies outside is left out.</summary>
    private static void Paste(Picture from, Picture onto, int x, int y)
    {
        int left = Math.Max(0, x), width = Math.Min(onto.Width, x + from.Width) - left;
        for (int row = Math.Max(0, y); row < Math.Min(onto.Height, y + from.Height); row++)
            from.Pixels.AsSpan(((row - y) * from.Width + left - x) * 4, width * 4)
                .CopyTo(onto.Pixels.AsSpan((row * onto.Width + left) * 4));
    }
}
