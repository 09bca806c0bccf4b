using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// One line of a text: its characters from <see cref="First"/> to before <see cref="End"/>, and where the next one begins.
/// </summary>
/// <param name="Width">In em.</param>
internal readonly record struct TextLine(int First, int End, int Next, float Width)
{
    /// <summary>Left end of the baseline.</summary>
    public Vector2 Start { get; init; }

    /// <summary>The line ends within a word, because the word alone is too wide.</summary>
    public bool TearsWord { get; init; }

    /// <summary>Takes as many words as fit, at least one character; a line break or the text's end closes the line.</summary>
    public static TextLine Measure(string text, int first, Font font, float mostWidth)
    {
        float width = 0, inkWidth = 0;
        int before = 0;
        TextLine? broken = null;
        int at = first;
        while (at < text.Length)
        {
            int character = CharacterAt(text, at);
            if (character == '\n') return new TextLine(first, at, at + 1, inkWidth);
            int length = char.IsSurrogatePair(text, at) ? 2 : 1;
            float advance = GlyphAt(text, at, font).Advance;
            float next = width + advance + (before == 0 ? 0 : font.Kern(before, character));
            if (character == ' ')
            {
                // Blanks hang over the edge and never start a line.
                broken = new TextLine(first, at, at + 1, inkWidth);
            }
            else
            {
                if (next > mostWidth && at > first) return broken ?? new TextLine(first, at, at, inkWidth) { TearsWord = true };
                // The blank before an emoji that can't be drawn hangs over the edge, too.
                if (advance > 0) inkWidth = next;
                if (character is '-' or '/' || IsIdeograph(character)) broken = new TextLine(first, at + length, at + length, next);
            }
            (width, before, at) = (next, character, at + length);
        }
        return new TextLine(first, text.Length, text.Length + 1, inkWidth);
    }

    public static int CharacterAt(string text, int index) =>
        char.IsSurrogatePair(text, index) ? char.ConvertToUtf32(text[index], text[index + 1]) : text[index];

    /// <summary>A blank behind an emoji that can't be drawn goes with it, unless a word stands right before both.</summary>
    public static Glyph GlyphAt(string text, int index, Font font)
    {
        if (text[index] != ' ') return font[CharacterAt(text, index)];
        int word = index;
        while (word > 0 && text[word - 1] > ' ')
        {
            int last = word > 1 && char.IsSurrogatePair(text, word - 2) ? word - 2 : word - 1;
            if (font[CharacterAt(text, last)].Advance > 0) return font[' '];
            word = last;
        }
        return word == index ? font[' '] : BorrowedGlyphs.Nothing;
    }

    /// <summary>Scripts without blanks between their words.</summary>
    private static bool IsIdeograph(int character) =>
        character is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0x20000 and < 0x30000;
}
