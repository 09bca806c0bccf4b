namespace Noxa;

public partial interface ISpecialBoostersState
{
    /// <summary>The server knows more about the machine than the game.</summary>
    bool NeedsRefresh { get; set; }

    /// <summary>Diamonds that the player may collect now.</summary>
    int AvailableToCollectAmount { get; }

    int CollectedAmount { get; }

    /// <summary>Diamonds that start the machine.</summary>
    int TargetAmount { get; }

    /// <summary>Brings back the boosters that a lost level has taken.</summary>
    void Restore();
}
