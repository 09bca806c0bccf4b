namespace Noxa.Switcher;

/// <summary>
/// What the cells of a board show to matches: a colour number above 0, or 0 for whatever ends a line. Searches ask each element once and
/// then compare numbers.
/// </summary>
internal sealed class MatchColors
{
    private byte[] cells = [];

    public int Width { get; private set; }

    public int Height { get; private set; }

    public byte this[int x, int y]
    {
        get => cells[y * Width + x];
        set => cells[y * Width + x] = value;
    }

    public static byte Of(Element? element)
    {
        if (element is null) return 0;
        if (!element.HasAbilities) return element.Type == ElementType.Pillow ? Number(element.Color) : (byte)0;
        if (element.PassThru is { } cover && cover.IsPassingMatches())
            return element.Cage!.ElementInCage is { } content ? OfShown(content) : (byte)0;
        return OfShown(element);
    }

    public void Read(Element?[,] elements)
    {
        Resize(elements);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++) this[x, y] = Of(elements[x, y]);
    }

    /// <summary>Reads only the row and the column through a cell.</summary>
    public void ReadCross(Element?[,] elements, Position center)
    {
        Resize(elements);
        for (int x = 0; x < Width; x++) this[x, center.y] = Of(elements[x, center.y]);
        for (int y = 0; y < Height; y++) this[center.x, y] = Of(elements[center.x, y]);
    }

    /// <summary>The length of the line that starts in a cell; 0 when it is the middle of a line or shows nothing.</summary>
    public int FindMatchingTowards(int x, int y, int stepX, int stepY)
    {
        byte color = this[x, y];
        if (color == 0 || ColorAt(x - stepX, y - stepY) == color) return 0;
        int length = 1;
        while (ColorAt(x + length * stepX, y + length * stepY) == color) length++;
        return length;
    }

    /// <summary>Is the cell part of a line of three or more?</summary>
    public bool IsInLine(int x, int y)
    {
        byte color = this[x, y];
        return color != 0 && (1 + Count(1, 0) + Count(-1, 0) >= 3 || 1 + Count(0, 1) + Count(0, -1) >= 3);

        int Count(int stepX, int stepY)
        {
            int count = 0;
            while (count < 2 && ColorAt(x + (count + 1) * stepX, y + (count + 1) * stepY) == color) count++;
            return count;
        }
    }

    private static byte OfShown(Element element)
    {
        if (element.Type == ElementType.None) return 0;
        if (element.Matchable is not { } matchable)
            return element.Type == ElementType.Pillow && element.CanBeRemoved() ? Number(element.Color) : (byte)0;
        if (!matchable.CanBeMatched() || matchable.GetElementType() != ElementType.Pillow) return 0;
        return matchable.GetElementColor() is var color && color != ElementColor.None ? Number(color) : (byte)0;
    }

    private static byte Number(ElementColor color) => (byte)(color + 1);

    private int ColorAt(int x, int y) => (uint)x < (uint)Width && (uint)y < (uint)Height ? this[x, y] : 0;

    private void Resize(Element?[,] elements)
    {
        Width = elements.GetLength(0);
        Height = elements.GetLength(1);
        if (cells.Length < Width * Height) cells = new byte[Width * Height];
    }
}
