using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    /// <summary>Shows an ad. Buttons fill in which, and what it gives.</summary>
    public static readonly WatchAd ShowAd = new();

    /// <summary>Shows an ad between two screens, if one is ready. The switch fills in the place.</summary>
    public static readonly StartInterstitialAd ShowAdBetween = new() { WatchAd = ShowAd };

    /// <summary>Asks once more whether ads may know the player.</summary>
    public static readonly CMPRetrigger AskAboutAds = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Waits for the first answer to that.</summary>
    public static readonly CMPWaitForForm WaitForAnswerAboutAds = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Asks whether the player wants to see an ad. The asker fills in which, and what it gives.</summary>
    public static readonly ItemPopup AskForAd = new() { Popup = AdConfirmPopup.Name, RewardReceivedAction = true };

    /// <summary>Offers an amulet for an ad after a lost level.</summary>
    public static readonly ItemPopup OfferAmulet = new() { Popup = GiftPopups.Amulet };

    /// <summary>What whoever catches the flying machine is offered.</summary>
    public static readonly ShowFlyingRewardPopup OfferFlyingBooster = new() { Popup = FlyingBoosterMachine.RewardPopup, IsBM = true };

    private static void JoinAds()
    {
        (ToMap.InterstitialAd, StartLevel.InterstitialAd) = (ShowAdBetween, ShowAdBetween);
        (EndLevel.WatchAdAction, EndLevel.ShowAdConfirmAction) = (ShowAd, AskForAd);
        EndLevel.AdRewardAction = ShowGift;
    }
}
