using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>Offers a package to those who have never paid.</summary>
public sealed class ShowStarterPackagePopup : PaidOfferPopup
{
    /// <summary>The place that brings the offer up.</summary>
    public LongEvent.Visibility Visibility;

    protected override bool IsStillOffered => StarterPackageBaseConfigurator.OfferAt(Visibility) is not null;
}
