using System.Globalization;

namespace Noxa;

/// <summary>A member of the team, and how far they have come.</summary>
public sealed class OrvioTeamFriendEntryConfigurator : MemberRow
{
    private const int MAX_NAME_CHARS = 15;

    public LocalizedText ActualLevel = null!;

    /// <summary>"Anna Maria Smith" becomes "Anna S."</summary>
    public static string ShortName(string name) => name.Trim().Split(' ') is [var first, .., var last]
        ? $"{StringUtil.ShortenWithSuffix(first, MAX_NAME_CHARS, ".")} {StringInfo.GetNextTextElement(last)}."
        : StringUtil.Shorten3Dots(name.Trim(), MAX_NAME_CHARS)!;

    public void Configure(PlayerId id)
    {
        ShowMember(id);
        ActualLevel.Say(null, $"{Profiles.GetProgressForId(id).ToInt()}");
    }

    protected override string Shorten(string name) => ShortName(name);
}
