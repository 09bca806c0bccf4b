namespace Noxa.Engine;

/// <summary>
/// A baked drawing. Places are in the drawing's own units, y down, from the top left corner of its canvas; a board cell is
/// <see cref="CellUnits"/> wide and high. <see cref="Whole"/> is the drawing at rest in one sprite. Drawings with movable parts also
/// hold <see cref="Parts"/> and the <see cref="Sprites"/> that show them, in drawing order: first the contours and shadows of all
/// parts, then their fills, so that a puppet keeps one outline.
/// </summary>
public sealed class DrawingData
{
    public const float CellUnits = 128;
    private const string Kind = "DRAW";
    public const int Version = 2;

    /// <summary>Folder and name, as in "elements/Hamster"; the same for its large version.</summary>
    public required string Name { get; init; }

    public required float Width { get; init; }

    public required float Height { get; init; }

    /// <summary>Texture pixels in a unit.</summary>
    public required float PixelsPerUnit { get; init; }

    public required SpriteData Whole { get; init; }

    /// <summary>A parent comes before its children.</summary>
    public PartData[] Parts { get; init; } = [];

    public SpriteData[] Sprites { get; init; } = [];

    /// <summary>Colours that tinted sprites come in; the first is shown when none is chosen. Empty: nothing takes a colour.</summary>
    public string[] Tints { get; init; } = [];

    /// <summary>Borders that keep their size when the drawing is stretched, in units: left, top, right, bottom. All 0: none.</summary>
    public (float Left, float Top, float Right, float Bottom) Slice { get; init; }

    /// <summary>Where a view from above looks.</summary>
    public DrawingFacing Facing { get; init; }

    /// <summary>The part of a worn thing's wearer that is hidden under it ("face"), or none.</summary>
    public string Hides { get; init; } = "";

    /// <summary>Drawn in place over what it belongs to (cages, worn things, floor tiles), not fitted to the canvas.</summary>
    public bool StaysPut { get; init; }

    /// <summary>The part of that id, or −1.</summary>
    public int FindPart(string id) => Array.FindIndex(Parts, part => part.Id == id);

    /// <summary>The index of a tint colour for <see cref="SpriteData.Image"/>; 0 when this drawing has no such colour.</summary>
    public int FindTint(string colour) => Math.Max(0, Array.IndexOf(Tints, colour));

    public void Save(string path) => ContentFile.Save(path, Kind, Version, Write);

    public byte[] ToBytes() => ContentFile.ToBytes(Kind, Version, Write);

    /// <exception cref="ContentException">The file is missing, damaged or of another version.</exception>
    public static DrawingData Load(string path) => Read(ContentFile.Open(path, Kind, Version));

    public static DrawingData Load(string name, byte[] bytes) => Read(ContentFile.Open(name, bytes, Kind, Version));

    private void Write(BinaryWriter writer)
    {
        writer.Write(Name);
        writer.Write(Width);
        writer.Write(Height);
        writer.Write(PixelsPerUnit);
        writer.WriteAll(Tints, writer.Write);
        writer.Write(Slice.Left);
        writer.Write(Slice.Top);
        writer.Write(Slice.Right);
        writer.Write(Slice.Bottom);
        writer.Write((byte)Facing);
        writer.Write(Hides);
        writer.Write(StaysPut);
        writer.WriteAll(Parts, part => part.Write(writer));
        Whole.Write(writer);
        writer.WriteAll(Sprites, sprite => sprite.Write(writer));
    }

    private static DrawingData Read(BinaryReader reader)
    {
        using (reader)
            return new DrawingData
            {
                Name = reader.ReadString(),
                Width = reader.ReadSingle(),
                Height = reader.ReadSingle(),
                PixelsPerUnit = reader.ReadSingle(),
                Tints = reader.ReadAll(reader.ReadString),
                Slice = (reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
                Facing = (DrawingFacing)reader.ReadByte(),
                Hides = reader.ReadString(),
                StaysPut = reader.ReadBoolean(),
                Parts = reader.ReadAll(() => PartData.Read(reader)),
                Whole = SpriteData.Read(reader),
                Sprites = reader.ReadAll(() => SpriteData.Read(reader)),
            };
    }
}
