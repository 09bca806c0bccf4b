/*
 * Holds the templates for these features and links them to their follow-up actions in two ways.
 * Links to templates declared further up are set in the initializers, which run from top to
 * bottom, so a template must stay above those that name it. JoinFeatures sets the remaining links,
 * among them those to templates declared elsewhere in the class, and has to run once all the
 * static fields are filled.
 */
using Noxa.Backend.Events;
using Noxa.Ui;

namespace Noxa.StateFlow;

/// <summary>Features beside the levels: the gold mine, the booster machine, events and the team.</summary>
public static partial class ActionTemplates
{
    /// <summary>
    /// Has to stay above BuyWagon, whose initializer takes this reference for the screen after the
    /// refresh. Below it, the link would be null.
    /// </summary>
    public static readonly ShowGoldMinePopup ShowGoldMine = new() { Popup = GoldMinePopup.Name };

    public static readonly GoldMineCollect CollectGoldMine = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Pays for the wagon, and shows the mine at work.</summary>
    public static readonly ProductBuyForGold BuyWagon = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        BuyMode = BuyMode.OnlineOnly,
        OnSuccess = new GoldMinePopupRefresh { LoadingScene = LoadingPopupScene.Name, TrackCartPurchase = true, OnSuccess = ShowGoldMine },
    };

    /// <summary>Whoever runs it says where the diamonds come from.</summary>
    public static readonly SpecialBoostersCollect CollectDiamonds =
        new(SpecialBoostersCollectionSource.UpdateOnly) { LoadingScene = LoadingPopupScene.Name };

    /// <summary>
    /// OfferMachineRestore takes this as its RestoreAction, so it has to be declared first.
    /// </summary>
    public static readonly RestoreSpecialBoostersMachine RestoreMachine = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Follows a lost level that has taken the machine's boosters.</summary>
    public static readonly RestoreSpecialBoostersMachinePopup OfferMachineRestore =
        new() { Popup = BoosterMachinePopups.Restore, RestoreAction = RestoreMachine };

    public static readonly SpecialBoosterItemPopup ShowMachineBooster = new() { Popup = BoosterMachinePopups.Unlocked };

    /// <summary>Shows any product that the player has been given. The giver fills in which.</summary>
    public static readonly ItemPopup ShowGift = new() { Popup = GiftPopups.Gift };

    /// <summary>
    /// Answers the start, end and reward events of the coins alike, so the popup itself has to tell
    /// them apart. The extra promotion has its own template below.
    /// </summary>
    public static readonly CoinsPopup ShowCoins = new() { Popup = CoinsPopups.Journey };

    public static readonly ExtraCoinsPopup ShowExtraCoins = new() { Popup = CoinsPopups.Extra };

    public static readonly SpecialItemsPopup ShowSpecialItems = new() { Popup = FestivalPopup.Name };

    public static readonly ShowWheelOfFortunePopup ShowWheel = new() { Popup = WheelPopups.Wheel };

    /// <summary>
    /// The gold wheel in here is a separate object from ShowWheel, with GoldVariant set. Changes to
    /// one don't reach the other.
    /// </summary>
    public static readonly QueueStoreSpecialSaleAction ShowSale = new()
    {
        ShowSalePopup = new PaidOfferPopup { Popup = TimedPackagePopup.Name, Needs = EventId.SpecialGoldPackageWithTimer },
        ShowGoldWheelOfFortunePopup = new ShowWheelOfFortunePopup { Popup = WheelPopups.GoldWheel, GoldVariant = true },
    };

    public static readonly ShowStarterPackagePopup ShowStarterPackage =
        new() { Popup = StarterPackagePopup.Name, Visibility = LongEvent.Visibility.Popup };

    /// <summary>
    /// Differs from ShowStarterPackage in Visibility alone. The StarterPackage event leads to that
    /// one, not to this.
    /// </summary>
    public static readonly ShowStarterPackagePopup ShowStarterPackageFromMap =
        new() { Popup = StarterPackagePopup.Name, Visibility = LongEvent.Visibility.Map };

    /// <summary>
    /// Needs names the same event that MapEvents ties to this popup, so the two have to change
    /// together.
    /// </summary>
    public static readonly PaidOfferPopup ShowSpecialSale = new() { Popup = SpecialSalePopup.Name, Needs = EventId.SpecialSaleEvent };

    /// <summary>
    /// Named by the initializer of ShowTeamProgress, and so must stay above it.
    /// </summary>
    public static readonly ShowOrvioTeamPopup ShowTeam = new() { Popup = TeamPopup.Name };

    public static readonly ShowAskForItemSuggestionPopup SuggestAskingTeam = new() { Popup = TeamInfoPopups.Ask };

    /// <summary>Leads to the team, or to what is still missing for it.</summary>
    public static readonly QueueOrvioTeamProgressAction ShowTeamProgress = new()
    {
        ShowBenefitsPopupAction = new InteractivePopup { Popup = TeamInfoPopups.Benefits },
        ShowOrvioTeamUnlocked = new InteractivePopup { Popup = TeamInfoPopups.UnlockInfo },
        ShowOrvioTeamPopupAction = ShowTeam,
        ShowOrvioTeamUnlockInfoAction = new InteractivePopup { Popup = TeamInfoPopups.UnlockInfo },
    };

    public static readonly ItemPopup ShowTeamReward = new() { Popup = TeamInfoPopups.Reward };

    public static readonly ShowMyProfilePopup ShowMyProfile = new() { MyProfilePopup = new InteractivePopup { Popup = ProfilePopup.Name } };

    /// <summary>Takes what friends have sent. The asker fills in what.</summary>
    public static readonly OrvioTeamRequestGet TakeFromTeam = new() { LoadingScene = LoadingPopupScene.Name };

    private static void JoinFeatures()
    {
        // OnSuccess is reached through a cast because OnFailure belongs to the loading popup. The
        // cast throws if BuyWagon is ever given a follow-up of another type.
        CollectGoldMine.OnFailure = ((LoadingPopup)BuyWagon.OnSuccess!).OnFailure = ShowError;
        (BuyWagon.OnFailure, BuyWagon.OnNoInternet, BuyWagon.OnError) = (ShowGoldShop, ShowNoInternet, ShowError);
        // Closing the offer without restoring leads on to what follows a lost level.
        OfferMachineRestore.CloseAction = AfterLoss;
        ShowCoins.OnNoInternet = ShowSpecialItems.OnNoInternet = ShowNoInternet;
        (BuyGold.OnTimeBMPurchase, BuyGold.OnFreeSpinPurchase) = (CollectDiamonds, ShowWheel);
    }
}
