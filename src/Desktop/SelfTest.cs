/*
 * Declares the options of an offscreen run, checks them and carries the run out. Check refuses
 * offscreen options that were typed without --offscreen. Run drives one Rehearsal through fixed
 * steps: start level, debug tour, winning, the caller's own play, clicks and a last wait. A step
 * that gets stuck ends the sequence but not the report, and the errors gathered by the Rehearsal
 * decide the exit code.
 */
using System.CommandLine;
using System.CommandLine.Parsing;

namespace Noxa.Desktop;

/// <summary>Plays the game without a display. The exit code tells whether all went well; errors in the log count as faults.</summary>
internal sealed class SelfTest
{
    private static readonly (int, int) WideWindow = (1600, 900);

    private readonly Option<int?> win = new("--win")
    {
        HelpName = "N", Description = "Offscreen: plays on until this level is won. Each lost try doubles its moves.",
        CustomParser = Values.Level,
    };

    private readonly Option<string[]> clicks = new("--click")
    {
        HelpName = "NAME",
        Description = "Offscreen: clicks the object of that name or path (Panel/Play) once the game is at rest; may be repeated.",
    };

    private readonly Option<double?> seconds = new("--seconds")
    {
        HelpName = "N", Description = "Offscreen: waits so long after the game has come to rest.", CustomParser = Values.Seconds,
    };

    private readonly Option<double?> moment = new("--moment")
    {
        HelpName = "N", Description = "Offscreen: waits so long after the last click, whatever is under way.",
        CustomParser = Values.Seconds,
    };

    private readonly Option<string?> picture = new("--picture")
    {
        HelpName = "FILE", Description = "Offscreen: saves a PNG of the last frame.", CustomParser = Values.NewFile,
    };

    private readonly Option<bool> tour = new("--tour")
    {
        Description = "Offscreen, with --debug and --level: opens every debug panel and presses all that does no harm.",
    };

    public Option<bool> Offscreen { get; } = new("--offscreen")
    {
        Description = "Plays without a display, as a new player unless --data is given.",
    };

    public Option<int?> StartLevel { get; } = new("--level")
    {
        HelpName = "N", Description = "Offscreen and in the sandbox: the player has come to this level.", CustomParser = Values.Level,
    };

    /// <summary>
    /// An option added here also belongs in the list in Check, or it passes without --offscreen
    /// unnoticed.
    /// </summary>
    public Option[] Options => [Offscreen, StartLevel, win, clicks, seconds, moment, picture, tour];

    /// <param name="line">What was typed.</param>
    /// <param name="levelsHoldInWindows">The program heeds <see cref="StartLevel"/> in its window, too.</param>
    public void Check(CommandResult line, bool levelsHoldInWindows)
    {
        // An option that wasn't typed may still have a result, an implicit one from its default;
        // only typed ones count, here and below.
        if (line.GetResult(Offscreen) is { Implicit: false }) return;
        // The start level is a stray only where the window would ignore it.
        Option[] unseen = [win, clicks, seconds, moment, picture, tour, .. levelsHoldInWindows ? (Option[])[] : [StartLevel]];
        if (Array.Find(unseen, option => line.GetResult(option) is { Implicit: false }) is { } stray)
            line.AddError($"{stray.Name} goes with {Offscreen.Name}.");
    }

    public int Run(ParseResult line, RunSetup setup, (int, int)? window, Action<Rehearsal> play)
    {
        string[] names = line.GetValue(clicks) ?? [];
        double? later = line.GetValue(moment);
        Logger.Sink = ConsoleLog.WriteTrouble;
        // A typed size wins; otherwise every workplace but the game itself gets the wide window.
        using var game = new Rehearsal(draws: true, window ?? (setup.Opens == Workplace.Game ? null : WideWindow), setup);
        try
        {
            game.WaitForRest();
            if (setup.Opens == Workplace.ElementPreviews)
                game.Host.WaitUntil(() => game.Host.IsOver, TimeSpan.FromHours(1).TotalSeconds);
            // Has to come before --win, which plays on from the player's current level.
            if (line.GetValue(StartLevel) is { } level) PlayerProgress.instance!.DebugResetProgressTo(new Level(level), withRocket: false);
            if (line.GetValue(tour)) Console.WriteLine($"{new DebugTour(game).Run()} controls of the debug tools were pressed.");
            if (line.GetValue(win) is { } last)
            {
                Console.WriteLine($"The player begins at level {PlayerProgress.instance!.CurrentLevel}.");
                new Journey(game).PlayThrough(last);
            }
            play(game);
            // With --moment the last click is kept back, because game.Click is for a game at rest.
            // For clicks A and B and a moment of 0.5, A goes through here, B straight to the host,
            // and the wait is half a second.
            game.Click(later is null || names.Length == 0 ? names : names[..^1]);
            if (later is not null && names.Length > 0) game.Host.Click(names[^1]);
            // When both are given, --moment overrides --seconds.
            game.Host.Wait(later ?? line.GetValue(seconds) ?? 0);
        }
        catch (Exception fault) when (fault is TimeoutException or InvalidOperationException)
        {
            // Logged rather than thrown on, so that a run that got stuck still leaves its picture
            // and its summary.
            Logger.LogError(fault.Message);
        }
        if (line.GetValue(picture) is { } file) game.Host.TakePicture().SavePng(file);
        Console.WriteLine($"{game.Screen}: {game.Errors.Count} errors");
        return game.Errors.Count == 0 ? 0 : 1;
    }
}
