/*
 * Runs the game without a player and prints what drawing cost on each screen. Measure hooks a
 * callback into the Render phase that draws every fifteenth frame and books time and memory under
 * the current screen, then lets a greedy solver play the levels, and SeeAllLands scroll the map.
 * The callback keeps drawing during the scrolling too, while the steps between the drawn ones are
 * timed apart in FrameTimes.
 */
using System.Diagnostics;
using Noxa.Engine;
using Noxa.StateFlow;

namespace Noxa.Benchmarks;

/// <summary>
/// Plays levels from the start screen on and draws some of the frames: what each screen takes of memory, and of the driver's time.
/// </summary>
internal static class Trip
{
    private const int Megabyte = 1 << 20;
    private const int FramesBetweenPictures = 15;
    private const float ScrollPixels = -30;

    /// <summary>Until the map has followed the player to the new place.</summary>
    private const double SettlingSeconds = 10;

    public static void Measure((int First, int Last) levels)
    {
        Logger.Sink = (_, _, _) => { };
        using var game = new Rehearsal(draws: true);
        var screens = new Dictionary<string, Costs>();
        // Hooked in before the first wait, so that the start screen is counted as well.
        game.Host.World.OnPhase(FramePhase.Render, () =>
        {
            if (Time.FrameCount % FramesBetweenPictures != 0) return;
            // The mini map is a popup over another screen, so it is told apart by its scene name
            // and gets its own entry.
            string screen = Flow.instance?.CurrentAction is InteractivePopup { SceneName: Ui.MiniMapPopup.Name } ? "MiniMap" : game.Screen;
            if (!screens.TryGetValue(screen, out var costs)) screens[screen] = costs = new Costs();
            long start = Stopwatch.GetTimestamp();
            game.Host.Draw();
            costs.Milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The working set is that of the whole process, so a screen's peak includes what
            // earlier screens still hold.
            costs.Bytes = Math.Max(costs.Bytes, Environment.WorkingSet);
        });
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(levels.First), withRocket: false);
        new Journey(game, new Solver.GreedyPlayer().Choose).PlayThrough(levels.Last);
        var scrolling = SeeAllLands(game);

        foreach (var (screen, costs) in screens)
        {
            // An entry exists only once a frame was drawn for it, so the list is never empty here.
            // With 200 times, the sorted indices 100 and 198 give the middle and the hundredth.
            var times = costs.Milliseconds.Order().ToList();
            Console.WriteLine($"{screen,-14} at most {costs.Bytes / Megabyte} MB; {times.Count} frames drawn, "
                + $"half of them under {times[times.Count / 2]:0.0} ms, "
                + $"one in a hundred over {times[times.Count * 99 / 100]:0.0} ms, the longest {times[^1]:0.0} ms");
        }
        Console.WriteLine($"Over the whole map, {scrolling}");
    }

    /// <summary>Scrolls from the first level to the last, and looks at the list of episodes there.</summary>
    private static FrameTimes SeeAllLands(Rehearsal game)
    {
        game.Host.WaitUntil(() => game.Screen == SceneNames.Map);
        PlayerProgress.instance!.DebugResetProgressTo(PlayerProgress.instance.LastLevel, withRocket: false);
        var (map, times) = (MapController.Instance!, new FrameTimes());
        game.Host.Wait(SettlingSeconds);
        map.ScrollToLevelAfterLoaded(Level.Min);
        game.WaitForRest();
        while (MapState.CurrentEpisodeId < PlayerProgress.instance.LastLevel.EpisodeId)
        {
            if (Flow.instance!.IsBusy) game.Host.PressKey(KeyCode.Escape);
            map.Scroll(ScrollPixels);
            // Looks one frame ahead, because the step below is the one that may draw; steps that
            // do are left out of these times.
            bool isDrawn = (Time.FrameCount + 1) % FramesBetweenPictures == 0;
            times.Begin();
            game.Host.Step();
            if (!isDrawn) times.End();
        }
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowMiniMap));
        // Gives the Render callback time to draw the mini map and book its costs.
        game.Host.Wait(3);
        return times;
    }

    private sealed class Costs
    {
        public readonly List<double> Milliseconds = [];
        public long Bytes;
    }
}
