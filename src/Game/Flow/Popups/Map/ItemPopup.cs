namespace Noxa.StateFlow;

/// <summary>Shows something that the player gets.</summary>
public sealed class ItemPopup : InteractivePopup
{
    public ProductId Product;
    public int Amount;
    public bool RunImmediately;
    public bool RewardReceivedAction;

    /// <summary>The place of the ad that pays for it, if one does.</summary>
    public string AdPlace = "";

    public bool HideDescription;
    public System.Action? OnCloseAction;
    public bool AdOffered;
    public bool RespectTryAgainSettings;

    public override void Start()
    {
        // No place shows ads, so nothing that an ad would pay for is on offer.
        if (AdPlace == "") base.Start();
        else State = ActionState.Ended;
    }
}
