namespace Noxa;

/// <summary>Cuts texts to length.</summary>
public static class StringUtil
{
    /// <summary>More than any popup has room for.</summary>
    public const int LongestText = 2000;

    public static string? Shorten3Dots(string? s, int chars) => ShortenWithSuffix(s, chars, "...");

    /// <summary>What is cut off is replaced by the suffix.</summary>
    public static string? ShortenWithSuffix(string? s, int chars, string suffix)
    {
        if (string.IsNullOrEmpty(s) || s.Length <= chars) return s;
        // Half a sign would show as a gap.
        if (chars > 0 && char.IsHighSurrogate(s[chars - 1])) chars--;
        return s[..chars] + suffix;
    }

    /// <summary>Pieces of equal length; the last may be shorter.</summary>
    public static IEnumerable<string> SplitInParts(string s, int partLength)
    {
        ArgumentNullException.ThrowIfNull(s);
        if (partLength < 1) throw new ArgumentException("Part length has to be positive.", nameof(partLength));
        for (int i = 0; i < s.Length; i += partLength) yield return s.Substring(i, Math.Min(partLength, s.Length - i));
    }
}
