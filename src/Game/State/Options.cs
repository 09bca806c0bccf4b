namespace Noxa;

/// <summary>
/// The player's settings, kept across runs, and a few switches that screens share during one run. Listeners hear of every change of a
/// setting, also of one to the value that it had.
/// </summary>
public sealed class Options
{
    public delegate void SettingsChangedCallback();

    private const string MusicKey = "Noxa.MusicEnabled";
    private const string SoundKey = "Noxa.SoundEnabled";
    private const string NightmareKey = "Noxa.PlayInNightmareMode";
    private const string StellarFieldKey = "Noxa.UseStellarField";
    private const string MemoryIndicatorKey = "Noxa.Debug.ShowMemoryIndicator";
    private const string LoggedInKey = "Noxa.EverLoggedToFacebook";
    private const string LoggedOutKey = "Noxa.EverLoggedOutFromFacebook";

    public static Options? instance;

    /// <summary>Some popups ask whether to post what they celebrate. The host decides: the network is its.</summary>
    [PerRun] public static bool ShareTickOnPopups;

    private readonly IPlayerPrefs Prefs;
    private bool AskingForShareOnWin = true;

    public Options(IPlayerPrefs prefs)
    {
        Prefs = prefs;
        IsMusicEnabled = Read(MusicKey, true);
        IsSoundEnabled = Read(SoundKey, true);
        IsPlayingInNightmareMode = Read(NightmareKey, false);
        IsStellarFieldEnabled = Read(StellarFieldKey, false);
        IsDebugMemoryIndicatorVisible = Read(MemoryIndicatorKey, true);
        IsEverLoggedToFacebook = Read(LoggedInKey, false);
        IsEverLoggedOutFromFacebook = Read(LoggedOutKey, false);
    }

    public static event SettingsChangedCallback? OnSettingsChanged;

    public bool IsMusicEnabled { get; private set; }

    public bool IsSoundEnabled { get; private set; }

    public bool IsPlayingInNightmareMode { get; private set; }

    public bool IsStellarFieldEnabled { get; private set; }

    public bool IsDebugMemoryIndicatorVisible { get; private set; }

    public bool IsEverLoggedToFacebook { get; private set; }

    public bool IsEverLoggedOutFromFacebook { get; private set; }

    public bool MusicEnabled
    {
        get => IsMusicEnabled;
        set => Write(MusicKey, IsMusicEnabled = value);
    }

    public bool SoundEnabled
    {
        get => IsSoundEnabled;
        set => Write(SoundKey, IsSoundEnabled = value);
    }

    /// <summary>The player's wish; whether it takes effect is the nightmare mode's business.</summary>
    public bool PlayInNightmareMode
    {
        get => IsPlayingInNightmareMode;
        set => Write(NightmareKey, IsPlayingInNightmareMode = value);
    }

    public bool UseStellarFieldBooster
    {
        get => IsStellarFieldEnabled;
        set => Write(StellarFieldKey, IsStellarFieldEnabled = value);
    }

    public bool ShowDebugMemoryIndicator
    {
        get => IsDebugMemoryIndicatorVisible;
        set => Write(MemoryIndicatorKey, IsDebugMemoryIndicatorVisible = value);
    }

    public bool EverLoggedToFacebook
    {
        get => IsEverLoggedToFacebook;
        set => Write(LoggedInKey, IsEverLoggedToFacebook = value);
    }

    public bool EverLoggedOutFromFacebook
    {
        get => IsEverLoggedOutFromFacebook;
        set => Write(LoggedOutKey, IsEverLoggedOutFromFacebook = value);
    }

    /// <summary>Whether sharing is offered after a won level; for this run.</summary>
    public bool ShareOnWin
    {
        get => AskingForShareOnWin;
        set
        {
            AskingForShareOnWin = value;
            TriggerChanged();
        }
    }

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

    private bool Read(string key, bool otherwise) => Prefs.GetInt(key, otherwise ? 1 : 0) == 1;

    private void Write(string key, bool value)
    {
        Prefs.SetInt(key, value ? 1 : 0);
        TriggerChanged();
    }
}
