/*
 * Photographs the tutorial speeches of a range of levels and collects them on sheets. The outer
 * Shoot owns one Sheet and fills it level by level; the inner one plays a level's tutorial on its
 * own stage, making the wanted move or clicking to get from one speech to the next. Levels without
 * a tutorial add nothing.
 */
using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher;
using Noxa.Tests;

namespace Noxa.LevelFilm;

/// <summary>Pictures of all that the owl says in levels, each with its bubble and the cells that it leaves bright.</summary>
internal static class Speeches
{
    /// <summary>
    /// The middle of the 720 by 1280 stage units that Sheet takes as the whole screen.
    /// </summary>
    private static readonly Vector2 BesideEveryButton = new(360, 640);

    public static void Shoot((int First, int Last) levels, Wishes options, string folder)
    {
        Directory.CreateDirectory(folder);
        var sheet = new Sheet(options);
        int first = levels.First;
        for (int level = levels.First; level <= levels.Last; level++)
        {
            Shoot(level, options, sheet);
            // Tested only between levels, so a level is not split: with count=12, ten pictures and
            // four more make a sheet of 14. Saving empties the sheet for the next range.
            if (sheet.Count < options.Count && level < levels.Last) continue;
            sheet.Save(Path.Combine(folder, $"{first:000}-{level:000}-{options.Language}.png"));
            first = level + 1;
        }
    }

    private static void Shoot(int level, Wishes options, Sheet sheet)
    {
        if (Wishes.TutorialOf(level) is not { } script) return;
        string file = File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{level}.json"));
        using var stage = new LevelStage(
            file, options.Seed, level, draws: true, options.Scale, tutorial: script, language: options.Language, window: options.Window);
        var tutorial = stage.Controller.Tutorial!;
        SceneObject? seen = null;
        while (true)
        {
            // Comparing with the last frame seen keeps one speech from being photographed twice;
            // no frame at all means the tutorial is over.
            stage.Host.WaitUntil(() => !tutorial.HasLoadedTutorial || Frame(stage) is { } frame && frame != seen);
            if ((seen = Frame(stage)) is null) break;
            stage.Host.Wait(1);
            sheet.Add(stage.Host.TakePicture());
            if (tutorial.HasWantedMove && tutorial.GetWantedMove() is { } wanted) stage.Swap(wanted.From, wanted.To);
            else stage.Host.Click(BesideEveryButton);
        }
        foreach (string error in stage.Errors.Distinct()) Console.WriteLine($"{level}: {error}");
    }

    private static SceneObject? Frame(LevelStage stage) =>
        SceneObjectUtil.FindRecursiveInScene<TutorialFrameSwitcher>(stage.Host.World.Scenes.Find(TutorialOverlay.Name))
            ?.Frames.FirstOrDefault(frame => frame.ActiveInHierarchy);
}
