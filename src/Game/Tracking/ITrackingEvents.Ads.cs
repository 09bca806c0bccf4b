namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void AdOffered(string placement);

    void AdClicked(string placement);
}

public sealed partial class TrackingEvents
{
    public void AdOffered(string placement) => Tell(provider => provider.AdOffered(placement));

    public void AdClicked(string placement) => Tell(provider => provider.AdClicked(placement));
}
