namespace Noxa;

/// <summary>Where ads come from.</summary>
public interface IAdNetwork
{
    /// <summary>Called once, when the player's consent allows it.</summary>
    /// <param name="appId">The network's name of the game.</param>
    void Initialize(string appId);

    /// <param name="format">The kind of ad.</param>
    /// <param name="adUnit">The network's name of the place.</param>
    /// <param name="answer">Called on the main thread, with the ad or with what went wrong.</param>
    void Load(AdType format, string adUnit, Action<IFullScreenAd?, string?> answer);

    /// <summary>Opens the network's own tool for testers.</summary>
    /// <param name="closed">Gets what went wrong, if anything.</param>
    void ShowInspector(Action<string?> closed) => closed("The network has none.");
}

/// <summary>A host that has ads fills the slot before the game starts.</summary>
public static class AdNetwork
{
    public static IAdNetwork? instance;
}
