using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>Offers a package to those who have never paid.</summary>
public sealed class ShowStarterPackagePopup : PaidOfferPopup
{
    /// <summary>The place that brings the offer up.</summary>
    public LongEvent.Visibility Visibility;

    /// <summary>While it waited in the queue, the server may have withdrawn the offer for its place.</summary>
    public override void Start()
    {
        if (StarterPackageBaseConfigurator.OfferAt(Visibility) is null) State = ActionState.Ended;
        else base.Start();
    }
}
