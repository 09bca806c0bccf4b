namespace Noxa.Backend.Internal;

/// <summary>A service outside the game that counts players and gets the reports.</summary>
public interface IPlayerTracker : ITrackingEvents
{
    bool IsInitialized { get; }

    void Initialize();

    void SetTrackingId(TrackingId id);

    void LaunchNoxa(string user);

    /// <summary>Sends what had to wait for the social network.</summary>
    void SendAwaiting();
}
