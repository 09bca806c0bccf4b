namespace Noxa;

/// <summary>A spot of the game that may show ads, and how many of them.</summary>
public record AdPlace(string Name)
{
    /// <summary>Ads within one <see cref="Interval"/>.</summary>
    public int MaxAmount { get; init; }

    /// <summary>Seconds.</summary>
    public int Interval { get; init; }
}

/// <summary>A place whose ads are rewarded by the server.</summary>
public sealed record RewardAdPlace(string Name, RewardItem Reward) : AdPlace(Name);

/// <summary>The ads seen at a place since its interval began.</summary>
/// <param name="Counter">How many.</param>
/// <param name="StartTimestamp">Unix seconds.</param>
public sealed record AdCounter(int Counter, long StartTimestamp);

/// <summary>How many more chances a place lets pass before it shows an ad.</summary>
public sealed record AdCountdown(int Countdown);
