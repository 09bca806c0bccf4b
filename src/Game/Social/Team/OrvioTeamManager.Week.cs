/*
 * Follows the weekly toplist and the player's place in it. For each event TakeWeek stores the
 * totals, then ClearNonExistingFriends drops the unnamed and calls FindPlayersPlace, and
 * CompareTotals notes whether anything changed; that order must hold. Two remembered places, one
 * for looking and one for the animation, give the gains since each.
 */
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The contest for the most levels in this week.</summary>
public sealed partial class OrvioTeamManager
{
    private const int NoPlace = -1;

    /// <summary>
    /// LastTotalWonEvent is the very object that TotalWon was at the last event, so a name learned
    /// in between changes both and is no weekly update by itself.
    /// </summary>
    private OrderedDictionary<PlayerId, int> TotalWon = [], LastTotalWonEvent = [];

    /// <summary>With those who have no name, and so are not in the list.</summary>
    private OrderedDictionary<PlayerId, int> everybodysTotals = [];
    private List<RewardItem> TournamentRewards = [];
    private long WeekEndsInTimestamp;

    public event Action? OnIndexUpdated;

    public bool IsWeeklyUpdate { get; private set; }

    /// <summary>
    /// Stays at 0 once the week is over; the upper bound keeps the cast from overflowing.
    /// </summary>
    public int WeekEndsInSeconds => (int)Math.Clamp(WeekEndsInTimestamp - time.UnixTimestamp, 0, int.MaxValue);

    public DayOfWeek WeekEndsInDay { get; private set; }

    public int MinimalPlaceForMedal => 10;

    public int CurrentPlayerWeeklyIndex { get; private set; } = NoPlace;

    public int PreviousPlayerWeeklyIndex { get; private set; } = NoPlace;

    public int PreviousPlayerWeeklyAnimationIndex { get; private set; } = NoPlace;

    public int PlayerWeeklyProgress => GainedSince(PreviousPlayerWeeklyIndex);

    public int PlayerWeeklyProgressLimited => Math.Min(PlayerWeeklyProgress, WEEKLY_LIMIT);

    public int PlayerWeeklyAnimationProgress => GainedSince(PreviousPlayerWeeklyAnimationIndex);

    public IReadOnlyList<PlayerId> GetPlayersIdsSortedByWeeklyTotals(int maxEntries) => weeklySorter.SortTotals(TotalWon, maxEntries);

    public IReadOnlyList<PlayerId> GetAllPlayersWithAnyWonLevel() => [.. TotalWon.Keys];

    public int GetTotalWonLevelsForPlayer(PlayerId player) => TotalWon.GetValueOrDefault(player);

    /// <summary>
    /// Counts from 0; null for −1 and for places beyond the rewards.
    /// </summary>
    public RewardItem? GetTournamentRewardForPlace(int place) => TournamentRewards.ElementAtOrDefault(place);

    public void PlayerIndexUpdated()
    {
        // While the player has no place, the last one seen is kept.
        if (CurrentPlayerWeeklyIndex != NoPlace) PreviousPlayerWeeklyIndex = CurrentPlayerWeeklyIndex;
        OnIndexUpdated?.Invoke();
    }

    public void PlayerIndexAnimated()
    {
        if (CurrentPlayerWeeklyIndex != NoPlace) PreviousPlayerWeeklyAnimationIndex = CurrentPlayerWeeklyIndex;
    }

    private void LeaveWeek()
    {
        (TotalWon, LastTotalWonEvent, everybodysTotals, TournamentRewards) = ([], [], [], []);
        (WeekEndsInTimestamp, IsWeeklyUpdate) = (0, false);
        CurrentPlayerWeeklyIndex = PreviousPlayerWeeklyIndex = PreviousPlayerWeeklyAnimationIndex = NoPlace;
    }

    /// <summary>
    /// A smaller index is a better place: from 7 to 4 is a gain of 3. Without both places there is
    /// nothing to compare.
    /// </summary>
    private int GainedSince(int place) => place == NoPlace || CurrentPlayerWeeklyIndex == NoPlace ? 0 : place - CurrentPlayerWeeklyIndex;

    private void TakeWeek(OrvioTeamEvent news)
    {
        // An event without rewards leaves the former ones in force.
        if (news.TournamentRewards.Count > 0) TournamentRewards = news.TournamentRewards;
        TotalWon = news.TotalWonLevelsByPlayer;
        // The player takes part even before winning anything.
        TotalWon.TryAdd(player.Id, 0);
        // A copy, because unnamed players are removed from TotalWon and need their totals when
        // they get a name.
        everybodysTotals = new(TotalWon);
        // CurrentPlayerWeeklyIndex is still the place from before this event, so gains count from
        // there; on the very first event it is NoPlace, and no gain shows.
        if (PreviousPlayerWeeklyIndex == NoPlace) PreviousPlayerWeeklyIndex = CurrentPlayerWeeklyIndex;
        if (PreviousPlayerWeeklyAnimationIndex == NoPlace) PreviousPlayerWeeklyAnimationIndex = CurrentPlayerWeeklyIndex;
        long seconds = (long)Math.Round(news.WeekEndsIn);
        (WeekEndsInTimestamp, WeekEndsInDay) = (time.UnixTimestamp + seconds, time.GetLocalDateTime(seconds).DayOfWeek);
    }

    private void CompareTotals()
    {
        // The count reveals somebody who is gone, and Except finds new players and changed totals.
        IsWeeklyUpdate = TotalWon.Count != LastTotalWonEvent.Count || TotalWon.Except(LastTotalWonEvent).Any();
        LastTotalWonEvent = TotalWon;
    }

    /// <summary>Only gains are shown: after a fall they count from the new place.</summary>
    private void FindPlayersPlace()
    {
        // IndexOf gives −1 for a player who isn't listed, which is NoPlace.
        CurrentPlayerWeeklyIndex = GetPlayersIdsSortedByWeeklyTotals(Everybody).ToList().IndexOf(player.Id);
        // Falling from 2 to 5 forgets the 2; the next event starts from 5, so a later climb to 4
        // shows a gain of 1.
        if (PreviousPlayerWeeklyIndex < CurrentPlayerWeeklyIndex) PreviousPlayerWeeklyIndex = NoPlace;
        if (PreviousPlayerWeeklyAnimationIndex < CurrentPlayerWeeklyIndex) PreviousPlayerWeeklyAnimationIndex = NoPlace;
    }
}
