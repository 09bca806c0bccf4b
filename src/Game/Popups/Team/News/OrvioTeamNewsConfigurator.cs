/*
 * Fills the news tab from the team's sorted news and queues the player's own weekly reward. Build
 * adds rows for the first entries, then searches the whole list for the prize and queues it if the
 * team still permits that. AddRow picks the kind of row by the type of the update, and logs and
 * skips entries that lack a name, a place or levels.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lists what has happened in the team. The player's own prize for a finished week follows the popup.</summary>
public sealed class OrvioTeamNewsConfigurator : SynchronizedTab
{
    private const int NewsLimit = 20;

    public Template NewsTemplate = null!;
    public Transform ContentHolder = null!;
    public ItemPopup RewardAction = null!;

    protected override bool Build(IOrvioTeamManager team)
    {
        // Without news Build ends here and leaves CanShowRewardPopup as it was.
        var news = team.GetNewsIndexesSortedByNews();
        if (news.Count == 0) return false;
        foreach (var index in news.Take(NewsLimit)) AddRow(team, index);
        // The prize is due however far down its row stands.
        var prize = news.Where(index => index.PlayerId == Player.instance!.Id && team.GetPlaceForPlayer(index) > 0)
            .Select(team.GetWonRewardForPlayer).FirstOrDefault();
        // The permission is cleared below with or without a prize, so building the tab again does
        // not queue the reward twice.
        if (team.CanShowRewardPopup && prize is not null) QueueReward(team, prize);
        team.CanShowRewardPopup = false;
        // Entries may all have been skipped, so the rows that exist decide, not the number of
        // news.
        return ContentHolder.ChildCount > 0;
    }

    private void AddRow(IOrvioTeamManager team, NewsIndex index)
    {
        var (id, place, levels) = (index.PlayerId, team.GetPlaceForPlayer(index), team.GetNewsForPlayer(index));
        if (string.IsNullOrEmpty(PlayerProfiles.instance!.GetNameForId(id))) Logger.LogError("Can't find user name for news!");
        else if (team.GetNewsUpdateForPlayer(index)!.Type is var type && type == NewsUpdateType.Tournament)
        {
            if (place < 1) Logger.LogError("Wrong place in news!");
            else NewRow().ConfigurePlaceAndReward(id, place, team.GetWonRewardForPlayer(index));
        }
        else if (levels is null)
            Logger.LogError($"{(type == NewsUpdateType.NightmareLevels ? "Nightmare " : "")}Levels in news are null or empty!");
        else if (type == NewsUpdateType.NightmareLevels) NewRow().ConfigureNightmare(id, levels);
        else NewRow().ConfigureNews(id, levels);
    }

    private OrvioTeamNewsEntryConfigurator NewRow() => NewsTemplate.Instantiate<OrvioTeamNewsEntryConfigurator>(ContentHolder);

    private void QueueReward(IOrvioTeamManager team, RewardItem prize)
    {
        // A copy takes the prize, so that the shared RewardAction is not changed.
        var popup = DataAsset.Copy(RewardAction);
        (popup.Product, popup.Amount) = prize;
        team.ReleaseReward(willFly: true);
        Flow.instance!.QueueAction(popup);
    }
}
