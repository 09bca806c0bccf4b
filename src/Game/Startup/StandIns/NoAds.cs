namespace Noxa;

/// <summary>No place shows ads.</summary>
internal sealed class NoAds : IAds
{
    public void ClearEnabled()
    {
    }
}
