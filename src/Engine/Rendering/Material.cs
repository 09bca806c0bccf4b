namespace Noxa.Engine;

/// <summary>A way of colouring that several renderers share. Copy it for a renderer that changes alone.</summary>
public sealed class Material
{
    public string Name = "";

    public Color Color = Color.White;

    /// <summary>Added where the picture is.</summary>
    public Color Glow = Color.Clear;

    /// <summary>From 0, full colours, to 1, grey.</summary>
    public float Grey;

    public bool IsAdditive;

    /// <summary>Takes the place of a mesh renderer's own texture.</summary>
    public Texture? MainTexture;

    public Material()
    {
    }

    public Material(Material other) =>
        (Name, Color, Glow, Grey, IsAdditive, MainTexture) =
            (other.Name, other.Color, other.Glow, other.Grey, other.IsAdditive, other.MainTexture);

    public Look Shade(Color color) => new(color * Color) { Glow = Glow, Grey = Grey, IsAdditive = IsAdditive };
}
