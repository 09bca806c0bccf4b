namespace Noxa.Server;

public abstract class Round : Run
{
    /// <summary>It has begun, and the player has not heard of its end.</summary>
    public bool IsOpen { get; set; }

    public int Amount { get; set; }

    public int RewardsCount { get; set; }
}
