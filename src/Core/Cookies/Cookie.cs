/*
 * Carries one named value as text together with its lifetime. The constructors for numbers and
 * flags write the text that the implicit conversions at the end read back. Those conversions also
 * accept a null cookie and then give null, false or 0, so the result of a lookup can be used
 * without a check.
 */
using System.Globalization;

namespace Noxa;

/// <summary>A small named value that may expire. Values are texts and read as what the asker wants, or as nothing.</summary>
public class Cookie(string name, string? value, int time = -1) : ICookie
{
    public const string RATING_SUGGEST_SHOWED = "RatingSuggestionShowed";
    public const string LIKE_SUGGESTION = "LikeSuggestionShowed";
    public const string FANPAGE_SUGGESTION = "FanpageSuggestionShowed";
    public const string EVER_LOGGED_TO_FB = "EverLoggedToFb";
    public const string TRACKED_2ND_DAY = "Tracked2ndDay";
    public const string BASIC_PERF_MEM = "BasicPerfMem";
    public const string SEND_LIFE = "sendLife";

    public Cookie(string name, int value, int time) : this(name, value.ToString(CultureInfo.InvariantCulture), time)
    {
    }

    /// <summary>
    /// Writes "True" or "False", which bool.TryParse accepts in any letter case. A number is no
    /// flag to it: the value "1" converts to false.
    /// </summary>
    public Cookie(string name, bool value, int time) : this(name, value.ToString(), time)
    {
    }

    public string Key { get; set; } = name;

    public string? Value { get; set; } = value;

    public int DefaultExpireTime { get; set; } = time;

    /// <summary>Unix seconds, set by the storage.</summary>
    public long CreationTime { get; set; }

    public static string CreateKey(string name) => name;

    public static implicit operator string?(Cookie? cookie) => cookie?.Value;

    public static implicit operator bool(Cookie? cookie) => bool.TryParse(cookie?.Value, out bool value) && value;

    /// <summary>
    /// Uses the same invariant culture as the constructor that writes the number, so the system's
    /// language does not matter. Text that is no int, or is too large for one, gives 0.
    /// </summary>
    public static implicit operator int(Cookie? cookie) =>
        int.TryParse(cookie?.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;
}
