namespace Noxa.StateFlow;

/// <summary>Shows the player's team of friends.</summary>
public sealed class ShowOrvioTeamPopup : InteractivePopup
{
    /// <summary>Proposed at once.</summary>
    public RewardItem? SuggestSendAskItem;

    public bool TriggeredFromLevelFailed;

    /// <summary>Begins with what friends ask for.</summary>
    public bool ForceRequests;

    public RestoreSpecialBoostersMachinePopup? RestoreSBMAction;

    /// <summary>Follows the question for a name. Whoever gives none does not get in.</summary>
    public bool NeedsProfile;

    /// <summary>The map's counter waits for the week's reward.</summary>
    public override bool IsOwed => OrvioTeamManager.instance?.HoldsBackReward == true;

    public override void Start()
    {
        if (NeedsProfile && MyProfile.Instance?.IsSetup() != true) State = ActionState.Ended;
        else base.Start();
    }
}
