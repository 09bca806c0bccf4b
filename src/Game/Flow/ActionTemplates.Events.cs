using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    public static readonly InteractivePopup ShowError = new() { Popup = NoticePopups.Error };

    public static readonly InteractivePopup ShowNoInternet = new() { Popup = NoticePopups.NoInternet };

    public static readonly InteractivePopup ShowNoLives = new() { Popup = NoticePopups.NoLives };

    /// <summary>Asks whether to leave the game.</summary>
    public static readonly InteractivePopup AskToQuit = new() { Popup = NoticePopups.Quit };

    /// <summary>Asks whether to give up the level.</summary>
    public static readonly InteractivePopup AskToLeaveLevel = new() { Popup = NoticePopups.LeaveLevel };

    public static readonly InteractivePopup ShowSettings = new() { Popup = SettingsPopup.Name };

    /// <summary>Tells how long the way to the next episode stays closed.</summary>
    public static readonly EpisodePopup ShowClosedGate = new() { Popup = NoticePopups.GateClosed };

    /// <summary>Every event that the game itself can note needs a line; those without a screen are ignored.</summary>
    private static EventToActionMap MapEvents() => new()
    {
        Map =
        [
            new(EventId.SugestNextLevel, PlayLevel),
            new(EventId.LevelLocked, ShowClosedGate),
            new(EventId.MapProgressAnimation, new MapProgressAnimation()),
            new(EventId.NoLives, ShowNoLives),
            .. Ignored(
                EventId.LevelUnlocked, EventId.SpecialModeUnlock, EventId.EpisodeCompleted, EventId.FriendsBeaten, EventId.FriendsPassed,
                EventId.ItemUnlocked, EventId.NightmareHatsRewardReceived, EventId.RewardFromServer30gp, EventId.ShowGoldMinePopup,
                EventId.OrvioTeam, EventId.GameCompleted, EventId.JustGotAHat, EventId.TutorialMapContinueJourney),
        ],
    };

    private static IEnumerable<EventToActionMap.Mapping> Ignored(params EventId[] events) =>
        events.Select(id => new EventToActionMap.Mapping(id, new IgnoreEventAction()));
}
