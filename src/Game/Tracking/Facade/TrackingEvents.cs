using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>Hands every report to each registered provider, in the order in which they came.</summary>
public sealed partial class TrackingEvents : ITrackingEvents
{
    public static TrackingEvents? instance;

    private readonly List<ITrackingEvents> Providers = [];

    /// <summary>Names this run in reports and logs.</summary>
    public string TrackingSessionId { get; } = HashGenerator.CreateWithPrefix("Session").GetNextHash();

    public string SessionId { get; } = HashGenerator.CreateWithPrefix("SessionId").GetNextHash();

    public bool Initialized { get; private set; }

    /// <summary>How reports name the place where an account is removed.</summary>
    public static string GetNetwork(AccountRemovalType type) => type switch
    {
        AccountRemovalType.Apple => "apple",
        AccountRemovalType.Devices => "facebook",
        _ => throw new ArgumentException("Can't recognize network in tracking!"),
    };

    public void AddProvider(ITrackingEvents provider) => Providers.Add(provider);

    public void RemoveProvider(ITrackingEvents provider) => Providers.Remove(provider);

    public void SetInitialized() => Initialized = true;

    private void Tell(Action<ITrackingEvents> report)
    {
        foreach (var provider in Providers) report(provider);
    }
}
