using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells how the player is known, and leads to the removal of all that.</summary>
public sealed class AccountsPopupConfigurator : PopupConfigurator
{
    public ShowPermanentRemovalConfirmPopup? RemovalConfirm;

    private AccountRemovalType RemovalType = AccountRemovalType.Devices;

    protected override bool CanConfigure => true;

    public void ShowConfirm()
    {
        if (RemovalConfirm is null) return;
        var question = DataAsset.Copy(RemovalConfirm);
        question.RemovalType = RemovalType;
        Actions.RunAction(question);
    }

    protected override void Configure(object? action)
    {
        if (action is AccountsPopup accounts) RemovalType = accounts.ShowApple ? AccountRemovalType.Apple : AccountRemovalType.Devices;
    }

    protected override void OnEnable() => PermanentRemovalConfirmPopupConfigurator.OnAccountRemove += AccountRemoved;

    protected override void OnDisable() => PermanentRemovalConfirmPopupConfigurator.OnAccountRemove -= AccountRemoved;

    private void AccountRemoved() => Actions.CloseThisPopup();
}
