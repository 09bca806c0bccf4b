namespace Noxa;

public enum NewsUpdateType
{
    Levels = 0,
    Tournament = 1,
    NightmareLevels = 2,
}

/// <summary>What one message of the server has told about several members of the team.</summary>
public interface INewsUpdate
{
    NewsUpdateType Type { get; }

    bool WasRead { get; set; }

    IReadOnlyCollection<PlayerId> Players { get; }

    int Count => Players.Count;

    /// <summary>Hides the others until somebody has introduced them.</summary>
    void ShowOnly(Func<PlayerId, bool> isKnown);
}
