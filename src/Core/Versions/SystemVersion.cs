/*
 * Turns a dotted version into one number by giving each part a thousandth of the weight before it.
 * So 10.4 becomes 10,004,000,000,000,000, and 10.4.0 the same.
 */
using System.Globalization;

namespace Noxa;

/// <summary>The version of an operating system: its first part always weighs the same, however many follow.</summary>
public sealed class SystemVersion : VersionText
{
    private const string BETA_STRING = "beta";
    private const long FirstWeight = 1_000_000_000_000_000;

    private static readonly char[] BETA_CHARS = BETA_STRING.ToCharArray();

    public SystemVersion()
    {
    }

    public SystemVersion(string? version) => Version = version;

    public static implicit operator SystemVersion(string? version) => new(version);

    public override long ToLong()
    {
        long sum = 0;
        long weight = FirstWeight;
        foreach (string part in string.IsNullOrEmpty(Version) ? [] : Version.Split('.'))
        {
            // The split is at each of the letters b, e, t and a, not at the word: 5beta3 gives 5
            // and 3, of which the first counts, while beta3 gives 3.
            string[] pieces = part.Contains(BETA_STRING) ? part.Split(BETA_CHARS, StringSplitOptions.RemoveEmptyEntries) : [part];
            string digits = string.Concat(pieces.FirstOrDefault("").Where(char.IsAsciiDigit));
            if (!int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int number))
            {
                Logger.LogError($"Can't convert system version to long. Error: '{part}' holds no number.");
                continue;
            }
            sum += number * weight;
            // The sixth part weighs 1; after it the division gives 0, and further parts add
            // nothing.
            weight /= 1000;
        }
        return sum;
    }
}
