namespace Noxa.Engine;

/// <summary>How a picture is coloured while it is drawn.</summary>
/// <param name="Tint">Multiplies the picture's colours; its opacity fades it.</param>
public readonly record struct Look(Color Tint)
{
    public static readonly Look Plain = new(Color.White);

    /// <summary>Added where the picture is, for flashes.</summary>
    public Color Glow { get; init; }

    /// <summary>From 0, full colours, to 1, grey.</summary>
    public float Grey { get; init; }

    /// <summary>Lightens what lies behind instead of covering it.</summary>
    public bool IsAdditive { get; init; }

    internal bool IsInvisible => Tint.A <= 0 && Glow.A <= 0;

    internal uint PackedTint => IsAdditive ? Tint.Premultiplied & 0xFFFFFF : Tint.Premultiplied;

    internal uint PackedLight => Color.Pack(Glow.R * Glow.A, Glow.G * Glow.A, Glow.B * Glow.A, Grey);
}
