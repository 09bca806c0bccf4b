namespace Noxa;

/// <summary>Lets the player end the game, which needs none of its services.</summary>
public sealed class QuitPopupConfigurator : PopupConfigurator
{
    public Button LeaveButton = null!;

    protected override bool CanConfigure => true;

    /// <summary>The button works even while the start-up still keeps popups from being configured.</summary>
    protected override void Awake()
    {
        base.Awake();
        LeaveButton.OnClick += LeaveButton.GetComponent<QuitButtonController>()!.Quit;
    }

    protected override void Configure(object? action)
    {
    }
}
