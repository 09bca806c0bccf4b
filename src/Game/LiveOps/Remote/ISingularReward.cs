namespace Noxa;

/// <summary>Rewards that come with links from outside the game. Links open web pages on a desktop, never the game.</summary>
public interface ISingularReward
{
    /// <summary>Forgets the last link, so that the same one counts again.</summary>
    void Reset();
}

public sealed partial class SingularReward
{
    public static ISingularReward? instance;
}
