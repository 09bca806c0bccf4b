namespace Noxa.Engine;

/// <summary>
/// Shares an area out to small rectangles and takes them back: rows of one height each, filled from left to right. Rows that have
/// become empty join their neighbours.
/// </summary>
public sealed class ShelfPacker(int width, int height)
{
    private const int HeightStep = 8;
    private readonly List<Shelf> shelves = [new Shelf(0, height, width)];

    public bool IsEmpty => shelves.Count == 1 && shelves[0].IsEmpty(width);

    public bool TryAdd(int wantedWidth, int wantedHeight, out int x, out int y)
    {
        (x, y) = (0, 0);
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.Height < wantedHeight || !shelf.HasRoom(wantedWidth)) continue;
            // A used row must not be much higher than what goes in; an empty one is cut to size.
            if (!shelf.IsEmpty(width) && shelf.Height > wantedHeight * 3 / 2 + HeightStep) continue;
            if (best < 0 || Waste(shelf, wantedHeight) < Waste(shelves[best], wantedHeight)) best = i;
        }
        if (best < 0) return false;
        if (shelves[best].IsEmpty(width)) Cut(best, wantedHeight);
        y = shelves[best].Y;
        x = shelves[best].Take(wantedWidth);
        return true;
    }

    /// <summary>Takes back a rectangle that was given out.</summary>
    public void Remove(int x, int y, int givenWidth)
    {
        int at = shelves.FindIndex(shelf => shelf.Y == y);
        shelves[at].GiveBack(x, givenWidth);
        if (!shelves[at].IsEmpty(width)) return;
        if (at + 1 < shelves.Count && shelves[at + 1].IsEmpty(width)) Join(at);
        if (at > 0 && shelves[at - 1].IsEmpty(width)) Join(at - 1);
    }

    /// <summary>Fresh rows are a last resort, so they count as very wasteful.</summary>
    private int Waste(Shelf shelf, int wantedHeight) => shelf.Height - wantedHeight + (shelf.IsEmpty(width) ? height : 0);

    private void Cut(int at, int wantedHeight)
    {
        var shelf = shelves[at];
        int cut = Math.Min(shelf.Height, (wantedHeight + HeightStep - 1) / HeightStep * HeightStep);
        if (cut == shelf.Height) return;
        shelves[at] = new Shelf(shelf.Y, cut, width);
        shelves.Insert(at + 1, new Shelf(shelf.Y + cut, shelf.Height - cut, width));
    }

    private void Join(int at)
    {
        shelves[at] = new Shelf(shelves[at].Y, shelves[at].Height + shelves[at + 1].Height, width);
        shelves.RemoveAt(at + 1);
    }

    private sealed class Shelf(int y, int height, int width)
    {
        private readonly List<(int X, int Width)> gaps = [(0, width)];

        public int Y => y;

        public int Height => height;

        public bool IsEmpty(int fullWidth) => gaps is [var only] && only.Width == fullWidth;

        public bool HasRoom(int wanted) => gaps.Exists(gap => gap.Width >= wanted);

        public int Take(int wanted)
        {
            int at = gaps.FindIndex(gap => gap.Width >= wanted);
            var (x, room) = gaps[at];
            if (room == wanted) gaps.RemoveAt(at);
            else gaps[at] = (x + wanted, room - wanted);
            return x;
        }

        public void GiveBack(int x, int given)
        {
            int at = gaps.FindIndex(gap => gap.X > x);
            if (at < 0) at = gaps.Count;
            gaps.Insert(at, (x, given));
            if (at + 1 < gaps.Count && x + given == gaps[at + 1].X) JoinGaps(at);
            if (at > 0 && gaps[at - 1].X + gaps[at - 1].Width == x) JoinGaps(at - 1);
        }

        private void JoinGaps(int at)
        {
            gaps[at] = (gaps[at].X, gaps[at].Width + gaps[at + 1].Width);
            gaps.RemoveAt(at + 1);
        }
    }
}
