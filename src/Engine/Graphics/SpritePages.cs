namespace Noxa.Engine;

/// <summary>
/// Packs small pictures into shared textures, so that most of a screen is drawn at once. A place is free again when nobody knows its
/// picture any more.
/// </summary>
internal sealed class SpritePages
{
    private const int PageSize = 2048;
    private const int LargestShared = 1024;

    // Smaller copies of the page mix neighbours at a distance of up to four pixels.
    private const int Gap = 4;

    private static readonly byte[] Nothing = new byte[(LargestShared + 2 * Gap) * Gap * 4];

    private readonly List<(Texture Texture, ShelfPacker Room)> pages = [];
    private readonly List<(ShelfPacker Room, int X, int Y, int Width)> freed = [];

    /// <summary>The texture that now holds the picture, and where.</summary>
    public PagedPicture Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (width > LargestShared || height > LargestShared)
        {
            var own = new Texture(width, height) { HasMipmaps = true };
            own.Write(pixels);
            return new PagedPicture(own, new Rect(0, 0, width, height), null);
        }
        TakeBack();
        var (page, x, y) = MakeRoom(width + Gap, height + Gap);
        ClearAround(page.Texture, x, y, width, height);
        page.Texture.Write(x, y, width, height, pixels);
        return new PagedPicture(page.Texture, new Rect(x, y, width, height), () => Free(page.Room, x, y, width + Gap));
    }

    /// <summary>Former pictures leave their pixels behind, which would shine through at the edges of the new one.</summary>
    private static void ClearAround(Texture page, int x, int y, int width, int height)
    {
        int left = Math.Min(Gap, x), top = Math.Min(Gap, y);
        page.Write(x - left, y - top, left + width + Gap, top, Nothing);
        page.Write(x - left, y + height, left + width + Gap, Gap, Nothing);
        page.Write(x - left, y, left, height, Nothing);
        page.Write(x + width, y, Gap, height, Nothing);
    }

    private ((Texture Texture, ShelfPacker Room) Page, int X, int Y) MakeRoom(int width, int height)
    {
        foreach (var page in pages)
            if (page.Room.TryAdd(width, height, out int x, out int y)) return (page, x, y);
        var fresh = (Texture: new Texture(PageSize, PageSize) { HasMipmaps = true }, Room: new ShelfPacker(PageSize, PageSize));
        pages.Add(fresh);
        fresh.Room.TryAdd(width, height, out int left, out int top);
        return (fresh, left, top);
    }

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
