/*
 * Acts on events about levels, unlocked items, boosters, chests and the rocket journey. The
 * handler table in the same class picks the method by the event's type; the method changes shared
 * services such as PlayerProgress or Options, queues popups through Queue, or does both. Those
 * services may be absent, so they are checked before use.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Events of the player's own way: levels, episodes, nightmares, things to use.</summary>
public sealed partial class EventProcessor
{
    private static bool SetUpBoosterMachine(SpecialBoostersEvent setup)
    {
        SpecialBoosters.instance?.UpdateData(setup);
        return true;
    }

    private static bool SuggestLevel()
    {
        if (Wishes is { } options) options.ShowPlayLevelOnMapEnter = true;
        return true;
    }

    /// <summary>
    /// The flags are set before the progress is looked at, so they stay set even when false is
    /// returned.
    /// </summary>
    private bool ShowUnlockedLevel(LevelEvent unlocked)
    {
        SuggestLevel();
        ProgressEventsOccured = true;
        ShouldShowPlayWithFriends |= !Platform.IsWeb && Facebook.instance?.CanShowBenefits(unlocked.Level) == true;
        if (PlayerProgress.instance is not { } progress) return false;
        var level = unlocked.Level;
        // Level 1 of episode 3, if unlocked, gets the popup of the event itself. For level 5 of an
        // episode, level 4 is asked: while seconds remain until its next level opens, the
        // LevelLocked popup shows level 4.
        if (level is { LevelId: 1, EpisodeId: > 1 } && progress.IsLevelUnlocked(level))
            return Queue<EpisodePopup>(unlocked.Id, popup => popup.Level = level);
        return level > Level.Min && progress.GetSecondsToUnlockNextLevel(level.Prev()) > 0
            && Queue<EpisodePopup>(EventId.LevelLocked, popup => popup.Level = level.Prev());
    }

    private bool ShowNightmares(SpecialModeUnlock mode)
    {
        // Only the id SpecialModeUnlock has to pass these conditions; other ids of this class are
        // queued regardless.
        if (mode.Id == EventId.SpecialModeUnlock && !(NightmareMode.instance?.IsSupported == true && mode.ShowsPopup())) return true;
        return Queue<LevelNightmareUnlocked>(mode.Id, popup => (popup.FromLevel, popup.ToLevel) = (mode.From, mode.To));
    }

    private bool ShowItems(ItemEvent items)
    {
        // Three special boosters with a slot in one event give one machine popup, for the first of
        // them; ordinary products get one each.
        bool showedMachine = false;
        foreach (var product in items.ItemIds.Select(id => new ProductId(id)))
        {
            if (product == ProductId.StellarField || Products.instance?.Get(product) is null) continue;
            if (!ProductHelper.IsSpecialBooster(product)) Queue<ItemPopup>(items.Id, popup => popup.Product = product);
            else if (!showedMachine && SpecialBoosters.instance is { IsEnabled: true } machine && machine.GetNormalSlot(product) > 0)
                showedMachine = Queue<SpecialBoosterItemPopup>(EventId.SpecialBoosterUnlocked, popup => popup.Product = product);
        }
        return true;
    }

    /// <summary>Gold comes with the player's account.</summary>
    private static bool TakeChest(OrvioChestEvent chest)
    {
        foreach (var (id, amount) in chest.Rewards)
            if (!ProductHelper.IsGoldProduct(id)) Session.instance?.AddProductLocally(id, amount);
        return true;
    }

    private static bool AddHints(DynamicHintsEvent hints)
    {
        HintManager.Instance?.AddTips(hints.Tips);
        return true;
    }

    /// <summary>The player is put back to where the flight begins, but only if there is one to bring them forth again.</summary>
    private bool StartJourney(RocketJourneyEvent journey)
    {
        if (!HasScreenFor(journey.Id) || PlayerProgress.instance is not { } progress) return false;
        // Tracked first, since ForceCurrentLevel below replaces the level that is reported.
        TrackingEvents.instance?.RocketJourneyStart(journey.LastCurrentLevel, progress.CurrentLevel.ToInt());
        progress.SetLevelSkipping(false);
        progress.ForceCurrentLevel(new Level(journey.LastCurrentLevel));
        return Queue<FlowAction>(journey.Id, toEnd: true);
    }

    private bool HasScreenFor(EventId id) => map.GetActionForEvent(id) is not IgnoreEventAction;
}
