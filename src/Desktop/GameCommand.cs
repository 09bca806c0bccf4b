using System.CommandLine;
using Noxa.Engine;

namespace Noxa.Desktop;

/// <summary>
/// The program's command line. A host of its own, such as the sandbox, adds options and has its say in <see cref="SetUp"/>.
/// </summary>
public class GameCommand : RootCommand
{
    private readonly Option<string?> data = new("--data")
    {
        HelpName = "DIR", Description = "Keeps the saved game, the settings and the logs in this folder.", CustomParser = Values.Folder,
    };

    private readonly Option<JsonNode?> config = new("--config")
    {
        HelpName = "FILE", Description = "Lays the settings of a JSON file over the shipped ones.", CustomParser = Values.Settings,
    };

    private readonly Option<(int, int)?> window = new("--window")
    {
        HelpName = "WxH", Description = "The window's size in pixels.", CustomParser = Values.Size,
    };

    private readonly Option<int?> speed = new("--speed")
    {
        HelpName = "LEVEL", Description = "Plays a level without a display and tells what it cost.", CustomParser = Values.Level,
    };

    private readonly Option<string?> installLink = new("--install-link")
    {
        HelpName = "URL",
        Description = $"The link that has led to the installation. One that opens the game ({IncomingLinks.Scheme}//…) comes last.",
    };

    private readonly Option<bool> editor = new("--editor") { Description = "Opens the level editor. It has a data folder of its own." };

    private readonly Option<bool> episodes = new("--episodes") { Description = "Opens the editor of the map's layouts." };

    private readonly Option<bool> previews = new("--previews")
    {
        Description = "Writes a picture of all that the editor offers into the editor's data folder.",
    };

    private readonly Option<bool> debug = new("--debug") { Description = "Switches the debug tools on, in a data folder of their own." };

    private readonly Option<int?> driver = new("--driver")
    {
        HelpName = "PORT",
        Description = "Lets a test driver on this machine play, by lines of JSON over this port. Switches the debug tools on.",
        CustomParser = Values.Port,
    };

    private readonly SelfTest selfTest = new();
    private string? launchLink;

    public GameCommand(string description = Launcher.Title + ", a match-3 game.") : base(description)
    {
        Option[] options = [data, config, window, installLink, debug, driver, editor, episodes, previews, .. selfTest.Options, speed];
        foreach (var option in options) Add(option);
        Validators.Add(line => selfTest.Check(line, HoldsLevelsInWindows));
        SetAction(Start);
    }

    /// <returns>The exit code: 2 for a bad argument.</returns>
    public int Run(string[] args)
    {
        // A web page writes the link, and could end its quotes to add switches: nothing behind it is read.
        int link = Enumerable.Range(0, args.Length).FirstOrDefault(IsLaunchLink, args.Length);
        launchLink = args.ElementAtOrDefault(link);
        var line = Parse(args[..link]);
        // A game in its window would end with the console that it was started from.
        if (OperatingSystem.IsWindows() && !OpensWindow(line)) WindowsSystem.JoinConsole();
        if (line.Action is System.CommandLine.Invocation.ParseErrorAction)
        {
            Console.Error.WriteLine(line.Errors[0].Message);
            return 2;
        }
        using var answer = new StringWriter();
        int code = line.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false, Output = answer });
        Console.Write(answer.ToString().Replace(Name, ProgramName));
        return code;

        bool IsLaunchLink(int i) =>
            args[i].StartsWith(IncomingLinks.Scheme, StringComparison.OrdinalIgnoreCase) && (i == 0 || args[i - 1] != installLink.Name);
    }

    protected virtual bool HoldsLevelsInWindows => false;

    /// <summary>As it has to be typed: the command's own name has lost its spaces.</summary>
    private static string ProgramName =>
        Path.GetFileNameWithoutExtension(ExecutablePath) is var name && name.Contains(' ') ? $"\"{name}\"" : name;

    /// <summary>The level that the player shall have come to, if one was named.</summary>
    protected int? GetLevel(ParseResult line) => line.GetValue(selfTest.StartLevel);

    protected bool IsOffscreen(ParseResult line) => line.GetValue(selfTest.Offscreen);

    /// <param name="line">What was typed.</param>
    /// <param name="setup">What the game's own options make of it.</param>
    protected virtual RunSetup SetUp(ParseResult line, RunSetup setup) => setup;

    /// <summary>What a host does with the game when nobody sees it.</summary>
    protected virtual void Rehearse(ParseResult line, Rehearsal game)
    {
    }

    protected virtual int Start(ParseResult line)
    {
        var settings = line.GetValue(config);
        int? port = line.GetValue(driver);
        var opens = line.GetValue(previews) ? Workplace.ElementPreviews
            : line.GetValue(episodes) ? Workplace.EpisodeEditor
            : line.GetValue(editor) ? Workplace.LevelEditor : Workplace.Game;
        var setup = SetUp(line, new RunSetup
        {
            Opens = opens,
            HasDebugTools = line.GetValue(debug) || port is not null,
            DriverPort = port,
            DataFolder = FindFolder(line, opens),
            Settings = settings is null ? [] : [settings],
            Links = new IncomingLinks { LaunchUrl = launchLink, InstallUrl = line.GetValue(installLink) },
        });
        if (line.GetValue(speed) is { } level) return GameProgram.Rehearse(setup, () => SpeedTest.Run(new Level(level), setup));
        if (IsOffscreen(line))
            return GameProgram.Rehearse(setup, () => selfTest.Run(line, setup, line.GetValue(window), game => Rehearse(line, game)));
        if (setup is { HasDebugTools: true, DataFolder: null })
            setup = setup with { DataFolder = new DesktopFolders($"{Launcher.Title} Debug").PersistentData };
        return GameProgram.Play(setup, line.GetValue(window));
    }

    private bool OpensWindow(ParseResult line) => line.Action == Action && !IsOffscreen(line) && line.GetValue(speed) is null;

    /// <summary>The editor mutes the game, forgets tutorials and lists its own level: none of it may reach a saved game.</summary>
    private string? FindFolder(ParseResult line, Workplace opens)
    {
        string? named = line.GetValue(data);
        if (opens == Workplace.Game) return named;
        if (named is not null) return Path.Combine(named, "Editor");
        return IsOffscreen(line) && opens != Workplace.ElementPreviews
            ? null : new DesktopFolders($"{Launcher.Title} Editor").PersistentData;
    }
}
