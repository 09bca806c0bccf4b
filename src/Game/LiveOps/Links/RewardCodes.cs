using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The way of a code from a link or a message to the server, which alone knows what it is worth. Codes stay out of the log.
/// </summary>
public static class RewardCodes
{
    /// <summary>Under this name links and messages carry one.</summary>
    public const string Key = "reward";

    /// <param name="reward">The code.</param>
    /// <param name="link">Where it comes from, for reports.</param>
    public static IEnumerator SetupReward(string reward, string? link)
    {
        Logger.Log("Reward setup - waiting for Synchronization instance");
        while (Synchronization.instance is null || TrackingEvents.instance is null) yield return null;
        Logger.Log("Reward setup - setting up reward");
        TrackingEvents.instance.RewardReceived(reward, link, "open", null);
        Synchronization.instance.SetReward(reward);
    }
}
