/*
 * Starts the development server from the command line and keeps it running until it is cancelled.
 * The options are declared first; one action then picks the scenario, opens the server on the
 * baked content and waits. The exit code is 0 after a cancelled wait, and 1 when an I/O, JSON or
 * access error ends the action.
 */
using System.CommandLine;
using System.Text.Json;
using Noxa.Server;

var port = new Option<ushort>("--port") { Description = "Listens there, on loopback. Else where it did last time, or on a free port." };
var data = new Option<DirectoryInfo>("--data") { Description = "Keeps the accounts in this folder. Else they end with the server." };
data.Validators.Add(given =>
{
    // A mistyped switch is no path: the accounts would go into a folder of that name.
    if (given.Tokens is [{ Value: ['-', ..] name }]) given.AddError($"--data takes a folder, not '{name}'.");
});
var scenario = new Option<FileInfo>("--scenario") { Description = "Takes the place of the built-in scenario." }.AcceptExistingOnly();
var browser = new Option<bool>("--browser") { Description = "Calls without a cookie play one fixed account, as a browser build needs it." };
var command = new RootCommand("Plays the backend of Quillmere Tales, for development and tests.") { port, data, scenario, browser };
command.SetAction(async (given, stop) =>
{
    try
    {
        var story = given.GetValue(scenario) is { } file ? Scenario.Parse(File.ReadAllText(file.FullName)) : Scenario.Shipped;
        using var server = new DevelopmentServer(new ServerOptions(FindContent(), story)
        {
            Port = given.GetValue(port),
            Folder = given.GetValue(data)?.FullName,
            ServesBrowser = given.GetValue(browser),
            Log = Console.WriteLine,
        });
        Console.WriteLine($"Listening on {server.Url}");
        // Cancelling ends this wait without an exception, so control reaches the return and the
        // server is disposed on the way out.
        await Task.Delay(Timeout.Infinite, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return 0;
    }
    catch (Exception error) when (error is IOException or JsonException or UnauthorizedAccessException)
    {
        Console.Error.WriteLine(error.Message);
        return 1;
    }
});
return await command.Parse(args).InvokeAsync();

// Climbs from the program's own folder to the root, and the nearest match wins: from /a/bin it
// tries /a/bin/artifacts/content, then /a/artifacts/content. Failure is an IOException too, so the
// action prints it and returns 1.
static string FindContent()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        if (Path.Combine(folder.FullName, "artifacts", "content") is var baked && Directory.Exists(baked)) return baked;
    throw new DirectoryNotFoundException($"There is no baked content above {AppContext.BaseDirectory}.");
}
