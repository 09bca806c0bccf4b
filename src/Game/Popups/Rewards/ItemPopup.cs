namespace Noxa.StateFlow;

/// <summary>Shows something that the player gets, or can get for watching an ad.</summary>
public sealed class ItemPopup : InteractivePopup
{
    public ProductId Product;
    public int Amount;
    public bool RunImmediately;
    public bool RewardReceivedAction;

    /// <summary>The place of the ad that pays for it, if one does.</summary>
    public string AdPlace = "";

    public Reward.State RewardState;
    public bool HideDescription;
    public System.Action? OnCloseAction;
    public bool RespectTryAgainSettings;

    /// <summary>The map's counter waits for it already.</summary>
    public bool IsHeldBack;

    /// <summary>The newcomer's first gold is no wage for the ad that comes with it.</summary>
    public bool IsFirstGold => AdPlace == AdPlaces.REWARD_FOR_AD
        && PlayerProgress.instance?.CurrentLevel <= AdRequirements.REWARD_FOR_AD_MIN_LEVEL;

    /// <summary>The player has it, whatever becomes of an ad.</summary>
    public bool IsGranted => RewardState == Reward.State.Received && (AdPlace == "" || IsFirstGold);

    /// <summary>A code that brings nothing is answered only once, too.</summary>
    public override bool IsOwed => IsGranted || RewardState != Reward.State.Received;

    public override void Start()
    {
        if (IsFirstGold && !this.CanOfferAd(AdPlace)) AdPlace = "";
        if (AdPlace == "" || this.CanOfferAd(AdPlace))
        {
            base.Start();
            return;
        }
        State = ActionState.Ended;
        Ads.instance?.Skip(AdPlace);
    }
}
