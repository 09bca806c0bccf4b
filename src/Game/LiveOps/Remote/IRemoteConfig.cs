namespace Noxa.Remote;

/// <summary>Switches that the game's operators can turn from afar.</summary>
public interface IRemoteConfig
{
    void Initialize();

    void SetDefaults();

    void Fetch();

    /// <summary>Lets the values fetched last take effect.</summary>
    void Activate();

    string? TestProperty { get; }

    /// <summary>Sees no ads.</summary>
    bool PossiblePayer { get; }

    /// <summary>Seconds until the game may ask for a rating again; below 1 for three months.</summary>
    int AppRatingInterval { get; }

    bool AppRatingMultiple { get; }

    bool NewReviewMethod { get; }

    /// <summary>All keys with their current values, as JSON.</summary>
    string Dump();
}
