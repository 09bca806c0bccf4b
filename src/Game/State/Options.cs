namespace Noxa;

/// <summary>
/// The player's settings, kept across runs, and a few switches that screens share during one run. Listeners hear of every change of a
/// setting, also of one to the value that it had.
/// </summary>
public sealed class Options(IPlayerPrefs prefs)
{
    public delegate void SettingsChangedCallback();

    private const string MusicKey = "Noxa.MusicEnabled";
    private const string SoundKey = "Noxa.SoundEnabled";
    private const string NightmareKey = "Noxa.PlayInNightmareMode";
    private const string EarlyNightmaresKey = "Noxa.EarlyNightmares";
    private const string StellarFieldKey = "Noxa.UseStellarField";
    private const string MemoryIndicatorKey = "Noxa.Debug.ShowMemoryIndicator";
    private const string LoggedInKey = "Noxa.EverLoggedToFacebook";
    private const string LoggedOutKey = "Noxa.EverLoggedOutFromFacebook";

    public static Options? instance;

    /// <summary>Some popups ask whether to post what they celebrate. The host decides: the network is its.</summary>
    [PerRun] public static bool ShareTickOnPopups;

    public static event SettingsChangedCallback? OnSettingsChanged;

    public bool MusicEnabled
    {
        get;
        set => Write(MusicKey, field = value);
    } = Read(prefs, MusicKey, true);

    public bool IsMusicEnabled => MusicEnabled;

    public bool SoundEnabled
    {
        get;
        set => Write(SoundKey, field = value);
    } = Read(prefs, SoundKey, true);

    public bool IsSoundEnabled => SoundEnabled;

    /// <summary>The player's wish; whether it takes effect is the nightmare mode's business.</summary>
    public bool PlayInNightmareMode
    {
        get;
        set => Write(NightmareKey, field = value);
    } = Read(prefs, NightmareKey, false);

    /// <summary>The server has opened nightmares to somebody who has not won every level yet.</summary>
    public bool HasEarlyNightmares
    {
        get;
        set => Write(EarlyNightmaresKey, field = value);
    } = Read(prefs, EarlyNightmaresKey, false);

    public bool UseStellarFieldBooster
    {
        get;
        set => Write(StellarFieldKey, field = value);
    } = Read(prefs, StellarFieldKey, false);

    public bool IsStellarFieldEnabled => UseStellarFieldBooster;

    public bool ShowDebugMemoryIndicator
    {
        get;
        set => Write(MemoryIndicatorKey, field = value);
    } = Read(prefs, MemoryIndicatorKey, true);

    public bool EverLoggedToFacebook
    {
        get;
        set => Write(LoggedInKey, field = value);
    } = Read(prefs, LoggedInKey, false);

    public bool EverLoggedOutFromFacebook
    {
        get;
        set => Write(LoggedOutKey, field = value);
    } = Read(prefs, LoggedOutKey, false);

    /// <summary>Whether sharing is offered after a won level; for this run.</summary>
    public bool ShareOnWin
    {
        get;
        set
        {
            field = value;
            TriggerChanged();
        }
    } = true;

    /// <summary>Silences the game while an ad plays. It is not stored, or quitting in an ad would leave the game silent.</summary>
    public bool IsMuted { get; set; }

    public bool IgnoreFatalErrors { get; set; }

    public bool ShowPlayLevelOnMapEnter { get; set; } = true;

    public bool ShowEpisodeLockedOnMapEnter { get; set; } = true;

    public bool ShowNMRewardOnMapEnter { get; set; } = true;

    public bool ShowNotificationPopupOnMapEnter { get; set; } = true;

    /// <summary>The gold shop opens with all its rows.</summary>
    public bool ShowedMoreOffer { get; set; }

    /// <summary>What the player may ask the team for, or nothing.</summary>
    public RewardItem? AskForItem { get; set; }

    public static void TriggerChanged() => OnSettingsChanged?.Invoke();

    private static bool Read(IPlayerPrefs prefs, string key, bool otherwise) => prefs.GetInt(key, otherwise ? 1 : 0) == 1;

    private void Write(string key, bool value)
    {
        prefs.SetInt(key, value ? 1 : 0);
        TriggerChanged();
    }
}
