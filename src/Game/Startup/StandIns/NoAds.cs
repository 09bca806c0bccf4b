namespace Noxa;

/// <summary>No place shows ads.</summary>
internal sealed class NoAds : IAds
{
    public event AdPlaceCallback? OnAfterAdClosed
    {
        add { }
        remove { }
    }

    public event AdPlaceCallback? OnAdLoadFailed
    {
        add { }
        remove { }
    }

    public IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts) => null;

    public bool CanRetriggerCMP(string placeId) => false;

    public bool RequirementsMet(string placeId) => false;

    public IGameAdPlace? GetGameAdPlace(string placeId) => null;

    public void Started(string placeId)
    {
    }

    public void ClearEnabled()
    {
    }

    public bool PreloadAd(string place) => false;

    public void Offered(string place)
    {
    }

    public void Countdown(string place)
    {
    }
}
