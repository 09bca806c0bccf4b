namespace Noxa;

/// <summary>The running program as the operating system sees it.</summary>
public interface IApplication
{
    PlatformKind Platform { get; }

    string Version { get; }

    /// <summary>Another one with each build of the program.</summary>
    string Revision { get; }

    /// <summary>Tells this machine from others; the same in every run.</summary>
    string DeviceId { get; }

    /// <summary>The two-letter code of the player's system language, or null when the system names none.</summary>
    string? SystemLanguage { get; }

    /// <summary>
    /// The network that the machine is in. Says nothing about whether a certain server answers; cheap enough to ask each frame.
    /// </summary>
    NetworkReachability Network { get; }

    /// <summary>The device plays no sound, whatever the game's settings say. A desktop doesn't tell.</summary>
    bool IsMediaMuted { get; }

    /// <summary>Hands a link to the system's handler. <see cref="Noxa.Platform.OpenURL"/> leads here: it refuses unsafe ones.</summary>
    void OpenUrl(string url);

    /// <summary>Whether an installed program, not only the browser, can open the link.</summary>
    bool CanOpenUrl(string url);

    /// <summary>Starts the online services of the platform, beside the game. A platform without any is done at once.</summary>
    Task StartGameServices();

    /// <summary>
    /// How the game wants its display. A device follows what it can: a desktop neither rotates nor leaves the pace of its monitor.
    /// </summary>
    void SetUpScreen(bool mayRotate, bool maySleep, int framesPerSecond);

    /// <summary>Shows a message box of the system, for when the game's own screens may not work any more.</summary>
    void ShowAlert(string title, string message, string button);
}
