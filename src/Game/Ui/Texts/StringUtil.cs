using System.Globalization;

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
        return string.IsNullOrEmpty(s) || s.Length <= chars ? s : Begin(s, chars) + suffix;
    }

    /// <summary>No sign is cut in two: an emoji may be many letters long.</summary>
    public static string Begin(string s, int chars)
    {
        int end = 0;
        while (end < s.Length && end + StringInfo.GetNextTextElementLength(s, end) is var next && next <= chars) end = next;
        return s[..end];
    }

    /// <summary>Pieces of equal length; the last may be shorter.</summary>
    public static IEnumerable<string> SplitInParts(string s, int partLength)
    {
        ArgumentNullException.ThrowIfNull(s);
        if (partLength < 1) throw new ArgumentException("Part length has to be positive.", nameof(partLength));
        for (int i = 0; i < s.Length; i += partLength) yield return s.Substring(i, Math.Min(partLength, s.Length - i));
    }
}
