/*
 * Grants on the device what a finished level earns: coins and special items, gold, hats, gifts and
 * news events. PrepareEndGameLocally books the result itself, while CelebrateFirstWin opens what
 * the level leads to, and after the last level that is nightmare mode. UpdateNightmareActiveState
 * reaches the same unlocking from the player's progress. Events are added without being saved at
 * once, so none of these methods stores them by itself.
 */
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What the server would give for a level, given by the device in its place.</summary>
public sealed partial class LocalSession
{
    private const int HatsPerReward = 10;
    private const int GoldForHats = 3;
    private const int StarBallsUnlocked = 3;

    /// <summary>The level whose first win brings the first gold.</summary>
    private static readonly Level GoldLevel = new(2);

    /// <summary>
    /// Active means completed or opened early. Completion uses up the early flag, so from then on
    /// the mode depends on completion alone. HandleProgress passes false for saveProgress because
    /// it saves the progress itself afterwards.
    /// </summary>
    public void UpdateNightmareActiveState(bool saveProgress)
    {
        if (!Services.NightmareMode.IsSupported) return;
        bool isCompleted = Services.Progress.IsProgressCompleted();
        Services.NightmareMode.SetActive(isCompleted || Options.instance?.HasEarlyNightmares == true);
        if (!isCompleted) return;
        if (Options.instance is { HasEarlyNightmares: true } options) options.HasEarlyNightmares = false;
        UnlockNMMode(showPopup: false, saveProgress);
    }

    private void PrepareEndGameLocally(GameEnd end)
    {
        var played = end.Result;
        // Lost games count here too, so this stands before the check for a win. The amounts stay
        // local until a synchronization picks them up through Untold.
        if (played.Coins > 0) Services.Coins.AddLocal(played.Coins);
        if (played.SpecialItems > 0) Services.SpecialItems.AddLocal(played.SpecialItems);
        if (!played.IsWin) return;
        if (played.IsNightmare)
        {
            // Only the first nightmare win of a level earns a hat, and the friends and gifts below
            // are for normal wins alone.
            if (end.IsFirstNightmareWin) UpdateLocalHats(addGold: true);
            return;
        }
        NoteFriends(EventId.FriendsBeaten, FindBeatenFriends(end));
        // Beating friends counts on a replay as well; what follows is only for a level that had no
        // score before.
        if (end.OldScore != 0) return;
        if (played.Level == GoldLevel)
        {
            Services.Player.AddGold(GoldEvent.UsualReward);
            Services.Events.AddEvent(new GoldEvent(EventId.RewardFromServer30gp, GoldEvent.UsualReward), saveImmediately: false);
        }
        if (Services.Team.HasJustUnlocked) Services.Events.AddEvent(new OrvioTeamEvent(EventId.OrvioTeam), saveImmediately: false);
        if (Services.Progress.LastLevel > played.Level)
            NoteFriends(EventId.FriendsPassed,
                Services.Profiles.AllProfiles.Where(id => Services.Profiles.GetProgressForId(id) == played.Level));
    }

    private void CelebrateFirstWin(Level level)
    {
        HandleBoosterUnlocks(level);
        // The machine takes no notice of its setup before its level, which this may have been.
        if (ShippedMachine is not null && !Services.SpecialBoosters.IsEnabled)
            Services.Events.AddEvent(ShippedMachine, saveImmediately: false);
        if (Services.Progress.LastLevel > level)
        {
            Services.Events.AddEvent(new LevelEvent(EventId.LevelUnlocked, level + 1), saveImmediately: false);
            if (level.IsLastInEpisode())
                Services.Events.AddEvent(new EpisodeEvent(EventId.EpisodeCompleted, level.EpisodeId), saveImmediately: false);
            return;
        }
        // No level is left to announce, so older news of an unlocked level goes before the
        // completion is told.
        Services.Events.RemoveEventsOfType(EventId.LevelUnlocked, saveImmediately: false);
        Services.Events.AddEvent(new Event(EventId.GameCompleted), saveImmediately: false);
        UnlockNMMode(showPopup: true, saveProgress: true);
    }

    /// <summary>Products that open at this level come with a gift.</summary>
    private void HandleBoosterUnlocks(Level level)
    {
        // Each listed id must have a product, since a missing one would throw at the comparison of
        // levels.
        Product[] unlocked =
            [.. Services.Products.AllProducts.Select(id => Services.Products.Get(id)!).Where(product => product.Level == level)];
        if (unlocked.Length == 0) return;
        Services.Events.MergeEvent(new ItemEvent(EventId.ItemUnlocked, unlocked.Select(product => product.Id.Id)), saveImmediately: false);
        foreach (var product in unlocked)
            Services.Inventory.AddItem(product, product.Id == ProductId.GoldTiles ? StarBallsUnlocked : product.Amount);
    }

    /// <summary>One more hat; every tenth brings gold, from the server when it can be asked.</summary>
    private void UpdateLocalHats(bool addGold)
    {
        // The new hat has to be in before the count is read: with 9 before, the count is 10, 10 %
        // 10 is 0, and the reward is due. An unknown count brings nothing.
        Services.Profiles.AddHats(Services.Player.Id, 1);
        if (Services.Profiles.GetHatCountForId(Services.Player.Id) is not { } hats || hats % HatsPerReward != 0) return;
        if (Services.Reachability.InternetReachable
            || Services.Events.HasEvent(new NightmareRewardEvent(EventId.NightmareHatsRewardReceived)))
        {
            if (addGold) Services.Player.AddGold(GoldForHats);
            return;
        }
        // Offline, the event goes in along with the gold. While it is there, the next tenth hat
        // takes the branch above and adds no second one.
        Services.Events.AddEvent(new NightmareRewardEvent(EventId.NightmareHatsRewardReceived, GoldForHats), saveImmediately: false);
        Services.Player.AddGold(GoldForHats);
    }

    private void UnlockNMMode(bool showPopup, bool saveProgress)
    {
        var (first, last) = (Services.NightmareMode.MinLevel, Services.Progress.LastLevel);
        // With a single level between the bounds there is nothing to unlock or announce.
        if (first == last) return;
        Services.NightmareMode.Unlock(first, last, saveProgress);
        var show = showPopup ? ShowOn.All : ShowOn.Map;
        Services.Events.AddEvent(new SpecialModeUnlock(EventId.SpecialModeUnlock, first, last, show), saveImmediately: false);
    }

    /// <summary>
    /// The old score is included and the new one is not: going from 500 to 800 beats friends at 500
    /// and 799, but not at 800. The next improvement starts at 800, so nobody is beaten twice with
    /// the same score.
    /// </summary>
    private IEnumerable<PlayerId> FindBeatenFriends(GameEnd end) => end.Result.Score <= end.OldScore
        ? []
        : (Services.Toplists.Get(end.Result.Level) ?? [])
            .Where(entry => entry.Score > 1 && entry.Score >= end.OldScore && entry.Score < end.Result.Score)
            .Select(entry => entry.Id);

    private void NoteFriends(EventId id, IEnumerable<PlayerId> friends)
    {
        // Toplists and profiles may contain the player, who is no news to themselves.
        PlayerId[] others = [.. friends.Where(friend => friend != Services.Player.Id)];
        if (others.Length > 0) Services.Events.AddEvent(new FriendEvent(id, others), saveImmediately: false);
    }
}
