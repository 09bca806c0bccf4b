namespace Noxa;

/// <summary>What showing an ad has earned the game.</summary>
/// <param name="Micros">Millionths of the currency.</param>
/// <param name="Currency">Three letters.</param>
/// <param name="Precision">How sure the network is.</param>
public readonly record struct AdValue(long Micros, string Currency, AdValuePrecision Precision);

public enum AdValuePrecision
{
    Unknown,
    Estimated,
    PublisherProvided,
    Precise,
}

/// <summary>The network's own idea of the reward; the game gives what its place promised.</summary>
public readonly record struct AdReward(double Amount, string Type);

/// <summary>A loaded ad, which can be shown once.</summary>
public interface IFullScreenAd
{
    /// <summary>The player sees it. One that doesn't say so is taken back after a while.</summary>
    event Action? Opened;

    event Action<string?>? FailedToShow;

    event Action? Closed;

    event Action<AdValue>? Paid;

    /// <summary>Who has served it.</summary>
    string Adapter { get; }

    /// <param name="earned">Called before it closes, if the player has watched enough.</param>
    void Show(Action<AdReward>? earned);

    void Destroy();
}
