namespace Noxa.Backend.Internal;

/// <summary>A service outside the game that counts players and gets the reports.</summary>
public interface IPlayerTracker : ITrackingEvents
{
    bool IsInitialized { get; }

    void Initialize();

    void SetTrackingId(TrackingId id);

    /// <param name="source">What led the player to the game; null when nobody knows.</param>
    /// <param name="user">"new" or "old".</param>
    void Install(string? source, string user);

    void LaunchNoxa(string user);

    /// <summary>Sends what had to wait for the social network.</summary>
    void SendAwaiting();
}
