namespace Noxa;

/// <summary>Who plays, and what they have to play with.</summary>
public interface IPlayer
{
    int Gold { get; }

    PlayerId Id { get; }

    int Lives { get; }

    string? Language { get; }

    /// <summary>Up to here lives come back by themselves.</summary>
    int MaxLives { get; }

    bool IsPaying { get; }

    bool IsFan { get; }

    /// <summary>Unlimited play: losing a life costs nothing.</summary>
    bool IsImmortal { get; }

    /// <summary>0 while no life is on its way; can be negative for a moment when one is due.</summary>
    long NextLifeRegenerationInSeconds { get; }

    long ImmortalityTimeLeftInSeconds { get; }

    int LifeRegenerationIntervalSeconds { get; }
}
