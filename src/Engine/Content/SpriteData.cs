namespace Noxa.Engine;

/// <summary>A trimmed rectangle of a drawing, in its units, with its pixels: one image, or one for each tint colour.</summary>
public sealed class SpriteData
{
    /// <summary>Index of the part that moves this sprite, or −1 for what stands still.</summary>
    public int Part { get; init; } = -1;

    /// <summary>Contour and shadow: drawn under all fills.</summary>
    public bool IsContour { get; init; }

    public required float X { get; init; }

    public required float Y { get; init; }

    public required float Width { get; init; }

    public required float Height { get; init; }

    /// <summary>One image, or one for each of <see cref="DrawingData.Tints"/>. All have the same size.</summary>
    public required ImageData[] Images { get; init; }

    public bool IsTinted => Images.Length > 1;

    /// <summary>The picture in a tint colour; what takes no colour has only one.</summary>
    public ImageData Image(int tint = 0) => Images[tint < Images.Length ? tint : 0];

    internal void Write(BinaryWriter writer)
    {
        writer.Write(Part);
        writer.Write(IsContour);
        writer.Write(X);
        writer.Write(Y);
        writer.Write(Width);
        writer.Write(Height);
        writer.WriteAll(Images, image => image.Write(writer));
    }

    internal static SpriteData Read(BinaryReader reader) => new()
    {
        Part = reader.ReadInt32(),
        IsContour = reader.ReadBoolean(),
        X = reader.ReadSingle(),
        Y = reader.ReadSingle(),
        Width = reader.ReadSingle(),
        Height = reader.ReadSingle(),
        Images = reader.ReadAll(() => ImageData.Read(reader)),
    };
}
