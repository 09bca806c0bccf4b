namespace Noxa.Backend.Internal;

/// <summary>Who plays, and on which installation, as reports say it.</summary>
public sealed partial record TrackingId
{
    public PlayerId BackendUserId { get; init; }

    public string LocalId { get; init; } = "";

    public string FacebookId { get; init; } = "";

    public bool LoggedInToFacebook { get; init; }

    public string ClientInfo { get; init; } = "";

    public string Version { get; init; } = "";

    /// <summary>Another player was here before.</summary>
    public bool IsOldUser { get; init; }
}
