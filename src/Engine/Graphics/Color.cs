/*
 * Keeps a colour as four floats for mixing and turns it into the one whole number that a vertex
 * carries. Multiplying and Lerp leave results outside 0 to 1 as they are, and Pack limits them at
 * the end. Premultiplied works the opacity into the colours just before packing, so the mixing
 * before it deals with plain ones.
 */
using System.Globalization;
using System.Runtime.Intrinsics;

namespace Noxa.Engine;

/// <summary>Red, green, blue and opacity from 0 to 1, not multiplied by each other.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color from, Color to, float part) =>
        new(float.Lerp(from.R, to.R, part), float.Lerp(from.G, to.G, part), float.Lerp(from.B, to.B, part), float.Lerp(from.A, to.A, part));

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Parse(string hex)
    {
        uint value = uint.Parse(hex.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        // Six digits leave out the opacity, so the value moves up a byte and gets a full one:
        // "#FF8000" becomes 0xFF8000FF.
        if (hex.Length == 7) value = value << 8 | 0xFF;
        return new Color((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Four bytes for the graphics card, colours multiplied by the opacity.</summary>
    internal uint Premultiplied => Pack(R * A, G * A, B * A, A);

    internal static uint Pack(float r, float g, float b, float a)
    {
        var parts = Vector128.ClampNative(Vector128.Create(r, g, b, a), Vector128<float>.Zero, Vector128<float>.One);
        // The conversion cuts off fractions, so the added half rounds to the nearest: 0.5 gives
        // 127.5, then 128.
        var whole = Vector128.ConvertToInt32Native(parts * 255 + Vector128.Create(0.5f)).AsUInt32();
        // Narrowing twice keeps the lowest byte of each number, which loses nothing up to 255. Red
        // ends up lowest and opacity highest.
        var halves = Vector128.Narrow(whole, whole);
        return Vector128.Narrow(halves, halves).AsUInt32().ToScalar();
    }
}
