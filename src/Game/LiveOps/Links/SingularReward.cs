/*
 * Takes reward codes from the installation link, launch link, later deep links and push messages,
 * and passes them on to RewardCodes.SetupReward. Links go through SetRewardIfPossible, which
 * filters and remembers them; push codes go straight to SetupReward. The installation code is kept
 * in a document and sent again at each start until OnRewardReceived marks it as received.
 */
namespace Noxa;

/// <summary>
/// Finds reward codes in the links and push messages that open the game. That of the link which has led to the installation counts until
/// the server has taken it.
/// </summary>
public sealed class SingularReward
{
    public const string CacheName = "Noxa.SingularReward.dat";
    private const string ReceivedKey = "ReceivedInstallReward", InstallKey = "InstallReward";
    private const string Parameter = RewardCodes.Key + "=", EscapedParameter = RewardCodes.Key + "%3D";

    public static SingularReward? instance;

    private readonly StateDocument Document;
    private readonly IRoutineHost RoutineHost;
    private readonly IncomingLinks Links;

    /// <summary>Short links of another service, which takes care of them itself.</summary>
    private readonly string IgnoredDomain;

    /// <summary>None when the document does not say: then nobody knows what was paid, and nothing is.</summary>
    private string? ReceivedInstallReward;
    /// <summary>
    /// The code that came with the installation, and the last one found in a link, which stops an
    /// immediate repeat.
    /// </summary>
    private string? installReward, lastReward;

    public SingularReward(IStatePersistence persistence, IRoutineHost routineHost, IConfig config, IncomingLinks links)
    {
        (Document, RoutineHost, Links) = (new StateDocument(CacheName, persistence), routineHost, links);
        IgnoredDomain = config.GetString("links.ignored_domain");
        // Subscribed before any link is read below, so that no answer to a code sent from here can
        // be missed.
        Synchronization.OnRewardReceived += OnRewardReceived;
        NoxaPushListener.OnNotificationRewardReceived += SetupReward;
        var kept = Document.Load("Failed to load singular reward cache.");
        // Without a stored object nothing has been received yet, so an installation code may be
        // sent; an object that lacks the key gives null, which holds it back.
        ReceivedInstallReward = kept.IsObject ? kept[ReceivedKey].TextOrNone : "";
        installReward = kept[InstallKey].TextOrNone;
        if (links.InstallUrl is { Length: > 0 } install) SetRewardIfPossible(install, isInstall: true);
        // Read after the installation link: if both carry the same code, lastReward already holds
        // it and the launch link does nothing.
        if (links.LaunchUrl is { Length: > 0 } launch) SetRewardIfPossible(launch, isInstall: false);
    }

    public static string? GetReward(string link)
    {
        // The text may itself be JSON; if it has the key, its value is the answer and the search
        // below is skipped.
        if (JsonNode.TryParse(link, out var json) && json.Has(RewardCodes.Key)) return json[RewardCodes.Key].TextOrNone;
        if (!link.Contains(Parameter, StringComparison.Ordinal) && !link.Contains(EscapedParameter, StringComparison.Ordinal)) return null;
        // Unescaping comes before cutting, so "reward%3DAB12%26x%3D1" becomes "reward=AB12&x=1"
        // and yields "AB12".
        string plain = Uri.UnescapeDataString(link);
        int start = plain.IndexOf(Parameter, StringComparison.OrdinalIgnoreCase);
        return start < 0 ? null : plain[(start + Parameter.Length)..].Split('&')[0];
    }

    /// <summary>Forgets the last link, so that the same one counts again.</summary>
    public void Reset() => lastReward = "";

    public void OnDeepLinkActivated(string url) => SetRewardIfPossible(url, isInstall: false);

    private void SetRewardIfPossible(string link, bool isInstall)
    {
        Logger.Log($"SingularReward - Received deeplink, isDeferred: {isInstall}");
        if (IgnoredDomain != "" && link.Contains(IgnoredDomain, StringComparison.Ordinal))
        {
            Logger.Log($"Links of {IgnoredDomain} are not read.");
            return;
        }
        if (GetReward(link) is not { Length: > 0 } found || found == lastReward) return;
        // Remembered as found, before quotation marks are removed, because the check above
        // compares the raw form.
        lastReward = found;
        string code = found.Replace("\"", "");
        if (isInstall)
        {
            Logger.Log("Reward setup - SetInstallReward");
            installReward = code;
            // Saved before sending, so that the code outlasts a game closed before the server
            // answers.
            Save();
        }
        // Ordinary links are always sent on from here; an installation code only if the record is
        // known and names another code.
        if (!isInstall || (ReceivedInstallReward is not null && ReceivedInstallReward != code)) SetupReward(code);
        Logger.Log("Reward base setup ended!");
    }

    private void SetupReward(string code) => RoutineHost.HostRoutine(RewardCodes.SetupReward(code, Links.LaunchUrl));

    private void OnRewardReceived(string reward)
    {
        // Answers to other codes pass through here too and must not mark the installation code as
        // received.
        if (reward != installReward) return;
        ReceivedInstallReward = reward;
        Save();
    }

    private void Save() => Document.Save(JsonNode.NewObject((ReceivedKey, ReceivedInstallReward), (InstallKey, installReward)));
}
