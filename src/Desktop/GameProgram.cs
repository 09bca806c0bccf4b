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
        var folders = new DesktopFolders(Launcher.Title, setup.DataFolder);
        using var claim = new FolderLock(folders.PersistentData);
        if (claim.IsTaken) return Refuse(folders.PersistentData, setup);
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
        return claim is { IsTaken: true } ? Refuse(setup.DataFolder!, setup) : run();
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

    /// <summary>A second start has done its work when the running game has its link.</summary>
    private static int Refuse(string folder, RunSetup setup)
    {
        if (setup.Links.LaunchUrl is { } link && LinkPipe.Send(folder, link)) return 0;
        Console.Error.WriteLine($"{Launcher.Title} is already running on {folder}.");
        return 1;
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
        catch (Exception error) when (error is PlainException || ContentException.Within(error) is not null)
        {
            string message = FatalError.InPlainWords(error);
            if (error is not PlainException) Logger.LogException(error);
            Console.Error.WriteLine(message);
            if (showsMessage) MessageBox.Show(Launcher.Title, message);
        }
        catch (Exception error) when (error.GetBaseException() is DllNotFoundException missing)
        {
            Console.Error.WriteLine($"A library of the game is missing; please install the game again. {missing.Message.Split(". ")[0]}.");
        }
        return 1;
    }
}
