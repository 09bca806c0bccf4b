using Noxa.Engine;
using Noxa.StateFlow;

namespace Noxa.Desktop;

/// <summary>
/// Plays the program's beginning without a display, with a player who is new each time:
/// <c>--offscreen [--click NAME]… [--seconds N] [--picture FILE]</c>. Clicks wait until the thing is there and the game is at rest.
/// The exit code tells whether all went well; errors in the log count as faults.
/// </summary>
internal static class SelfTest
{
    private const string Switch = "--offscreen";
    private const double DefaultSeconds = 1;
    private const double Patience = 30;
    private const double EntranceSeconds = 0.6;

    public static bool IsWanted(string[] args) => args.Contains(Switch);

    public static int Run(string[] args)
    {
        double seconds = DefaultSeconds;
        string? picture = null;
        var clicks = new List<string>();
        for (int i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case Switch: break;
                case "--seconds" when i + 1 < args.Length && double.TryParse(args[i + 1], out seconds): i++; break;
                case "--picture" when i + 1 < args.Length: picture = args[++i]; break;
                case "--click" when i + 1 < args.Length: clicks.Add(args[++i]); break;
                default:
                    Console.Error.WriteLine($"usage: {Switch} [--click NAME]... [--seconds N] [--picture FILE]");
                    return 2;
            }
        }

        using var folders = new ScratchFolders();
        using var host = new TestHost(draws: true);
        Machine.Folders = folders;
        Machine.Application = new DesktopApplication();
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        int errors = 0;
        Logger.Sink = (level, text, about) =>
        {
            if (level >= Logger.Level.Error) errors++;
            ConsoleLog.Write(level, text, about);
        };

        Launcher.Begin();
        try
        {
            WaitForRest(host);
            foreach (string name in clicks)
            {
                host.Click(name);
                WaitForRest(host);
            }
            host.Wait(seconds);
        }
        catch (Exception fault) when (fault is TimeoutException or InvalidOperationException)
        {
            Logger.LogError(fault.Message);
        }
        if (picture is not null) host.TakePicture().SavePng(picture);
        Console.WriteLine($"{host.World.Scenes.Active.Name}: {errors} errors");
        return errors == 0 ? 0 : 1;
    }

    private static void WaitForRest(TestHost host)
    {
        host.WaitUntil(() => host.World.Scenes.Active.Name != SceneNames.Startup
            && Flow.instance is { IsBusy: false } or { CurrentAction: InteractivePopup { IsOpen: true } }, Patience);
        // No player is faster than a popup's entrance.
        host.Wait(EntranceSeconds);
    }

    private sealed class ScratchFolders : IFolders, IDisposable
    {
        private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("quillmere-");

        public string PersistentData => root.CreateSubdirectory("data").FullName;

        public string TemporaryCache => root.CreateSubdirectory("cache").FullName;

        public string StreamingAssets => ContentFolder.Root;

        public void Dispose() => root.Delete(recursive: true);
    }
}
