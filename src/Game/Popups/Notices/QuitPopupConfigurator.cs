namespace Noxa;

/// <summary>Lets the player end the game, which needs none of its services.</summary>
public sealed class QuitPopupConfigurator : PopupConfigurator
{
    public Button LeaveButton = null!;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action) => LeaveButton.OnClick += LeaveButton.GetComponent<QuitButtonController>()!.Quit;
}
