using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Shows the starter package within another popup, if that place has one.</summary>
public sealed class StarterPackageElementConfigurator : StarterPackagePopupConfigurator
{
    public LongEvent.Visibility Visibility;

    protected override void Configure(object? action)
    {
        BaseConfigurator.SceneObject.Active = StarterPackageBaseConfigurator.OfferAt(Visibility) is not null;
        if (BaseConfigurator.SceneObject.Active) BaseConfigurator.Configure(Visibility);
    }
}
