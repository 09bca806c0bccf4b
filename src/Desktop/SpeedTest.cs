using System.Diagnostics;
using System.Numerics;
using Noxa.Engine;
using Noxa.StateFlow;

namespace Noxa.Desktop;

/// <summary>
/// <c>--speed LEVEL</c> goes to a level and plays it to its end, at sixty frames a second and without drawing, and tells what entering,
/// resting and playing cost. It is part of the program because only the program is compiled ahead. The exit code tells whether all is quick
/// enough.
/// </summary>
internal sealed class SpeedTest : IDisposable
{
    private const double FrameMilliseconds = 1000.0 / 60;
    private const double MostForEntering = 400, MostForFrames = 2;
    private const double SwapSeconds = 0.1, ThinkingSeconds = 0.3, RestSeconds = 6, Patience = 60;
    private const int MostPopups = 20;

    private readonly Rehearsal game;
    private readonly FrameTimes times = new();
    private readonly Stopwatch sinceFrame = Stopwatch.StartNew();

    private SpeedTest(RunSetup setup)
    {
        game = new Rehearsal(setup: setup);
        game.Host.World.OnPhase(FramePhase.Render, AwaitNextFrame);
    }

    public static int Run(Level level, RunSetup setup)
    {
        _ = BoardWarmUp.Begin();
        Logger.Sink = (_, _, _) => { };
        using var test = new SpeedTest(setup);
        bool isQuick = test.Enter(level) & test.Rest() & test.Play();
        foreach (string error in test.game.Errors) Console.Error.WriteLine(error);
        return isQuick && test.game.Errors.Count == 0 ? 0 : 1;
    }

    public void Dispose() => game.Dispose();

    /// <summary>Frames that follow each other at once would find the caches warmer than a player's do.</summary>
    private void AwaitNextFrame()
    {
        times.End();
        Thread.Sleep((int)Math.Max(0, FrameMilliseconds - sinceFrame.Elapsed.TotalMilliseconds));
        sinceFrame.Restart();
        times.Begin();
    }

    /// <summary>From the player's last press until the board is theirs.</summary>
    private bool Enter(Level level)
    {
        game.WaitForRest();
        var won = Enumerable.Range(1, level.ToInt() - 1).Select(number => new Level(number))
            .Select(it => $$"""{ "levelId": {{it.LevelId}}, "episodeId": {{it.EpisodeId}}, "score": 1000, "stars": 1 }""");
        Session.instance!.InitWithOfflineData(JsonNode.Parse($$"""{ "progress": [{{string.Join(',', won)}}] }"""), fullUpdate: false);
        Tutorials.instance!.SetDone(MapController.JourneyTutorial);
        var watch = new Stopwatch();
        for (int presses = 0; game.Screen != SceneNames.InGame; presses++)
        {
            if (presses == MostPopups) throw new TimeoutException($"There is no way to level {level}.");
            game.WaitForRest();
            times.Clear();
            watch.Restart();
            game.Host.PressKey(KeyCode.Return);
            game.Host.WaitUntil(() => game.Screen != SceneNames.InGameLoading && Flow.instance!.AwaitsPlayer);
        }
        double alone = times.Frames.Sum(frame => Math.Max(frame.Milliseconds, FrameMilliseconds));
        Console.WriteLine($"entering: {watch.ElapsedMilliseconds} ms by the clock, {alone:0} ms with the processor to itself; {times}");
        return watch.ElapsedMilliseconds < MostForEntering;
    }

    private bool Rest()
    {
        if (game.Host.Find<GameBoardTutorialController>().HasLoadedTutorial) game.SkipTutorial();
        // A pointer that rests on an element brings its tip.
        game.Host.MoveTo(Vector2.Zero);
        game.Host.Wait(RestSeconds);
        times.Clear();
        game.Host.Wait(RestSeconds);
        // The first frame has begun before the measuring.
        long garbage = times.Frames.Skip(1).Sum(frame => frame.Bytes);
        Console.WriteLine($"resting: {garbage} bytes of garbage; {times}");
        return garbage == 0;
    }

    private bool Play()
    {
        var board = game.Host.Find<GameBoardController>();
        game.Host.Step();
        times.Clear();
        while (!Flow.instance!.IsBusy)
        {
            game.Host.Wait(ThinkingSeconds);
            if (!board.IsGameEnding && board.GetSuggestedMovePosition() is { } move)
                game.Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), SwapSeconds);
            game.Host.Wait(SwapSeconds);
            game.Host.WaitUntil(() => !board.IsBusy && !board.IsGameEnding || Flow.instance.IsBusy, Patience);
        }
        Console.WriteLine($"playing: {times}");
        return times.Percentile(99) < MostForFrames;
    }
}
