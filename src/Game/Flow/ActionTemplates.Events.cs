/*
 * Holds the templates for notices and questions, and ties each server event to the action that
 * answers it. MapEvents builds that table from templates all over this partial class, so it has to
 * run after their static initializers, or it would store null for those not yet set. FriendEvents
 * adds its lines in the middle. The closing lines give every EventId an IgnoreEventAction, even
 * those mapped above: NoLives, for instance, stands there first with ShowNoLives and again with
 * the ignoring action. A new mapping must therefore stand above them to have an effect.
 */
using Noxa.Backend.Events;
using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    /// <summary>
    /// JoinFeatures hands this one object to the gold mine's collecting, to the refresh after a
    /// wagon is bought and to the purchase's OnError. A change to its settings shows in all three.
    /// </summary>
    public static readonly InteractivePopup ShowError = new() { Popup = NoticePopups.Error };

    /// <summary>
    /// MapEvents has no line that leads here, so a failed save has to be reported by code that runs
    /// a copy itself.
    /// </summary>
    public static readonly InteractivePopup ShowSaveFailed = new() { Popup = NoticePopups.SaveFailed };

    /// <summary>
    /// Shared as the OnNoInternet of BuyWagon, ShowCoins, ShowSpecialItems and InviteAtNetwork. The
    /// Join methods set those links, so it must exist before they run.
    /// </summary>
    public static readonly InteractivePopup ShowNoInternet = new() { Popup = NoticePopups.NoInternet };

    /// <summary>Sells lives.</summary>
    public static readonly InteractivePopup ShowNoLives = new() { Popup = MoreLivesPopup.Name };

    /// <summary>Shows the terms of use, which every player accepts once.</summary>
    public static readonly InteractivePopup AskForTerms = new() { Popup = NoticePopups.Terms };

    /// <summary>Asks whether to leave the game.</summary>
    public static readonly InteractivePopup AskToQuit = new() { Popup = NoticePopups.Quit };

    /// <summary>Asks whether to give up the level.</summary>
    public static readonly LeaveLevel AskToLeaveLevel = new() { Popup = NoticePopups.LeaveLevel };

    /// <summary>
    /// Needs nothing filled in, unlike ShowGift, whose giver names a product. A plain copy is ready
    /// to run.
    /// </summary>
    public static readonly InteractivePopup ShowSettings = new() { Popup = SettingsPopup.Name };

    /// <summary>Tells how far the player is with the nightmares.</summary>
    public static readonly NightmareRewardPopup ShowHats = new() { Popup = NightmarePopups.Reward };

    /// <summary>
    /// MapEvents leads neither here nor to the mini map below, so both depend on other callers to
    /// run a copy.
    /// </summary>
    public static readonly InteractivePopup ShowProgressInfo = new() { Popup = ProgressInfoPopup.Name };

    public static readonly InteractivePopup ShowMiniMap = new() { Popup = MiniMapPopup.Name };

    /// <summary>
    /// IsToldOnce is also set on the message, proposal and rocket journey popups in MapEvents, but
    /// those are built inside the table, while this one is a field and has no line there.
    /// </summary>
    public static readonly ShowAppUpdatePopup ShowAppUpdate = new() { Popup = NoticePopups.Update, IsToldOnce = true };

    public static readonly InteractivePopup ShowHelp = new() { Popup = HelpPopups.Help };

    /// <summary>Tells how long the way to the next episode stays closed, or that it is open.</summary>
    public static readonly EpisodePopup ShowClosedGate = new()
    {
        Popup = EpisodePopups.Locked,
        OnUnlocked = new EpisodePopup { Popup = EpisodePopups.Unlocked },
    };

    /// <summary>The screen of each event. Those without one still change what they change.</summary>
    private static EventToActionMap MapEvents() => new()
    {
        Map =
        [
            new(EventId.SugestNextLevel, PlayLevel),
            new(EventId.LevelLocked, ShowClosedGate),
            new(EventId.LevelUnlocked, new EpisodePopup { Popup = EpisodePopups.Unlocked }),
            new(EventId.EpisodeCompleted, new EpisodePopup { Popup = EpisodePopups.Completed }),
            new(EventId.MapProgressAnimation, new MapProgressAnimation()),
            new(EventId.TutorialMapContinueJourney, new MapTutorial { TutorialName = MapController.JourneyTutorial }),
            new(EventId.CollectHudRewards, new AnimateContainerContent()),
            new(EventId.NoLives, ShowNoLives),
            new(EventId.ShowTermsPopup, AskForTerms),
            new(EventId.ItemUnlocked, new ItemPopup { Popup = RewardPopups.ItemUnlocked }),
            new(EventId.FanpageRewardReceived, ShowGift),
            new(EventId.FriendsCollectionReward, ShowGift),
            new(EventId.GoldProductsSetup, ShowGoldShop),
            new(EventId.SpecialGoldPackage, ShowGoldShop),
            new(EventId.RewardFromServer30gp,
                new ItemPopup { Popup = GiftPopups.Gift, Product = ProductId.GoldBar, Amount = GoldEvent.UsualReward }),
            new(EventId.RewardFromServerGoldForBoosterTutorial, new ItemPopup { Popup = GiftPopups.Gift, Product = ProductId.GoldBar }),
            new(EventId.NightmareHatsRewardReceived, new ItemPopup { Popup = NightmarePopups.RewardReceived, Product = ProductId.GoldBar }),
            new(EventId.JustGotAHat, ShowHats),
            new(EventId.SpecialModeUnlock, new LevelNightmareUnlocked { Popup = NightmarePopups.Unlocked }),
            new(EventId.MessageToTheUser, new MessageToUserPopup { Popup = NoticePopups.Message, IsToldOnce = true }),
            new(EventId.ContentSuggest, new ContentSuggestPopup { Popup = NoticePopups.Proposal, IsToldOnce = true }),
            new(EventId.RatingSuggestion, new HandleRatingAction { NewFlowAction = Rate, OldFlowAction = AskForRating }),
            new(EventId.GameCompleted, new InteractivePopup { Popup = FarewellPopup.Name }),
            new(EventId.UnlimitedNightmareUnlock, new LevelNightmareUnlocked { Popup = NightmarePopups.Unlocked }),
            new(EventId.FanpageRewardAlreadyReceived, ShowGift),
            new(EventId.FanpageRewardExpired, ShowGift),
            new(EventId.SpecialBoosterUnlocked, ShowMachineBooster),
            new(EventId.ShowAdShowConfirmPopup, AskForAd),
            new(EventId.ShowFlyingBMPopup, OfferFlyingBooster),
            new(EventId.CoinsStartOrContinue, ShowCoins),
            new(EventId.CoinsEnd, ShowCoins),
            new(EventId.CoinsReward, ShowCoins),
            new(EventId.CoinsExtraPromo, ShowExtraCoins),
            new(EventId.SpecialItemsStartOrContinue, ShowSpecialItems),
            new(EventId.SpecialItemsReward, ShowSpecialItems),
            new(EventId.RocketJourney, new InteractivePopup { Popup = RocketJourneyPopup.Name, IsToldOnce = true }),
            new(EventId.TutorialMapGoldMineUncovered, new MapTutorial { TutorialName = EventProcessor.GoldMineTutorial }),
            new(EventId.ShowGoldMinePopup, ShowGoldMine),
            new(EventId.ShowWheelOfFortunePopup, ShowWheel),
            new(EventId.SpecialGoldPackageWithTimer, ShowSale),
            new(EventId.SpecialSaleEvent, ShowSpecialSale),
            new(EventId.StarterPackage, ShowStarterPackage),
            .. FriendEvents(),
            new(EventId.MobilePromo, new MobilePromo { Popup = BrowserPopups.Phone }),
            new(EventId.ShowPushNotificationPopup, new ShowPushNotificationPopup { Popup = BrowserPopups.News }),
            new(EventId.OrvioTeam, ShowTeam),
            new(EventId.ShowMyProfileEvent, ShowMyProfile),
            new(EventId.OrvioTeamPromo, ShowTeamProgress.ShowBenefitsPopupAction),

            // The first line of a kind counts.
            .. Enum.GetValues<EventId>().Select(id => new EventToActionMap.Mapping(id, new IgnoreEventAction())),
        ],
    };
}
