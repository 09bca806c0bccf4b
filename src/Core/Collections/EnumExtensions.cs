namespace Noxa;

public static class EnumExtensions
{
    /// <summary>The next declared value. After the last one comes the first, or the last again without <paramref name="loop"/>.</summary>
    public static T Next<T>(this T value, bool loop) where T : struct, Enum
    {
        // Sorted by their unsigned numbers; two names of one number would hold the walk up.
        T[] values = [.. Enum.GetValues<T>().Distinct()];
        int next = Array.IndexOf(values, value) + 1;
        return next < values.Length ? values[next] : loop ? values[0] : values[^1];
    }
}
