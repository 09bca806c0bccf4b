namespace Noxa;

public interface IPlayerState : IPlayer
{
    /// <summary>
    /// The life that was taken last is one beyond those that come back by themselves: there were more than these, or gifts have filled them
    /// up since. If it is given back, it has its place behind them.
    /// </summary>
    bool LifeTakenAsExtra { get; }

    /// <summary>A negative amount takes gold; there is never less than none.</summary>
    void AddGold(int amount);

    /// <param name="amount">Negative to take lives, which costs an immortal player nothing.</param>
    /// <param name="asExtraLives">Lets the lives go beyond those that come back by themselves.</param>
    void AddLives(int amount, bool asExtraLives);

    void AddImmortality(int immortalitySeconds);

    /// <summary>Takes over an account as the server or an earlier edition knows it.</summary>
    void Merge(PlayerId newId, int lives, int maxLives, int gold, int immortalitySeconds, int nextRegenerationSeconds, bool isPaying,
        bool isFan);
}
