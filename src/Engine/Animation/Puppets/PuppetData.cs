using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// A drawing with movable parts and the motions that it knows, shared by all puppets that show it. Before the drawing's own parts
/// stand two that every puppet has: <see cref="All"/> stands on its feet, <see cref="Centre"/> lies in it and turns about its centre.
/// </summary>
public sealed class PuppetData
{
    internal const int All = 0;
    internal const int Centre = 1;
    internal const int OwnParts = 2;
    internal static readonly string[] RootIds = ["all", "centre"];

    private readonly MotionBook book;
    private readonly Dictionary<string, Motion?> motions = [];
    private readonly Dictionary<(string Overlay, string Name), Motion?> overlaid = [];
    private readonly Dictionary<string, string[]> namesOfOverlays = [];

    public PuppetData(Drawing drawing, MotionBook book)
    {
        (Drawing, this.book) = (drawing, book);
        var data = drawing.Data;
        Unit = Math.Min(data.Width, data.Height) / 100 / Sprite.PixelsPerUnit;
        Area = ToArea(data.Whole);
        Parts = [.. Roots(), .. data.Parts.Select(MakePart)];
        Pace = 0.85f + 0.3f * Hash(Name) / uint.MaxValue;
        Life = FindMotion("life");
        Rush = FindMotion("rush");
    }

    public string Name => Drawing.Data.Name;

    public Drawing Drawing { get; }

    /// <summary>The area that the drawing covers at rest, contour and shadow included.</summary>
    public Rect Area { get; }

    public Vector2 CanvasSize => new Vector2(Drawing.Data.Width, Drawing.Data.Height) / Sprite.PixelsPerUnit;

    /// <summary>How many sprites make up a puppet; they are drawn in their order.</summary>
    public int PieceCount => Math.Max(1, Drawing.Data.Sprites.Length);

    internal PuppetPartData[] Parts { get; }

    /// <summary>What it does while nothing else plays.</summary>
    internal Motion? Life { get; }

    /// <summary>Its last moment is how it looks while it rushes to the right.</summary>
    internal Motion? Rush { get; }

    /// <summary>A hundredth of the drawing's shorter side: the measure of all movements.</summary>
    internal float Unit { get; }

    /// <summary>How lively this kind is; so not all creatures breathe in step.</summary>
    internal float Pace { get; }

    /// <summary>The motion of that name, or null.</summary>
    public Motion? FindMotion(string name)
    {
        if (!motions.TryGetValue(name, out var motion)) motions[name] = motion = book.Make(name, this);
        return motion;
    }

    /// <summary>A drawing that isn't cut into parts is one piece.</summary>
    public Sprite Piece(int index, int tint = 0) => Drawing.Data.Sprites.Length == 0 ? Drawing.Whole(tint) : Drawing.Part(index, tint);

    internal int PartOfPiece(int index) => Drawing.Data.Sprites.Length == 0 ? Centre : Drawing.Data.Sprites[index].Part + OwnParts;

    /// <summary>
    /// Names of the motions of an overlay, or of the puppet itself: first those written for this drawing, then what all can do.
    /// </summary>
    public IReadOnlyList<string> MotionNamesOf(string overlay)
    {
        if (namesOfOverlays.TryGetValue(overlay, out string[]? known)) return known;
        string[] all = book.NamesFor(this);
        return namesOfOverlays[overlay] = overlay.Length == 0
            ? [.. all.Where(name => !name.Contains('/') && name is not ("life" or "rush"))]
            : [.. all.Where(name => name.StartsWith(overlay + "/")).Select(name => name[(overlay.Length + 1)..])];
    }

    internal bool HasContour(int part)
    {
        for (int i = 0; i < PieceCount; i++)
            if (PartOfPiece(i) == part && IsContour(i)) return true;
        return false;
    }

    internal bool IsContour(int piece) => Drawing.Data.Sprites.Length > 0 && Drawing.Data.Sprites[piece].IsContour;

    /// <summary>Whether it is the first outline or the first fill of its part.</summary>
    internal bool IsFirstPiece(int piece)
    {
        for (int i = 0; i < piece; i++)
            if (PartOfPiece(i) == PartOfPiece(piece) && IsContour(i) == IsContour(piece)) return false;
        return true;
    }

    /// <summary>Whether it has a part of that kind, or is of that nature: "fixed" things lie in place over others.</summary>
    internal bool Is(string pattern) => pattern == "fixed" ? Drawing.Data.StaysPut : PartPattern.Matches(pattern, this);

    internal int FindPart(string id)
    {
        for (int i = 0; i < Parts.Length; i++)
            if (Parts[i].Id == id) return i;
        return -1;
    }

    internal Motion? FindMotion(string overlay, string name)
    {
        if (overlay.Length == 0) return FindMotion(name);
        if (!overlaid.TryGetValue((overlay, name), out var motion)) overlaid[(overlay, name)] = motion = FindMotion($"{overlay}/{name}");
        return motion;
    }

    private static uint Hash(string text)
    {
        uint hash = 2166136261;
        foreach (char letter in text) hash = (hash ^ letter) * 16777619;
        return hash * 2654435761;
    }

    private PuppetPartData[] Roots()
    {
        // What lies in place over others stands where they do, or a hat would leave the head that is squeezed under it.
        var ground = Drawing.Data.StaysPut ? Rect.Around(default, CanvasSize) : Area;
        return
        [
            new(RootIds[All], -1, new Vector2(ground.Center.X, ground.Y + 0.05f * ground.Height), Area),
            new(RootIds[Centre], All, Area.Center, Area),
        ];
    }

    private PuppetPartData MakePart(PartData part, int index)
    {
        var joint = new Vector2(part.PivotX - Drawing.Data.Width / 2, Drawing.Data.Height / 2 - part.PivotY) / Sprite.PixelsPerUnit;
        return new PuppetPartData(part.Id, part.Parent + OwnParts, joint, AreaOf(index, joint))
        {
            IsHidden = part.Hidden,
            IsInner = part.IsInner,
            Gauge = part.Gauge,
            Radius = part.Radius / Sprite.PixelsPerUnit,
            Order = part.Order,
        };
    }

    private Rect AreaOf(int part, Vector2 joint)
    {
        Rect? area = null;
        foreach (var sprite in Drawing.Data.Sprites)
        {
            if (sprite.Part != part || sprite.IsContour) continue;
            var own = ToArea(sprite);
            area = area is { } known
                ? Rect.FromEdges(
                    Math.Min(known.X, own.X), Math.Min(known.Y, own.Y), Math.Max(known.Right, own.Right), Math.Max(known.Top, own.Top))
                : own;
        }
        return area ?? new Rect(joint.X, joint.Y, 0, 0);
    }

    private Rect ToArea(SpriteData sprite)
    {
        var (width, height) = (Drawing.Data.Width, Drawing.Data.Height);
        const float Scale = 1 / Sprite.PixelsPerUnit;
        return new Rect(
            (sprite.X - width / 2) * Scale, (height / 2 - sprite.Y - sprite.Height) * Scale, sprite.Width * Scale, sprite.Height * Scale);
    }
}
