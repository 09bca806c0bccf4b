namespace Noxa.Engine;

/// <summary>Names of parts as motion files write them: "ears", "star-*", and "-wing-right" for the mirrored movement.</summary>
internal static class PartPattern
{
    public static bool IsMirrored(string pattern) => pattern[0] == '-';

    public static bool Matches(string pattern, PuppetData puppet)
    {
        foreach (var part in puppet.Parts)
            if (Matches(pattern, part.Id)) return true;
        return false;
    }

    public static bool Matches(string pattern, string id)
    {
        var name = pattern.AsSpan(IsMirrored(pattern) ? 1 : 0);
        return name[^1] == '*' ? id.AsSpan().StartsWith(name[..^1]) : name.SequenceEqual(id);
    }
}
