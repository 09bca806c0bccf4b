/*
 * Adds the sandbox's options to the game's command line and runs a development server beside the
 * game. SetUp chooses the data folder, starts the server through Serve unless --join names one,
 * and returns a setup that points to its address. Serve also creates the traveller, which hears
 * the server's log and which Rehearse later sends through the game. Start wraps the base class's
 * run, reports a server that can't start and disposes of it at the end.
 */
using System.CommandLine;
using System.Text.Json;
using Noxa.Backend.Internal;
using Noxa.Desktop;
using Noxa.Engine;
using Noxa.Server;

namespace Noxa.Sandbox;

/// <summary>The game's own command line, and a development server in the same process.</summary>
internal sealed class SandboxCommand : GameCommand
{
    /// <summary>Where a new sandbox begins: every feature is open there.</summary>
    private const int ShowLevel = 32;

    private readonly Option<Uri?> join = new("--join")
    {
        HelpName = "URL",
        Description = "Is another player on the server of a sandbox that runs already.",
        CustomParser = given =>
        {
            // Only an absolute http address on this machine passes; https or another host gets the
            // error below.
            if (Uri.TryCreate(given.Tokens[0].Value, UriKind.Absolute, out var url) && url is { Scheme: "http", IsLoopback: true })
                return url;
            given.AddError("--join needs the address that the first sandbox has printed.");
            return null;
        },
    };

    private readonly Option<FileInfo> scenario = new Option<FileInfo>("--scenario")
    {
        HelpName = "FILE", Description = "Takes the place of the server's built-in scenario.",
    }.AcceptExistingOnly();

    private readonly Option<RequestMode> answers = new("--answers")
    {
        Description = "Keeps all answers of the server with the game's data, or plays the kept ones back without asking it.",
    };

    private readonly Option<bool> journey = new("--journey")
    {
        Description = "Offscreen, as a new player: goes through every online feature, and fails when the server has not heard of one.",
    };

    /// <summary>
    /// Both are set in Serve, so with --join they stay null.
    /// </summary>
    private DevelopmentServer? server;
    private OnlineJourney? traveller;

    public SandboxCommand() : base($"All of {Launcher.Title}, with a server and stand-ins. A new player begins at level {ShowLevel}.")
    {
        Add(join);
        Add(scenario);
        Add(answers);
        Add(journey);
    }

    protected override int Start(ParseResult line)
    {
        try
        {
            return base.Start(line);
        }
        catch (Exception error) when (server is null && error is IOException or JsonException)
        {
            // Reached only while server is still null; the same kinds of error from a later moment
            // pass through unreported.
            Console.Error.WriteLine($"The server can't start: {error.Message}");
            if (error is IOException) Console.Error.WriteLine("To play beside a sandbox that runs already, use --join.");
            return 1;
        }
        finally
        {
            // Runs after errors as well; a guest has no server to dispose of.
            server?.Dispose();
        }
    }

    protected override bool HoldsLevelsInWindows => true;

    protected override RunSetup SetUp(ParseResult line, RunSetup setup)
    {
        var host = line.GetValue(join);
        string name = Launcher.Title + (host is null ? " Sandbox" : " Sandbox Guest");
        // A folder that was asked for comes first. Without one, an offscreen run gets null and
        // keeps no folder, and a guest gets another name and so another folder than the first
        // sandbox.
        string? folder = setup.DataFolder ?? (IsOffscreen(line) ? null : new DesktopFolders(name).PersistentData);
        // Directory.Exists gives false for null, so a run without a folder always counts as new.
        // In turn, a player who isn't new surely has a folder, which the check below relies on.
        bool isNew = !Directory.Exists(folder) || !Directory.EnumerateFileSystemEntries(folder).Any();
        // A second start only hands its link over, and needs no server for that.
        if (setup.Links.LaunchUrl is not null && !isNew && IsInUse(folder!)) return setup with { DataFolder = folder };
        // A level from the command line wins, then a new player gets ShowLevel; null leaves a
        // known player's progress alone.
        int? level = GetLevel(line) ?? (isNew ? ShowLevel : null);
        // Resolving "/" against the given address cuts off its path and query.
        string url = host is null ? Serve(line, folder) : new Uri(host, "/").ToString();
        if (!IsOffscreen(line))
            setup = setup with { Settings = [JsonNode.NewObject((DevelopmentConsent.RequiredSetting, 1)), .. setup.Settings] };
        setup = setup with
        {
            DataFolder = folder,
            HasDebugTools = setup.Opens == Workplace.Game,
            ServerAnswers = line.GetValue(answers),
        };
        return setup.InSandbox(url, level is null ? null : new Level(level.Value));
    }

    /// <summary>
    /// Serve makes the traveller just before the server, so where there is one to send, the server
    /// is there too.
    /// </summary>
    protected override void Rehearse(ParseResult line, Rehearsal game) => traveller?.Go(game, server!);

    private static bool IsInUse(string folder)
    {
        // The claim is only a test and is disposed of on return, so the check itself doesn't go on
        // holding the folder.
        using var claim = new FolderLock(folder);
        return claim.IsTaken;
    }

    private string Serve(ParseResult line, string? folder)
    {
        // Read before server is set, so a scenario file that can't be read is reported by Start.
        var story = line.GetValue(scenario) is { } file ? Scenario.Parse(File.ReadAllText(file.FullName)) : Scenario.Shipped;
        // Must exist before the server does, or entries logged during its start would go unheard.
        if (line.GetValue(journey)) traveller = new OnlineJourney();
        server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, story)
        {
            Folder = folder is null ? null : Path.Combine(folder, "Server"),
            Log = entry =>
            {
                // The traveller hears every entry, but the console shows only those that don't
                // begin with 200.
                traveller?.Hear(entry);
                if (!entry.StartsWith("200 ", StringComparison.Ordinal)) Console.Error.WriteLine($"server: {entry}");
            },
        });
        Console.WriteLine($"The server is at {server.Url}; another player joins with --join {server.Url}");
        return server.Url;
    }
}
