namespace Noxa.Engine;

/// <summary>A character as it is drawn. Measures are in em, from the pen on the baseline, y upwards.</summary>
/// <param name="Page">Holds its distance field; none for blanks.</param>
/// <param name="Texels">Its part of the page from 0 to 1, y counted down.</param>
internal sealed record Glyph(Texture? Page, Rect Texels, Rect Area, float Advance);
