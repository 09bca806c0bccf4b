/*
 * Turns one piece of team news into a row. News about levels, nightmare or not, goes through
 * ShowLevels, which boils the list down to its lowest and highest number. A weekly place gets a
 * trophy or medal, words if there are any, and the reward. Each kind passes through Show for the
 * member, the icon and the number on it.
 */
using static Noxa.OrvioTeamIconToTemplateMap;

namespace Noxa;

/// <summary>What one member has won: levels, nightmares, or a place in the last week.</summary>
public sealed class OrvioTeamNewsEntryConfigurator : MemberRow
{
    public LocalizedText Levels = null!;
    public OrvioTeamIconSpawner IconSpawner = null!;
    public Text IconText = null!;
    public ItemSpawner RewardSpawner = null!;

    public static IconType GetTrophyIconType(int place) => place switch
    {
        1 => IconType.GoldTrophy,
        2 => IconType.SilverTrophy,
        3 => IconType.BronzeTrophy,
        _ => IconType.Medal,
    };

    /// <summary>
    /// The first key is for a single level, the second for a range.
    /// </summary>
    public void ConfigureNews(PlayerId id, IReadOnlyList<Level> levels) =>
        ShowLevels(id, levels, "popup.orvio_team_news.entry_description3", "popup.orvio_team_news.entry_description2", IconType.LevelPoint);

    public void ConfigureNightmare(PlayerId id, IReadOnlyList<Level> levels) =>
        ShowLevels(id, levels, "popup.orvio_team_news.nm_description2", "popup.orvio_team_news.nm_description1", IconType.LevelPointNM);

    /// <summary>Only the first places have words of their own.</summary>
    public void ConfigurePlaceAndReward(PlayerId id, int place, RewardItem? reward)
    {
        Show(id, GetTrophyIconType(place), $"{place}");
        // Place 4 looks for "popup.orvio_team_news.place_description4"; if no such text exists,
        // the line is hidden and the medal's number has to do.
        string key = $"popup.orvio_team_news.place_description{place}";
        Levels.SceneObject.Active = LocalizedTextBase.HasText(new TranslationKey(key));
        if (Levels.SceneObject.Active) Levels.Say(key);
        RewardSpawner.Show(reward);
    }

    private void ShowLevels(PlayerId id, IReadOnlyList<Level> levels, string oneKey, string rangeKey, IconType icon)
    {
        // The list must hold at least one level, because Min and Max throw on an empty one.
        var (low, high) = (levels.Min(level => level.ToInt()), levels.Max(level => level.ToInt()));
        // Counts the span, not the entries: levels from 12 to 15 give "+4", level 12 alone gives
        // "+1".
        Show(id, icon, $"+{high - low + 1}");
        Levels.Say(low == high ? oneKey : rangeKey, $"{low}", $"{high}");
    }

    private void Show(PlayerId id, IconType icon, string number)
    {
        ShowMember(id);
        IconSpawner.Configure(icon, place: 0);
        IconText.Value = number;
    }
}
