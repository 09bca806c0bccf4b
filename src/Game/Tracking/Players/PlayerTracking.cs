using System.Globalization;
using Noxa.Tracking;

namespace Noxa.Backend.Internal;

/// <summary>Holds the providers of reports, and tells them who plays here and when that has changed.</summary>
public sealed class PlayerTracking
{
    public const string LastIdKey = "backendIdBackup";
    public const string FirstIdKey = "oldBackendIdBackup";

    /// <summary>Accounts up to this one are older than the game's present edition.</summary>
    private const long LastOldAccount = 3147176;

    private readonly TrackingEvents tracking;
    private readonly IPlayerPrefs prefs;
    private readonly IPlayer player;
    private readonly SystemFingerprint installation;
    private readonly FirebaseTrackingProvider firebase;
    private readonly FacebookTrackingProvider facebook;
    private readonly DevToDevTrackingProvider devToDev;
    private SingularTracking? singular;
    private bool InstallChangedTrackingSent;
    private bool LaunchTrackingSent;

    /// <summary>Registers the providers. The one that counts by accounts comes at once only when the player has one.</summary>
    public PlayerTracking(
        TrackingEvents tracking, IPlayerPrefs prefs, IPlayer player, SystemFingerprint installation, ReportOutbox outbox)
    {
        (this.tracking, this.prefs, this.player, this.installation) = (tracking, prefs, player, installation);
        var id = MakeId(isOldUser: false);
        firebase = new FirebaseTrackingProvider(new AnalyticsService(outbox));
        facebook = new FacebookTrackingProvider(id, new AppEventService(outbox));
        devToDev = new DevToDevTrackingProvider(id, new DevToDevService(outbox));
        ITrackingEvents[] first = Platform.IsWeb
            ? [new FirebaseWebGLTrackingProvider(), facebook, new FacebookPixelTrackingProvider()]
            : [firebase, facebook];
        foreach (var provider in first) tracking.AddProvider(provider);
        if (player.Id.IsValid) IntroduceToDevToDev(id);
    }

    public void AddAttribution(AttributionService service) => tracking.AddProvider(singular = new SingularTracking(prefs, service));

    public void SetProgress(IPlayerProgressState progress)
    {
        firebase.SetProgress(progress);
        facebook.SetProgress(progress);
        devToDev.SetProgress(progress);
    }

    public void UpdateTrackingId()
    {
        if (player.Id.IsValid) singular?.SetUserId(player.Id);
        var id = MakeId(isOldUser: player.Id.IsValid && NoteChange(player.Id.Id.ToString(CultureInfo.InvariantCulture)));
        tracking.SetUserPropertyPayer(player.IsPaying);
        facebook.SetTrackingId(id);
        IntroduceToDevToDev(id);
        firebase.SetTrackingId(id);
        tracking.SetInitialized();
    }

    /// <summary>Once in a run, as soon as the player has an id.</summary>
    public void TrackInstallAndLaunch()
    {
        if (!player.Id.IsValid || LaunchTrackingSent) return;
        LaunchTrackingSent = true;
        string user = player.Id.Id > LastOldAccount ? "new" : "old";
        if (installation.IsFirstLaunch)
            foreach (var provider in (ITrackingEvents[])[facebook, devToDev, firebase]) provider.Install(null, user);
        facebook.LaunchNoxa(user);
    }

    /// <summary>What is reported before this is lost to the provider that needs to know the player.</summary>
    public bool IsIntroduced => devToDev.IsInitialized;

    public void SendAwaiting() => facebook.SendAwaiting();

    private void IntroduceToDevToDev(TrackingId id)
    {
        devToDev.SetTrackingId(id);
        if (devToDev.IsInitialized) return;
        devToDev.Initialize();
        tracking.AddProvider(devToDev);
    }

    private TrackingId MakeId(bool isOldUser) => new()
    {
        BackendUserId = player.Id,
        FacebookId =
            Facebook.instance?.Id is { Length: > 0 } known ? known : PlayerProfiles.instance?.GetFacebookIdForId(player.Id).Id ?? "",
        LoggedInToFacebook = Facebook.instance?.IsLoggedIn == true,
        LocalId = installation.GeneratedLocalId,
        ClientInfo = installation.Client,
        Version = BuildInfo.instance?.BuildString ?? "",
        IsOldUser = isOldUser,
    };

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
