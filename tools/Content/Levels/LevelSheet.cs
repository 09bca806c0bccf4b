/*
 * Draws levels in their starting state side by side into one PNG. Run reads the arguments, sizes
 * the sheet and moves the canvas for each level, so that the drawing methods can count in unscaled
 * board pixels from the board's upper left corner. For each level a real GameBoard is set up from
 * the level's data, then painted from the bottom up: frame, cells, tile layer, pieces, bonuses.
 * Elements are turned into the name of a drawing, which is baked when first needed and kept for
 * the rest of the sheet.
 */
using System.Collections.Concurrent;
using Noxa.Engine;
using Noxa.Levels;
using Noxa.Switcher;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>A picture of levels as they begin, to judge their shapes and colours by eye.</summary>
internal sealed class LevelSheet
{
    private const int CellWidth = 140, CellHeight = 128, Margin = 70, Title = 110;
    private const float Scale = 0.4f;
    private const string Usage = "usage: levels OUT.png [columns=N] [FILE.level]…; without a file it draws all of them";
    private static readonly SKColor Ground = new(0x26, 0x2C, 0x68);

    /// <summary>
    /// Drawings that are not found under "elements/" and the name of the type. The entry for Pillow
    /// ends in a dash because the colour is added to it.
    /// </summary>
    private static readonly Dictionary<ElementType, string> OwnNames = new()
    {
        [ElementType.Pillow] = "board/pillow-",
        [ElementType.GoldTile] = "board/tile-gold",
        [ElementType.PassingTile] = "board/tile-passing",
        [ElementType.StellarField] = "board/stellar-field",
        [ElementType.ColorFeathers] = "board/color-feathers",
        [ElementType.StellarCircle] = "board/stellar-circle",
        [ElementType.MeteorCircle] = "board/meteor-circle",
    };

    private readonly ConcurrentDictionary<string, DrawingData> drawings = [];
    private readonly Dictionary<string, ArtFile> art = ArtFile.FindAll().Where(file => !file.IsLarge).ToDictionary(file => file.Name);

    public static int Run(string[] args)
    {
        if (args.Length == 0) throw new ContentFault(Place.Sources, Usage);
        int columns = 5;
        var files = new List<string>();
        foreach (var arg in args[1..])
            if (arg.StartsWith("columns=")) columns = int.Parse(arg[8..]);
            else files.Add(arg);
        if (files.Count == 0) files.AddRange(LevelDrawing.FindFiles(LevelsStep.Folder));
        columns = Math.Min(columns, files.Count);
        // Rounds up, so that a last row that is not full still gets its place: 7 files in 5
        // columns make (7 + 4) / 5 = 2 rows.
        int rows = (files.Count + columns - 1) / columns;
        // One level's share of the sheet, already scaled: (9 * 140 + 70) * 0.4 = 532 wide and (9 *
        // 128 + 70 + 110) * 0.4 = 532.8 high.
        float width = (9 * CellWidth + Margin) * Scale, height = (9 * CellHeight + Margin + Title) * Scale;

        var sheet = new LevelSheet();
        using var surface = SKSurface.Create(new SKImageInfo((int)(columns * width), (int)(rows * height)));
        surface.Canvas.Clear(Ground);
        for (int i = 0; i < files.Count; i++)
        {
            surface.Canvas.Save();
            // This shift comes before the scale and so counts in pixels of the sheet; the one for
            // margin and title comes after it and counts in board pixels. With 5 columns, level 7
            // lands in column 2 of row 1, counted from 0.
            surface.Canvas.Translate(i % columns * width, i / columns * height);
            surface.Canvas.Scale(Scale);
            surface.Canvas.Translate(Margin / 2f, Title);
            sheet.Draw(surface.Canvas, LevelsStep.Read(files[i]));
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(args[0]);
        data.SaveTo(file);
        return 0;
    }

    private void Draw(SKCanvas canvas, LevelDrawing level)
    {
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(FontsStep.LabelFace, 50);
        canvas.DrawText($"{level.Number}  {level.Title}", 9 * CellWidth / 2f, -40, SKTextAlign.Center, font, white);

        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var board = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
        board.InitWithPreset(PresetParser.Parse(level.Data, seed: 1, randomizeColors: false), false);
        var floor = board.GetBoardForLayer(GameBoard.BoardLayer.Tiles);
        var pieces = board.GetBoardForLayer(GameBoard.BoardLayer.Pillows);
        // Cells beyond the edge count as closed, so the frame may ask for neighbours at -1 and 9
        // without leaving the array.
        bool IsOpen(int x, int y) => x >= 0 && y >= 0 && x < 9 && y < 9 && pieces[x, y] is not null;
        int Bit(int x, int y) => IsOpen(x, y) ? 1 : 0;

        // Goes over the corners between cells, not the cells: nine cells have ten corner lines,
        // hence up to and including 9.
        for (int y = 0; y <= 9; y++)
        {
            for (int x = 0; x <= 9; x++)
            {
                // One digit for each cell around the corner: upper left, upper right, lower left,
                // lower right. Where only the lower right one is open the name ends in "0001";
                // "0000" has no open cell beside it and needs no frame.
                string corner = $"{Bit(x - 1, y - 1)}{Bit(x, y - 1)}{Bit(x - 1, y)}{Bit(x, y)}";
                if (corner != "0000") Draw(canvas, "board/frame-" + corner, "", x * CellWidth, y * CellHeight, 144, 132);
            }
        }
        for (int y = 0; y < 9; y++)
            for (int x = 0; x < 9; x++)
                if (IsOpen(x, y)) Draw(canvas, "board/tile-cell", "", Middle(x, CellWidth), Middle(y, CellHeight), CellWidth, CellHeight);
        DrawLayer(canvas, floor);
        DrawLayer(canvas, pieces);
        // They lie on their pieces.
        for (int y = 0; y < 9; y++)
            for (int x = 0; x < 9; x++)
                if (board.GetBonusAtPosition(new(x, y)) is { } bonus) Draw(canvas, bonus, x, y);
    }

    private static float Middle(int cell, int size) => (cell + 0.5f) * size;

    private void DrawLayer(SKCanvas canvas, Element?[,] layer)
    {
        // A big element is drawn from its start cell alone, since its one picture spans its whole
        // shape.
        for (int y = 0; y < 9; y++)
            for (int x = 0; x < 9; x++)
                if (layer[x, y] is { } element && (element is not BigElement || BigElement.IsAtStartPosition(element, new(x, y))))
                    Draw(canvas, element, x, y);
    }

    private void Draw(SKCanvas canvas, Element element, int x, int y)
    {
        // What is caged is drawn first, so that the cage lies over it. The comparison keeps an
        // element that is its own content from calling this method without end.
        if (element.Cage?.ElementInCage is { } content && content != element) Draw(canvas, content, x, y);
        if (element.Type is ElementType.None or ElementType.PassingElement) return;
        string colour = element.Color.ToString().ToLowerInvariant();
        // Of a chain that counts as one, all parts but one bear another type.
        string kind = element.Type.ToString().Replace("NotCollectable", "").Replace("NotCollectible", "");
        string name = OwnNames.GetValueOrDefault(element.Type, "elements/" + kind);
        if (element.Type == ElementType.Pillow) name += colour;
        var shape = (element as BigElement)?.GetShape();
        int columns = shape?.GetLength(0) ?? 1, rows = shape?.GetLength(1) ?? 1;
        // The middle of the shape, one cell if it is not big: two by two cells starting at (3, 4)
        // are centred on (3 + 1) * 140 = 560 and (4 + 1) * 128 = 640.
        Draw(canvas, name, colour, (x + columns / 2f) * CellWidth, (y + rows / 2f) * CellHeight, columns * CellHeight, rows * CellHeight);
    }

    private void Draw(SKCanvas canvas, string name, string colour, float x, float y, float width, float height)
    {
        // A name without a drawing leaves its place empty and raises no fault.
        if (!art.TryGetValue(name, out var file)) return;
        var drawing = drawings.GetOrAdd(name, _ => file.Bake());
        var sprite = drawing.Whole;
        // The smaller ratio fits the whole drawing into the box and keeps its proportions.
        float scale = Math.Min(width / drawing.Width, height / drawing.Height);
        var data = sprite.Image(drawing.FindTint(colour));
        using var image = new Bitmap(data.Width, data.Height, data.Unpack()).ToImage();
        // The sprite covers only a part of the drawing, while x and y are the middle of the whole.
        // At scale 0.5, a sprite at X = 10 in a drawing 100 wide begins (10 - 50) * 0.5 = -20 from
        // x.
        float left = x + (sprite.X - drawing.Width / 2) * scale, top = y + (sprite.Y - drawing.Height / 2) * scale;
        var place = SKRect.Create(left, top, sprite.Width * scale, sprite.Height * scale);
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
