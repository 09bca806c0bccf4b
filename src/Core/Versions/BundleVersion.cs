using System.Globalization;

namespace Noxa;

/// <summary>The version of the game: each part counts a thousand times the next one, the last part counts single.</summary>
public sealed class BundleVersion : VersionText
{
    public BundleVersion(string? version) => Version = version;

    public static implicit operator BundleVersion(string? version) => new(version);

    public override long ToLong()
    {
        if (string.IsNullOrEmpty(Version)) return 0;
        try
        {
            long sum = 0;
            foreach (string part in Version.Split('.'))
                sum = sum * 1000 + int.Parse(part, NumberStyles.Integer, CultureInfo.InvariantCulture);
            return sum;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Logger.LogError($"Can't convert version to long. Error: {error}");
            return 0;
        }
    }
}
