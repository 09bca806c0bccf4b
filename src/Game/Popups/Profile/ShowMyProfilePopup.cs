namespace Noxa.StateFlow;

/// <summary>Leads to the player's profile, if that can be changed now.</summary>
public sealed class ShowMyProfilePopup : Action
{
    public InteractivePopup? MyProfilePopup;

    /// <summary>Over the popup that is open, not after it.</summary>
    public bool StartInsteadOfQueue;

    public override bool IsDone => true;

    public override void Start()
    {
        if (MyProfilePopup is null || MyProfile.Instance?.IsEditable() != true) return;
        if (StartInsteadOfQueue) Flow.StartAction(Copy(MyProfilePopup));
        else Flow.QueueAction(Copy(MyProfilePopup));
    }
}
