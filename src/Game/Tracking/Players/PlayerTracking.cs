using System.Globalization;

namespace Noxa.Backend.Internal;

/// <summary>Tells those who count players who plays here, and when that has changed.</summary>
/// <param name="tracking">Hears of changes.</param>
/// <param name="prefs">Remember the first and the last player of this device.</param>
/// <param name="player">Who plays now.</param>
/// <param name="installation">What names this device.</param>
/// <param name="trackers">Those who count.</param>
public sealed class PlayerTracking(
    TrackingEvents tracking, IPlayerPrefs prefs, IPlayer player, SystemFingerprint installation, IReadOnlyList<IPlayerTracker> trackers)
{
    private const string LastIdKey = "backendIdBackup";
    private const string FirstIdKey = "oldBackendIdBackup";

    /// <summary>Accounts up to this one are older than the game's present edition.</summary>
    private const long LastOldAccount = 3147176;

    private bool InstallChangedTrackingSent;
    private bool LaunchTrackingSent;

    /// <summary>At the start: a player who is known already counts from the first report on.</summary>
    public void Introduce()
    {
        if (player.Id.IsValid) Tell(isOldUser: false);
    }

    public void UpdateTrackingId()
    {
        bool isOldUser = player.Id.IsValid && NoteChange(player.Id.Id.ToString(CultureInfo.InvariantCulture));
        tracking.SetUserPropertyPayer(player.IsPaying);
        Tell(isOldUser);
        tracking.SetInitialized();
    }

    /// <summary>Once in a run, as soon as the player has an id.</summary>
    public void TrackInstallAndLaunch()
    {
        if (!player.Id.IsValid || LaunchTrackingSent) return;
        LaunchTrackingSent = true;
        string user = player.Id.Id > LastOldAccount ? "new" : "old";
        if (installation.IsFirstLaunch)
            foreach (var tracker in trackers) tracker.Install(null, user);
        foreach (var tracker in trackers) tracker.LaunchNoxa(user);
    }

    public void SendAwaiting()
    {
        foreach (var tracker in trackers) tracker.SendAwaiting();
    }

    private void Tell(bool isOldUser)
    {
        string socialId = Facebook.instance?.Id ?? "";
        if (socialId == "") socialId = PlayerProfiles.instance?.GetFacebookIdForId(player.Id).Id ?? "";
        var id = new TrackingId
        {
            BackendUserId = player.Id,
            FacebookId = socialId,
            LoggedInToFacebook = Facebook.instance?.IsLoggedIn == true,
            LocalId = installation.LocalId,
            ClientInfo = installation.Client,
            Version = BuildInfo.instance?.BuildString ?? "",
            IsOldUser = isOldUser,
        };
        foreach (var tracker in trackers)
        {
            tracker.SetTrackingId(id);
            if (tracker.IsInitialized) continue;
            tracker.Initialize();
            tracking.AddProvider(tracker);
        }
    }

    /// <summary>A change is reported once in a run, as one from the last player or from the first.</summary>
    /// <returns>Whether somebody else was the first to play on this device.</returns>
    private bool NoteChange(string id)
    {
        string? last = prefs.GetString(LastIdKey, "");
        if (!string.IsNullOrEmpty(last) && last != id)
        {
            InstallChangedTrackingSent = true;
            tracking.InstallChangedBackendId(last, id);
            tracking.SetUserPropertyOldUser(true);
        }
        if (last != id) prefs.SetString(LastIdKey, id);
        if (!prefs.HasKey(FirstIdKey))
        {
            prefs.SetString(FirstIdKey, id);
            return false;
        }
        string first = prefs.GetString(FirstIdKey, "") ?? "";
        if (first != id && !InstallChangedTrackingSent)
        {
            InstallChangedTrackingSent = true;
            tracking.InstallChangedBackendIdFB(first, id);
        }
        return first != id;
    }
}
