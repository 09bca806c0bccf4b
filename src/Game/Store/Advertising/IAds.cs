namespace Noxa;

/// <summary>The places where ads may be shown.</summary>
public partial interface IAds
{
    /// <summary>These, and no others.</summary>
    void ToggleAds(AdPlace[] places);

    void ClearEnabled();

    /// <returns>Whether loading has begun.</returns>
    bool PreloadAd(string place);
}
