/*
 * Turns drawn boards into element grids and grids back into text, so that tests can state a board
 * and compare it. Read splits rows, cells and layers and hands each layer to ReadElement; Write
 * does the reverse through WriteElement. Both index their grids [x, y], with y = 0 for the first
 * line. The way back is not complete: level parameters and directions are read but not written, so
 * an expected board must say Ice where the drawn one said Ice=2.
 */
using System.Text;

namespace Noxa.Switcher.Tests;

/// <summary>
/// Boards as text: a line for each row, cells between blanks. B P G R O U are plain pieces (U is purple), "." is an empty cell and "#"
/// no cell.
/// Everything else goes by the name of its type: <c>Nut</c>, with a colour <c>Cart:R</c>, with a level parameter <c>Ice=2</c>,
/// with a direction <c>Pig@Left</c>, with a content <c>Box(R)</c>, over a floor tile <c>B/Grass</c>, and over gold <c>B*</c>.
/// </summary>
internal static class BoardText
{
    /// <summary>
    /// The index of a letter is the value of its ElementColor: "." is 0, B is 1 and U is 6. Reading
    /// and writing both rely on this order.
    /// </summary>
    private const string Letters = ".BPGROU";
    private const string Gold = "/GoldTile";

    public static (Element?[,] Pieces, Element?[,] Floor) Read(string text)
    {
        var rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToArray();
        // The first row sets the width, so the text needs at least one row; the check below
        // reports a row of another length.
        var pieces = new Element?[rows[0].Length, rows.Length];
        var floor = new Element?[rows[0].Length, rows.Length];
        for (int y = 0; y < rows.Length; y++)
        {
            Assert.True(rows[y].Length == rows[0].Length, $"Row {y} of the board has {rows[y].Length} cells, row 0 has {rows[0].Length}.");
            for (int x = 0; x < rows[y].Length; x++)
            {
                // The star is spelled out before the split, so B* becomes B/GoldTile and then the
                // layers B and GoldTile. Layers after the second are not read.
                string[] layers = rows[y][x].Replace("*", Gold).Split('/');
                pieces[x, y] = ReadElement(layers[0]);
                // A cell without a floor gets an empty element, not null.
                floor[x, y] = layers.Length > 1 ? ReadElement(layers[1]) : Element.CreateEmpty();
            }
        }
        return (pieces, floor);
    }

    public static Element?[,] ReadPieces(string text) => Read(text).Pieces;

    public static string Write(Element?[,] pieces, Element?[,]? floor = null)
    {
        int width = pieces.GetLength(0);
        int height = pieces.GetLength(1);
        var cells = new string[width, height];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                cells[x, y] = WriteElement(pieces[x, y]);
                if (floor?[x, y].IsPresent() == true) cells[x, y] = (cells[x, y] + "/" + WriteElement(floor[x, y])).Replace(Gold, "*");
            }
        }
        var text = new StringBuilder();
        for (int y = 0; y < height; y++)
        {
            var row = new StringBuilder();
            for (int x = 0; x < width; x++)
            {
                // The widest cell of the column in any row sets the padding, plus one blank: a
                // column of Nut and B is four wide.
                int column = Enumerable.Range(0, height).Max(other => cells[x, other].Length);
                row.Append(cells[x, y].PadRight(column + 1));
            }
            text.Append(row.ToString().TrimEnd()).Append('\n');
        }
        return text.ToString().TrimEnd('\n');
    }

    /// <summary>Compares two boards without regard to the width of their columns.</summary>
    public static void AssertEqual(string expected, Element?[,] pieces, Element?[,]? floor = null) =>
        Assert.Equal(Unpadded(expected), Unpadded(Write(pieces, floor)));

    /// <summary>
    /// Both sides of a comparison pass through here: indentation, blank lines and padding go, and
    /// B/GoldTile becomes B*, so a test may use either spelling.
    /// </summary>
    private static string Unpadded(string text) => string.Join(
        '\n',
        text.Replace(Gold, "*").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => string.Join(' ', row.Split(' ', StringSplitOptions.RemoveEmptyEntries))));

    private static Element? ReadElement(string text)
    {
        if (text == "#") return null;
        if (text.Length == 1)
        {
            int color = Letters.IndexOf(text[0]);
            Assert.True(color >= 0, $"'{text}' is no cell of a board.");
            return color == 0 ? Element.CreateEmpty() : Element.Create(ElementType.Pillow, (ElementColor)color);
        }
        string content = "";
        int open = text.IndexOf('(');
        // The content is cut out first, so that its own marks are not taken for those of the cage.
        // The brackets must close the text, as its last character is dropped.
        if (open >= 0) (text, content) = (text[..open], text[(open + 1)..^1]);
        int param = 0;
        // The suffixes are peeled from the right, so they must stand in the order @, :, =.
        // Cart@Left:R=2 loses 2, then R, then Left, and leaves Cart.
        if (text.Split('=') is [var named, var number]) (text, param) = (named, int.Parse(number));
        var elementColor = ElementColor.None;
        if (text.Split(':') is [var plain, var letter]) (text, elementColor) = (plain, (ElementColor)Letters.IndexOf(letter[0]));
        var direction = Direction.Right;
        if (text.Split('@') is [var turned, var side]) (text, direction) = (turned, Enum.Parse<Direction>(side));
        var element = Element.Create(Enum.Parse<ElementType>(text), elementColor, additionalParam: param, direction: direction);
        if (content.Length > 0)
        {
            var cage = Assert.IsAssignableFrom<CageElement>(element);
            cage.SetCageElement(ReadElement(content));
            (cage.ElementInCage as ICageJumping)?.AddedToCage(cage);
        }
        return element;
    }

    private static string WriteElement(Element? element)
    {
        if (element is null) return "#";
        if (element.Type == ElementType.None) return ".";
        if (element.Type == ElementType.Pillow && element.Cage is null) return Letters[(int)element.Color].ToString();
        string text = element.Type.ToString();
        if (element.Color != ElementColor.None) text += ":" + Letters[(int)element.Color];
        // An element may find itself as the content of its own cage; the comparison keeps it from
        // writing itself without end.
        if (element.Cage?.ElementInCage is { } content && content != element) text += $"({WriteElement(content)})";
        return text;
    }
}
