namespace Noxa;

public partial class Reachability
{
    /// <summary>While there is none, the game is offline.</summary>
    public static IReachability? instance;
}
