using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The last question before everything that the player has reached is gone.</summary>
public sealed class PermanentRemovalConfirmPopupConfigurator : PopupConfigurator
{
    public PermanentlyRemove? RemoveAction;

    /// <summary>Leads to the support's page; gone when this build has none.</summary>
    public SceneObject? SupportButton;

    private AccountRemovalType RemovalType = AccountRemovalType.Devices;

    public delegate void RemoveCallback();

    /// <summary>The player wants it, in one way or the other.</summary>
    public static event RemoveCallback? OnAccountRemove;

    private static string SupportPage => Config.instance?.GetString(Config.RemoveAccountUrl) ?? "";

    protected override bool CanConfigure => true;

    public void Remove()
    {
        OnAccountRemove?.Invoke();
        Actions.CloseThisPopup();
        if (RemoveAction is null) return;
        var removal = DataAsset.Copy(RemoveAction);
        removal.RemovalType = RemovalType;
        Actions.RunAction(removal);
    }

    public void OpenUrl()
    {
        Actions.CloseThisPopup();
        Platform.OpenURL(SupportPage);
        OnAccountRemove?.Invoke();
    }

    public void TrackCancel() => Track("cancel");

    protected override void Configure(object? action)
    {
        if (action is ShowPermanentRemovalConfirmPopup question) RemovalType = question.RemovalType;
        if (SupportButton.IsAlive()) SupportButton.Active = SupportPage != "";
        Track("attempt");
    }

    private void Track(string status) =>
        TrackingEvents.instance?.NetworkSocialRemove(TrackingEvents.GetNetwork(RemovalType), status, networksLeft: 0);
}
