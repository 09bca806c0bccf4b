namespace Noxa.Engine;

/// <summary>
/// A baked font: glyphs as signed distance fields on one page of one byte a pixel. All measures are in em: multiply by the text size.
/// A page value v is a distance from the outline of v / 255 × (<see cref="Inside"/> + <see cref="Outside"/>) − <see cref="Outside"/>,
/// positive within the glyph; an outline of width w ends where the distance is −w.
/// </summary>
public sealed class FontData
{
    private const string Kind = "FONT";
    public const int Version = 1;

    public required string Name { get; init; }

    /// <summary>Height above the baseline that a line leaves free.</summary>
    public required float Ascent { get; init; }

    /// <summary>Depth below the baseline, positive.</summary>
    public required float Descent { get; init; }

    public required float LineHeight { get; init; }

    public required float CapHeight { get; init; }

    /// <summary>Page pixels in an em.</summary>
    public required float PixelsPerEm { get; init; }

    /// <summary>The greatest distances that the page holds, in em.</summary>
    public required float Inside { get; init; }

    public required float Outside { get; init; }

    public required ImageData Page { get; init; }

    public required GlyphData[] Glyphs { get; init; }

    /// <summary>What is added to the advance between two characters.</summary>
    public required Dictionary<(char Left, char Right), float> Kerning { get; init; }

    public byte[] ToBytes() => ContentFile.ToBytes(Kind, Version, Write);

    /// <exception cref="ContentException">The file is missing, damaged or of another version.</exception>
    public static FontData Load(string path) => Read(ContentFile.Open(path, Kind, Version));

    private void Write(BinaryWriter writer)
    {
        writer.Write(Name);
        foreach (float measure in (ReadOnlySpan<float>)[Ascent, Descent, LineHeight, CapHeight, PixelsPerEm, Inside, Outside])
            writer.Write(measure);
        Page.Write(writer);
        writer.WriteAll(Glyphs, glyph => glyph.Write(writer));
        writer.WriteAll(Kerning.ToArray(), pair =>
        {
            writer.Write((ushort)pair.Key.Left);
            writer.Write((ushort)pair.Key.Right);
            writer.Write(pair.Value);
        });
    }

    private static FontData Read(BinaryReader reader)
    {
        using (reader)
            return new FontData
            {
                Name = reader.ReadString(),
                Ascent = reader.ReadSingle(),
                Descent = reader.ReadSingle(),
                LineHeight = reader.ReadSingle(),
                CapHeight = reader.ReadSingle(),
                PixelsPerEm = reader.ReadSingle(),
                Inside = reader.ReadSingle(),
                Outside = reader.ReadSingle(),
                Page = ImageData.Read(reader),
                Glyphs = reader.ReadAll(() => GlyphData.Read(reader)),
                Kerning = reader.ReadAll(() => (Pair: ((char)reader.ReadUInt16(), (char)reader.ReadUInt16()), Move: reader.ReadSingle()))
                    .ToDictionary(entry => entry.Pair, entry => entry.Move),
            };
    }
}
