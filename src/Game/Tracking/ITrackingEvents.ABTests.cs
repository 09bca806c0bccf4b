namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>The player takes part in a test.</summary>
    void ABTest(string name, ABTest test);

    /// <summary>The gold shop was set up by the server.</summary>
    /// <param name="variant">Names the setup.</param>
    /// <param name="count">How many packages can be bought.</param>
    void ShopAvailable(string variant, int count);
}

public sealed partial class TrackingEvents
{
    public void ABTest(string name, ABTest test) => Tell(provider => provider.ABTest(name, test));

    public void ShopAvailable(string variant, int count) => Tell(provider => provider.ShopAvailable(variant, count));
}
