namespace Noxa.Engine;

/// <summary>
/// Packs small pictures into shared textures, so that most of a screen is drawn at once. A place is free again when nobody knows its
/// picture any more.
/// </summary>
internal sealed class SpritePages
{
    /// <summary>Most screens fit on the first page; what is left over must not cost as much again.</summary>
    private const int FirstPage = 2048, FurtherPages = 1024;

    /// <summary>In pixels. Larger pictures are few, and would keep a page's rows from all others.</summary>
    private const int LargestShared = 512 * 512, LongestShared = FurtherPages - 2 * Gap;

    // Smaller copies of the page mix neighbours at this distance.
    private const int Gap = Mipmaps.Block;

    private readonly List<(Texture Texture, ShelfPacker Room)> pages = [];
    private readonly List<(ShelfPacker Room, int X, int Y, int Width)> freed = [];

    /// <summary>The texture that now holds the picture, and where.</summary>
    public PagedPicture Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        bool isLarge = width * height > LargestShared || Math.Max(width, height) > LongestShared;
        if (isLarge && IsOpaque(pixels))
        {
            var whole = new Texture(width, height) { IsOpaque = true, NeedsNoClearing = true };
            whole.Write(pixels);
            return new PagedPicture(whole, new Rect(0, 0, width, height), null);
        }
        var (roomWidth, roomHeight) = (Mipmaps.InBlocks(width) + Gap, Mipmaps.InBlocks(height) + Gap);
        var (texture, room, x, y) = isLarge
            ? (new Texture(roomWidth + Gap, roomHeight + Gap) { HasMipmaps = true, NeedsNoClearing = true }, null, 0, 0)
            : MakeRoom(roomWidth, roomHeight);

        // With a clear frame, which neighbours share: former pictures leave pixels behind that would shine through at the edges.
        using var framed = new ScratchPixels(roomWidth + Gap, roomHeight + Gap);
        for (int row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(framed.Bytes[(((row + Gap) * (roomWidth + Gap) + Gap) * 4)..]);
        texture.Write(x, y, roomWidth + Gap, roomHeight + Gap, framed.Bytes);
        return new PagedPicture(
            texture, new Rect(x + Gap, y + Gap, width, height), room is null ? null : () => Free(room, x, y, roomWidth));
    }

    /// <summary>Gives the card back the further pages on which nothing is left.</summary>
    public void DropEmpty()
    {
        TakeBack();
        foreach (var (texture, room) in pages.Skip(1))
            if (room.IsEmpty) texture.Dispose();
        pages.RemoveAll(page => page.Texture.IsDisposed);
    }

    private static bool IsOpaque(ReadOnlySpan<byte> pixels)
    {
        for (int alpha = 3; alpha < pixels.Length; alpha += 4)
            if (pixels[alpha] != byte.MaxValue) return false;
        return true;
    }

    private (Texture Texture, ShelfPacker? Room, int X, int Y) MakeRoom(int width, int height)
    {
        TakeBack();
        for (int i = 0; ; i++)
        {
            if (i == pages.Count) AddPage(i == 0 ? FirstPage : FurtherPages);
            if (pages[i].Room.TryAdd(width, height, out int x, out int y)) return (pages[i].Texture, pages[i].Room, x, y);
        }
    }

    private void AddPage(int size) =>
        pages.Add((
            new Texture(size, size) { Name = "sprite page", HasMipmaps = true, NeedsNoClearing = true },
            new ShelfPacker(size - Gap, size - Gap)));

    private void Free(ShelfPacker room, int x, int y, int width)
    {
        lock (freed) freed.Add((room, x, y, width));
    }

    private void TakeBack()
    {
        lock (freed)
        {
            foreach (var (room, x, y, width) in freed) room.Remove(x, y, width);
            freed.Clear();
        }
    }
}
