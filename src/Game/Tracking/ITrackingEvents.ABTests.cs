namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>The player takes part in a test.</summary>
    void ABTest(string name, ABTest test);
}

public sealed partial class TrackingEvents
{
    public void ABTest(string name, ABTest test) => Tell(provider => provider.ABTest(name, test));
}
