using System.Numerics;

namespace Noxa.Engine;

/// <summary>A letter of a text: which one (its index in the text) and where its pen stands.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, int Index, Vector2 Pen);
