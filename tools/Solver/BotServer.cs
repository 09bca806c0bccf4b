using System.Globalization;
using System.Net;
using System.Text;
using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Plays the level that the editor sends, and tells how hard it is. It listens on this machine only.</summary>
public sealed class BotServer : IDisposable
{
    private const string Call = "/test_level/?";
    private const int MostRounds = 1000, MostMoves = 999;

    /// <summary>The editor waits so many times as long for a final run.</summary>
    private const int FinalFactor = 5;

    private static readonly int[] AddedMoves = [2, 1, 0, -1, -2];

    private readonly HttpListener listener = new();
    private readonly int threads;
    private int runs;

    /// <param name="threads">-1 for as many as there are cores.</param>
    /// <exception cref="HttpListenerException">The port is taken.</exception>
    public BotServer(int port, int threads)
    {
        (Url, this.threads) = ($"http://127.0.0.1:{port}/", threads);
        listener.Prefixes.Add(Url);
        listener.Start();
        Work = Task.Run(Listen);
    }

    public string Url { get; }

    /// <summary>Ends with the server.</summary>
    public Task Work { get; }

    public void Dispose() => listener.Close();

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                (context.Response.StatusCode, string text) = Answer(context.Request.RawUrl ?? "");
                context.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
            }
            catch (Exception fault) when (fault is HttpListenerException or IOException or InvalidOperationException)
            {
                // The editor has given up waiting, or the server is closing.
            }
        }
    }

    private (int Status, string Text) Answer(string address)
    {
        if (!address.StartsWith(Call, StringComparison.Ordinal)) return (404, $"Ask for {Call}");
        // Not decoded: that would turn the pluses of the level's Base64 into blanks.
        var query = address[Call.Length..].Split('&').Select(pair => pair.Split('=', 2)).ToLookup(pair => pair[0], pair => pair[^1]);
        try
        {
            string data = Encoding.UTF8.GetString(Convert.FromBase64String(query["level_data"].FirstOrDefault("")));
            LevelCheck.Require(PresetParser.Parse(data, 0, false));
            var level = new LevelFile("From the editor", Level.Editor.ToInt(), Count("moves", MostMoves), data);
            return (200, Judge(level, Count("rounds", MostRounds) * (query["final"].Contains("1") ? FinalFactor : 1)).ToString());
        }
        catch (FormatException fault)
        {
            return (400, fault.Message);
        }

        int Count(string name, int most) =>
            int.TryParse(query[name].FirstOrDefault(), CultureInfo.InvariantCulture, out int count) && count > 0 && count <= most
                ? count
                : throw new FormatException($"{name} takes a number from 1 to {most}.");
    }

    private JsonNode Judge(LevelFile level, int games)
    {
        var desk = new LevelDesk(games, threads);
        var trials = AddedMoves.ToDictionary(added => added, added => desk.Try(level with { Moves = Math.Max(1, level.Moves + added) }));
        var attempts = JsonNode.NewObject();
        // Where no game was won, a win takes at least as many tries as were made.
        foreach (var (added, trial) in trials) attempts[$"{added}"] = trial.WinRate > 0 ? 1 / trial.WinRate : games;
        return JsonNode.NewObject(
            ("id", ++runs),
            ("won", trials[0].Games.Count(game => game.IsWon)),
            ("total", games),
            ("errors", trials[0].Errors.Count()),
            ("attempts", attempts),
            ("suggested_scores", JsonNode.NewArray(desk.MarkStars(level, trials[0]).Select(score => (JsonNode)score))));
    }
}
