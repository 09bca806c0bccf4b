using System.Collections.Concurrent;
using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// A baked drawing. Its sprites reach the graphics card when they are first asked for. Each counts with the whole canvas and its
/// middle as pivot, so that the parts of a puppet lie in place when they are drawn at the same spot.
/// </summary>
public sealed class Drawing
{
    private static readonly Dictionary<string, WeakReference<Drawing>> Known = [];
    private static readonly List<Drawing> Kept = [];
    private static readonly ConcurrentDictionary<string, Task<DrawingData>> Coming = [];
    private static GraphicsDevice? knownBy;

    private readonly Sprite?[] wholes;
    private readonly Sprite?[][] parts;

    public Drawing(DrawingData data)
    {
        Data = data;
        wholes = new Sprite?[data.Whole.Images.Length];
        parts = [.. data.Sprites.Select(sprite => new Sprite?[sprite.Images.Length])];
    }

    public DrawingData Data { get; }

    /// <summary>The baked drawing of that name, as in "elements/Hamster".</summary>
    public static Drawing Get(string name)
    {
        if (knownBy != GraphicsDevice.Current)
        {
            Known.Clear();
            Kept.Clear();
            knownBy = GraphicsDevice.Current;
        }
        if (Known.TryGetValue(name, out var reference) && reference.TryGetTarget(out var known)) return known;
        var drawing = new Drawing(Load(name));
        Known[name] = new WeakReference<Drawing>(drawing);
        Kept.Add(drawing);
        return drawing;
    }

    /// <summary>Reads and unpacks a drawing beside the game. Only for what is asked for soon: its pixels wait in memory.</summary>
    public static void Prefetch(string name) => Coming[name] = Task.Run(() =>
    {
        var data = DrawingData.Load(ContentFolder.Drawing(name));
        foreach (var sprite in data.Sprites.DefaultIfEmpty(data.Whole)) sprite.Images[0].Prepare();
        return data;
    });

    public static bool Exists(string name) => Known.ContainsKey(name) || File.Exists(ContentFolder.Drawing(name));

    /// <summary>Frees the drawings that nobody else holds; until then they stay ready.</summary>
    public static void ForgetUnused()
    {
        Kept.Clear();
        Memory.Sweep();
        GraphicsDevice.Current?.Pages.DropEmpty();
        foreach (var (name, reference) in Known)
        {
            if (reference.TryGetTarget(out var used)) Kept.Add(used);
            else Known.Remove(name);
        }
    }

    /// <summary>The same beside the game, which does not stand still for it. The room is free for other drawings a moment later.</summary>
    public static void ForgetUnusedSoon()
    {
        Kept.Clear();
        Memory.SweepInBackground();
    }

    /// <summary>The drawing at rest, in one sprite.</summary>
    public Sprite Whole(int tint = 0) => Find(wholes, Data.Whole, tint);

    /// <summary>The drawing at rest as plain pixels, trimmed.</summary>
    public Picture ToPicture()
    {
        var image = Data.Whole.Image();
        var picture = new Picture(image.Width, image.Height);
        image.Unpack(picture.Pixels);
        return picture;
    }

    /// <summary>A sprite of <see cref="DrawingData.Sprites"/>.</summary>
    public Sprite Part(int index, int tint = 0) => Find(parts[index], Data.Sprites[index], tint);

    /// <summary>A picture that can't be read leaves a gap; the game goes on.</summary>
    private static DrawingData Load(string name)
    {
        string file = ContentFolder.Drawing(name);
        try
        {
            return Coming.TryRemove(name, out var coming) ? coming.GetAwaiter().GetResult() : DrawingData.Load(file);
        }
        catch (ContentException error)
        {
            Logger.LogError(error.Message);
            var gap = new SpriteData { X = 0, Y = 0, Width = 1, Height = 1, Images = [ImageData.Pack(1, 1, 4, new byte[4])] };
            return new DrawingData
            {
                Name = name, Width = DrawingData.CellUnits, Height = DrawingData.CellUnits, PixelsPerUnit = 1, Whole = gap,
            };
        }
    }

    private Sprite Find(Sprite?[] made, SpriteData data, int tint)
    {
        int at = tint < made.Length ? tint : 0;
        return made[at] ??= Make(data, data.Images[at]);
    }

    private static PagedPicture Place(ImageData image)
    {
        if (GraphicsDevice.Current is not { } device)
            return new PagedPicture(new Texture(image.Width, image.Height), new Rect(0, 0, image.Width, image.Height), null);
        using var pixels = new ScratchPixels(image.Width, image.Height);
        image.Unpack(pixels.Bytes);
        return device.Pages.Add(image.Width, image.Height, pixels.Bytes);
    }

    private Sprite Make(SpriteData data, ImageData image)
    {
        var (left, top, right, bottom) = Data.Slice;
        return new Sprite(Place(image))
        {
            Name = Data.Name,
            Source = this,
            Size = new Vector2(Data.Width, Data.Height) / Sprite.PixelsPerUnit,
            Filled = new Rect(
                data.X / Data.Width, 1 - (data.Y + data.Height) / Data.Height, data.Width / Data.Width, data.Height / Data.Height),
            Border = new Vector4(left, bottom, right, top) / Sprite.PixelsPerUnit,
        };
    }
}
