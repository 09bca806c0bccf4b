using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows the starter package of the place that has brought the popup up.</summary>
public class StarterPackagePopupConfigurator : PopupConfigurator
{
    public StarterPackageBaseConfigurator BaseConfigurator = null!;

    protected override bool CanConfigure =>
        GoldProducts.instance is not null && Products.instance is not null && Player.instance is not null && Events.instance is not null;

    protected override void Configure(object? action) =>
        BaseConfigurator.Configure(action is ShowStarterPackagePopup popup ? popup.Visibility : LongEvent.Visibility.None);
}
