namespace Noxa.Engine;

/// <summary>A character of a <see cref="FontData"/>: its rectangle on the page in pixels, its place and advance in em.</summary>
public readonly record struct GlyphData(char Character, float Advance, ushort PageX, ushort PageY, ushort PageWidth, ushort PageHeight)
{
    /// <summary>Left edge of the page rectangle, from the pen.</summary>
    public float Left { get; init; }

    /// <summary>Top edge of the page rectangle above the baseline, positive upwards.</summary>
    public float Top { get; init; }

    internal void Write(BinaryWriter writer)
    {
        writer.Write((ushort)Character);
        writer.Write(Advance);
        writer.Write(PageX);
        writer.Write(PageY);
        writer.Write(PageWidth);
        writer.Write(PageHeight);
        writer.Write(Left);
        writer.Write(Top);
    }

    internal static GlyphData Read(BinaryReader reader) => new(
        (char)reader.ReadUInt16(), reader.ReadSingle(), reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16())
    {
        Left = reader.ReadSingle(),
        Top = reader.ReadSingle(),
    };
}
