using System.Globalization;
using System.Net.NetworkInformation;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>The program on a desktop, with the system's own browser, language and message boxes.</summary>
public sealed unsafe class DesktopApplication : PlainApplication
{
    private const string IdFile = "device-id";

    private readonly Lazy<string> deviceId = new(ReadDeviceId);
    private NetworkReachability network;
    private double nextNetworkCheck;

    /// <summary>Made by chance at the first start: it says nothing about the player or the machine.</summary>
    public override string DeviceId => deviceId.Value;

    public override string? SystemLanguage
    {
        get
        {
            try
            {
                return ReadLanguage();
            }
            catch (DllNotFoundException)
            {
                // Just this library may be what the player has to be told of.
                bool isGerman = OperatingSystem.IsWindows()
                    ? WindowsSystem.SpeaksGerman
                    : Environment.GetEnvironmentVariable("LANG")?.StartsWith("de", StringComparison.Ordinal) == true;
                return isGerman ? "de" : null;
            }
        }
    }

    /// <summary>Asking the system takes long, so it is asked once a second.</summary>
    public override NetworkReachability Network
    {
        get
        {
            double now = Machine.Clock.RealtimeSinceStartup;
            if (now < nextNetworkCheck) return network;
            nextNetworkCheck = now + 1;
            return network = NetworkInterface.GetIsNetworkAvailable()
                ? NetworkReachability.ReachableViaLocalAreaNetwork
                : NetworkReachability.NotReachable;
        }
    }

    public override void OpenUrl(string url)
    {
        if (!SDL_OpenURL(url)) Logger.LogWarning($"Can't open {url}: {SDL_GetError()}");
    }

    /// <summary>Only a phone has to be kept awake for a player who thinks: <see cref="Window"/> lets a desktop rest.</summary>
    public override void SetUpScreen(bool mayRotate, bool maySleep, int framesPerSecond) => GameRun.Current?.SetUpScreen();

    public override void ShowAlert(string title, string message, string button)
    {
        base.ShowAlert(title, message, button);
        if (SDL_GetCurrentVideoDriver() is not (null or "offscreen" or "dummy"))
            MessageBox.Show(title, message);
    }

    private static string? ReadLanguage()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        if (locales is null) return null;
        string? language = count > 0 ? PtrToText(locales[0]->language) : null;
        SDL_free(locales);
        return language?.ToLower(CultureInfo.InvariantCulture);
    }

    private static string? PtrToText(byte* text) => System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)text);

    private static string ReadDeviceId()
    {
        string path = Path.Combine(Machine.Folders.PersistentData, IdFile);
        string made = Guid.NewGuid().ToString("N");
        byte[]? stored = Attempt.Disk(() => Machine.Disk.ReadNewest(path, bytes => bytes.Length == made.Length, out _));
        if (Encoding.ASCII.GetString(stored ?? []).Trim() is { Length: > 0 } known) return known;
        Attempt.Disk(() => Machine.Disk.Replace(path, Encoding.ASCII.GetBytes(made), toDisk: true));
        return made;
    }
}
