using System.Runtime.InteropServices;
using Noxa.Assets;
using Noxa.Engine;

namespace Noxa.Desktop;

/// <summary>What stands around every run of the program: its data folder, its log, and a plain word when it can't go on.</summary>
public static class GameProgram
{
    /// <summary>The game in its window.</summary>
    public static int Play(RunSetup setup, (int Width, int Height)? size = null) => Guard(showsMessage: true, () =>
    {
        // Whatever keeps the game from starting is said in the player's language.
        Machine.Application = new DesktopApplication();
        if (!ContentFolder.Exists)
        {
            return Refuse(showsMessage: true, PlainWords.Say(
                $"{Launcher.Title} doesn’t find the folder “content”, which belongs beside the program. " +
                "Please unpack the whole game, and start it in its own folder.",
                $"{Launcher.Title} findet den Ordner „content“ nicht, der neben das Programm gehört. " +
                "Bitte entpacke das ganze Spiel und starte es in seinem eigenen Ordner."));
        }
        var folders = new DesktopFolders(Launcher.Title, setup.DataFolder);
        using var claim = new FolderLock(folders.PersistentData);
        if (claim.IsTaken) return HandOver(folders.PersistentData, setup.Links.LaunchUrl ?? IncomingLinks.Bare, showsMessage: true);
        // The game's own folder may have been made before it was closed to others. A folder that the player has named is theirs to share.
        if (setup.DataFolder is null) Attempt.Disk(() => FolderLock.CloseToOthers(folders.PersistentData));
        using var pipe = new LinkPipe(folders.PersistentData, setup.Links);
        Logger.Sink = ConsoleLog.WriteTrouble;
        DesktopMachine.Furnish(folders);
        using var log = new LogFile(Logger.Folder);
        Logger.Sink += log.Write;
        return Guard(showsMessage: true, () => Show(setup, size));
    });

    /// <summary>A run that nobody sees. It has a folder to guard only when it was given one.</summary>
    public static int Rehearse(RunSetup setup, Func<int> run) => Guard(showsMessage: false, () =>
    {
        using var claim = setup.DataFolder is null ? null : new FolderLock(setup.DataFolder);
        return claim is { IsTaken: true } ? HandOver(setup.DataFolder!, setup.Links.LaunchUrl, showsMessage: false) : run();
    });

    private static int Show(RunSetup setup, (int Width, int Height)? size)
    {
        Launcher.Prepare();
        using var host = new WindowHost(setup.Opens == Workplace.Game
            ? new Window(Launcher.Title, size)
            : new Window($"{Launcher.Title}: {(setup.Opens == Workplace.EpisodeEditor ? "map" : "level")} editor", size, isWide: true));
        using var terminated = CloseOn(PosixSignal.SIGTERM, host);
        using var interrupted = CloseOn(PosixSignal.SIGINT, host);
        using var hungUp = CloseOn(PosixSignal.SIGHUP, host);
        host.Window.SetIcon(Drawing.Get(Pictures.Interface.AppIcon).ToPicture());
        Launcher.Begin(setup);
        host.Run();
        return host.Failure is null ? 0 : 1;
    }

    /// <summary>A second start has done its work when the running game has its link, and with that comes to the front.</summary>
    private static int HandOver(string folder, string? link, bool showsMessage)
    {
        if (link is not null && LinkPipe.Send(folder, link))
        {
            Console.WriteLine(PlainWords.Say(
                $"{Launcher.Title} is running on {folder} already, and comes to the front.",
                $"{Launcher.Title} läuft bereits mit {folder} und kommt nach vorn."));
            return 0;
        }
        return Refuse(showsMessage, PlainWords.Say(
            $"{Launcher.Title} is already running on {folder}. Please close it first.",
            $"{Launcher.Title} läuft bereits mit {folder}. Bitte beende es zuerst."));
    }

    private static PosixSignalRegistration CloseOn(PosixSignal signal, WindowHost host) => PosixSignalRegistration.Create(signal, request =>
    {
        // Who asks twice doesn't want to wait for a game that hangs.
        request.Cancel = !host.Window.IsClosing;
        host.Window.Close();
    });

    /// <summary>The player can do something about these faults: a plain message, and the trace into the log.</summary>
    private static int Guard(bool showsMessage, Func<int> run)
    {
        try
        {
            return run();
        }
        catch (Exception error) when (
            error is PlainException || ContentException.Within(error) is not null || error.GetBaseException() is DllNotFoundException)
        {
            if (error is not PlainException) Logger.LogException(error);
            bool isHeldBack = OperatingSystem.IsMacOS() && error.GetBaseException() is DllNotFoundException;
            return Refuse(showsMessage, isHeldBack ? HeldBack : FatalError.InPlainWords(error));
        }
    }

    /// <summary>A Mac keeps a downloaded program from its own libraries when nobody known to Apple has signed them.</summary>
    private static string HeldBack => PlainWords.Say(
        "macOS holds back a part of the game, because it was downloaded. Type this into the Terminal, and start the game again:",
        "macOS hält einen Teil des Spiels zurück, weil es heruntergeladen wurde. Gib dies im Terminal ein, und starte es noch einmal:")
        + $"\nxattr -dr com.apple.quarantine '{Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory).Replace("'", @"'\''")}'";

    private static int Refuse(bool showsMessage, string message)
    {
        Console.Error.WriteLine(message);
        if (showsMessage) MessageBox.Show(Launcher.Title, message);
        return 1;
    }
}
