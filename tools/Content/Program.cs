/*
 * Runs the command that the first argument names and returns its exit code. A ContentFault ends in
 * its message and code 1; with no known command, the usage goes to the error stream with code 2.
 * Bake and check share one list of steps.
 */
using Noxa.Content;
using Noxa.Content.Notices;
using Noxa.Content.Sound;
using Noxa.Engine;

// Each step bakes one kind of content; each command is one word on the command line.
IContentStep[] singles =
[
    // Tunes take longest: begun last, they would keep one core busy while the others wait.
    new SoundStep(),
    new PicturesStep(),
    new EpisodesStep(),
    new LoadingScreensStep(),
    new IconStep(),
    new MotionsStep(),
    new FontsStep(),
    new TextStep(),
    new DataStep(),
    new LevelsStep(),
];
// The bundle step is given the other steps and stands after them.
IContentStep[] steps = [.. singles, new BundleStep(singles)];
var commands = new Dictionary<string, (string Help, Func<string[], int> Run)>
{
    ["bake"] = ("bakes what has changed into artifacts/content", _ => new Baker(steps).Run()),
    ["listen"] = ("renders sounds to WAV files and measures them: listen OUT_FOLDER [NAME…] (match-* for several)", Listening.Run),
    ["check"] = ("looks for faults in the sources, and names file, place and remedy", _ => ContentCheck.Run(steps)),
    ["sheet"] = ("draws a contact sheet: sheet OUT.png [columns=N] NAME… (map/* for a folder, Cloud#red for a colour)", Sheet.Run),
    ["levels"] = ("draws levels as they begin: levels OUT.png [columns=N] [FILE.level]…", LevelSheet.Run),
    ["notices"] = ("gathers the notices of shipped packages, for the build of src/Desktop: notices PACKAGES_FOLDER LIST OUT.txt",
        NoticeWriter.Run),
    ["film"] = ("draws motions as strips of frames: film OUT.png [frames=N] [size=N] [columns=N] [NAME:MOTION | NAME:*]…", Film.Run),
};

// Built from the table, so a new command appears here by itself.
string usage = string.Join('\n',
    commands.Select(command => $"  {command.Key,-8}{command.Value.Help}").Prepend("usage: dotnet run --project tools/Content -- COMMAND"));
if (args.Length > 0 && commands.TryGetValue(args[0], out var command))
{
    // An answer from Usage ends the program before the command runs. The command gets its
    // arguments without its own name.
    if (Usage.Answer($"{args[0]}: {command.Help}", args) is { } told) return told;
    try { return command.Run(args[1..]); }
    catch (ContentFault fault)
    {
        // These two report in the form for builds, the others as plain text.
        Console.Error.WriteLine(args[0] is "bake" or "notices" ? fault.AsBuildError : fault.Message);
        return 1;
    }
}
if (Usage.Answer(usage, args) is { } answered) return answered;
Console.Error.WriteLine(usage);
return 2;
