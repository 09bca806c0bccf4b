/*
 * Holds a string with two positions in it, Index and Anchor, whose span is the selection; when
 * they are equal, nothing is selected. Apply turns keys into moves or deletions, while Insert
 * replaces the selection with new text. Single steps and shortening go by whole text elements, so
 * that a character made of several chars isn't split. Word steps look only at white space.
 */
using System.Globalization;

namespace Noxa.Engine;

/// <summary>A line of text that is being written: its cursor, what is selected, and what keys do to them.</summary>
internal sealed class TextCursor
{
    public string Text { get; private set; } = "";

    /// <summary>Where the next character goes.</summary>
    public int Index { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    /// <summary>Most characters. Setting a million would take seconds, and a clipboard may hold far more.</summary>
    public int Limit { get; set; } = 100_000;

    public int SelectionStart => Math.Min(Index, Anchor);

    public int SelectionEnd => Math.Max(Index, Anchor);

    public string Selection => Text[SelectionStart..SelectionEnd];

    /// <summary>
    /// Puts the cursor at the end with nothing selected. Limit isn't applied here, only in Insert.
    /// </summary>
    public void Reset(string text)
    {
        Text = text;
        Index = Anchor = text.Length;
    }

    public void MoveTo(int index, bool select)
    {
        Index = Math.Clamp(index, 0, Text.Length);
        if (!select) Anchor = Index;
    }

    public void SelectAll() => (Anchor, Index) = (0, Text.Length);

    /// <summary>
    /// Expects an index within the text. One is added so that a word's first letter finds its own
    /// word: in "one two", index 4 selects 4 to 7, where WordStart(4) would go back to 0.
    /// </summary>
    public void SelectWord(int index) => (Anchor, Index) = (WordStart(Math.Min(index + 1, Text.Length)), WordEnd(index));

    /// <summary>Takes the selection's place, cut where the text would become too long.</summary>
    public void Insert(string added)
    {
        // Deleting first frees room and sets Index to the gap. With a limit of 5 and "cd" selected
        // in "abcde", inserting "xyz" leaves "abxye".
        Delete();
        if (Text.Length + added.Length > Limit) added = Shorten(added, Limit - Text.Length);
        Text = Text.Insert(Index, added);
        MoveTo(Index + added.Length, select: false);
    }

    /// <summary>Does what a key means; false when it means nothing here.</summary>
    public bool Apply(KeyCode key, KeyModifiers modifiers)
    {
        bool select = (modifiers & KeyModifiers.Shift) != 0, byWord = (modifiers & (KeyModifiers.Control | KeyModifiers.Alt)) != 0;
        switch (key)
        {
            // These two cases must precede the plain ones: without Shift, an arrow collapses a
            // selection to its edge and goes no further.
            case KeyCode.Left when Index != Anchor && !select:
                MoveTo(SelectionStart, select: false);
                return true;
            case KeyCode.Right when Index != Anchor && !select:
                MoveTo(SelectionEnd, select: false);
                return true;
            case KeyCode.Left:
                MoveTo(byWord ? WordStart(Index) : Before(Index), select);
                return true;
            case KeyCode.Right:
                MoveTo(byWord ? WordEnd(Index) : After(Index), select);
                return true;
            case KeyCode.Home or KeyCode.Up:
                MoveTo(0, select);
                return true;
            case KeyCode.End or KeyCode.Down:
                MoveTo(Text.Length, select);
                return true;
            case KeyCode.Backspace or KeyCode.Delete:
                // With nothing selected, Index moves away from Anchor to span what the key
                // removes, and Delete cuts that. At the text's edge the span is empty and nothing
                // changes.
                if (Index == Anchor)
                    Index = key == KeyCode.Delete ? (byWord ? WordEnd(Index) : After(Index)) : byWord ? WordStart(Index) : Before(Index);
                Delete();
                return true;
            default:
                return false;
        }
    }

    public void Delete()
    {
        int start = SelectionStart;
        Text = Text.Remove(start, SelectionEnd - start);
        Index = Anchor = start;
    }

    /// <summary>
    /// Adds whole elements while they fit; zero or negative room gives an empty string.
    /// </summary>
    private static string Shorten(string added, int room)
    {
        int length = 0;
        while (length < added.Length && length + StringInfo.GetNextTextElementLength(added, length) is var next && next <= room)
            length = next;
        return added[..length];
    }

    private int After(int index) => index >= Text.Length ? Text.Length : index + StringInfo.GetNextTextElementLength(Text, index);

    /// <summary>
    /// Elements are measured forwards only, so this walks from the start to the last boundary
    /// before index, taking longer the further in it is.
    /// </summary>
    private int Before(int index)
    {
        int at = 0;
        while (at < index && After(at) is var next && next < index) at = next;
        return at;
    }

    /// <summary>
    /// Skips white space, then the word before it: in "one two", 4 leads to 0.
    /// </summary>
    private int WordStart(int index)
    {
        while (index > 0 && char.IsWhiteSpace(Text[index - 1])) index--;
        while (index > 0 && !char.IsWhiteSpace(Text[index - 1])) index--;
        return index;
    }

    private int WordEnd(int index)
    {
        while (index < Text.Length && char.IsWhiteSpace(Text[index])) index++;
        while (index < Text.Length && !char.IsWhiteSpace(Text[index])) index++;
        return index;
    }
}
