namespace Noxa;

/// <summary>Something that is given to players from outside the game.</summary>
public static partial class Reward
{
    public enum State
    {
        Received = 0,
        AlreadyReceived = 1,
        Expired = 2,
    }
}
