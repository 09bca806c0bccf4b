using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher;
using Noxa.Tests;

namespace Noxa.LevelFilm;

/// <summary>Takes a picture every few frames and puts them on one sheet.</summary>
internal sealed class Film(LevelStage stage, Wishes options)
{
    private readonly List<Picture> pictures = [];
    private int frame;
    private int shots;
    private SceneObject? followed;

    /// <summary>A film that nobody keeps takes as long.</summary>
    private bool IsOver => Math.Max(shots, pictures.Count) >= options.Count;

    /// <summary>Films the player's drag and what comes of it.</summary>
    public void ShootSwap(Position from, Position to)
    {
        const int dragFrames = 6;
        followed = options.Follow is { } cell && stage.Board.GetPillowAtPosition(cell) is { } piece
            ? stage.Controller.Elements.GetPillowForId(piece.Id) : null;
        var (start, end) = (stage.PlaceOf(from), stage.PlaceOf(to));
        stage.Host.MoveTo(start);
        stage.Host.Press();
        Step();
        for (int i = 1; i <= dragFrames; i++)
        {
            stage.Host.MoveTo(Vector2.Lerp(start, end, i / (float)dragFrames));
            Step();
        }
        stage.Host.Release();
        while (!IsOver) Step();
    }

    /// <summary>Films a booster from its button to its target.</summary>
    public void ShootBooster(string name, Position cell)
    {
        stage.Host.Click($"Drawer/{name}");
        stage.Host.MoveTo(stage.PlaceOf(cell));
        Shoot(0.4f);
        stage.Host.Press();
        Step();
        stage.Host.Release();
        while (!IsOver) Step();
    }

    /// <summary>A picture of the resting board, and one after each hit on a cell.</summary>
    public void ShootHits(Position cell)
    {
        for (; ; stage.Strike(cell))
        {
            stage.Host.MoveTo(default);
            stage.Settle();
            stage.Host.Wait(1);
            pictures.Add(Cut(stage.Host.TakePicture()));
            if (IsOver) return;
        }
    }

    /// <summary>A row for each blow: the board before it, what comes of it, and the board at rest again.</summary>
    /// <param name="hit">Deals the blow of that number; false when nothing is left to hit.</param>
    public void ShootBlows(int count, Func<int, bool> hit)
    {
        stage.Settle();
        for (int blow = 0; blow < count; blow++)
        {
            var before = Cut(stage.Host.TakePicture());
            if (!hit(blow)) return;
            pictures.Add(before);
            stage.Host.MoveTo(default);
            stage.Host.Wait(options.From);
            for (int shot = 2; shot < options.Columns; shot++)
            {
                for (int i = 0; i < options.Every; i++) stage.Host.Step();
                pictures.Add(Cut(stage.Host.TakePicture()));
            }
            stage.Settle();
            stage.Host.Wait(0.5);
            pictures.Add(Cut(stage.Host.TakePicture()));
        }
    }

    /// <summary>The pointer rests first, or the tap might begin a swap.</summary>
    public void ShootTip(Position cell)
    {
        stage.Settle();
        stage.Host.MoveTo(stage.PlaceOf(cell));
        stage.Host.Wait(1);
        stage.Host.Click(stage.PlaceOf(cell));
        Shoot(0);
    }

    public void Shoot(float seconds)
    {
        for (int left = Math.Max(1, (int)(seconds * 60)); left > 0 || seconds == 0 && !IsOver; left--) Step();
    }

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
    }

    private void Step()
    {
        stage.Host.Step();
        if (followed.IsAlive()) Console.WriteLine($"{frame,4}: {followed.Transform.LocalPosition} {stage.Controller.State}");
        int since = frame++ - (int)(Math.Max(options.From, 0) * 60);
        if (IsOver || since < 0 || since % options.Every != 0) return;
        shots++;
        if (options.Picture is not null) pictures.Add(Cut(stage.Host.TakePicture()));
    }

    private Picture Cut(Picture whole)
    {
        if (options.Window is not null) return whole;
        int[] part = options.Part switch
        {
            "all" => [0, 0, 720, 1280],
            "board" => [0, 340, 720, 656],
            "corner" => [50, 380, 280, 210],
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
