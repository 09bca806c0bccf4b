using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>
/// Settings carry keys in packed form, three half bytes a character, so that nobody finds them by looking for texts. It hides, no more.
/// </summary>
public static class HangulUtil
{
    /// <exception cref="FormatException">The text was not made by the packer.</exception>
    public static string UnpackHangul(string hangul)
    {
        var halves = new List<int>(hangul.Length * 3);
        foreach (char packed in hangul)
        {
            halves.Add(packed >> 8 & 0xF);
            halves.Add(packed >> 4 & 0xF);
            halves.Add(packed & 0xF);
        }
        while (halves.Count > 0 && halves[^1] == 0) halves.RemoveAt(halves.Count - 1);
        if (halves.Count == 0 || halves.Count % 2 != 0) throw new FormatException("This is no packed key.");
        var text = new StringBuilder(halves.Count / 2);
        for (int i = 0; i < halves.Count; i += 2) text.Append((char)(halves[i] << 4 | halves[i + 1]));
        return text.ToString();
    }
}
