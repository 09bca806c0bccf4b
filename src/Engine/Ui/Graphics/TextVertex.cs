using System.Numerics;

namespace Noxa.Engine;

/// <summary>A corner of a letter's two triangles: its place in the text's rectangle, its place on the font's page, its colour.</summary>
public record struct TextVertex(Vector2 Position, Vector2 Texel, Color Color);
