/*
 * Drags the last pin of an episode in the episode editor and checks where its position is kept: in
 * the shipped file, in the saved draft, or as unsaved work that outlives a restart. Both tests
 * open a Rehearsal in that editor and wait until EpisodeSerializer.Target is set before they touch
 * a pin, since the land is not there before that.
 */
using System.Numerics;
using Noxa.LevelEditor;

namespace Noxa.Tests;

public sealed class EpisodeEditorTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ALayoutIsSavedAsItWasButForThePinThatWasDragged(int number)
    {
        using var run = new Rehearsal(setup: new RunSetup { Opens = Workplace.EpisodeEditor });
        run.WaitForRest();
        var (host, episode) = (run.Host, run.Host.Find<EpisodeSerializer>());
        if (number > 1) host.Click("Next");
        host.WaitUntil(() => episode.Target is not null);
        host.Wait(2);
        // This is the last pin of the episode, which is why the comparisons below treat index ^1
        // apart from the rest.
        string pinName = $"Level{number * Level.LevelsPerEpisode}Pin";
        var from = host.Find(pinName).Transform.Position;
        host.Drag(Camera.Main!.WorldToScreen(from), Camera.Main.WorldToScreen(from + new Vector3(1, -2, 0)), 0.2);
        host.Click("Save");

        var shipped = JsonNode.Parse(File.ReadAllText(Path.Combine(ContentFolder.Root, "Episodes", $"Episode{number}.json")));
        var saved = JsonNode.Parse(File.ReadAllText(episode.DraftFile));
        Assert.All(["background", "clouds", "gate", "inhabitants"], part => Assert.Equal($"{shipped[part]}", $"{saved[part]}"));
        var (before, after) = (EpisodeData.Deserialize($"{shipped}").PinsPositions!, EpisodeData.Deserialize($"{saved}").PinsPositions!);
        Assert.Equal(before[..^1], after[..^1]);
        // The drag goes through screen coordinates, so the new place is only compared within 0.02.
        Assert.Equal(0, Vector3.Distance(before[^1] + new Vector3(1, -2, 0), after[^1]), 0.02);

        host.Click("Revert");
        host.WaitUntil(() => episode.Target is not null);
        // A single child shows that the reverted land has replaced the old one instead of joining
        // it.
        Assert.Equal((1, after[^1]), (episode.Transform.ChildCount, host.Find(pinName).Transform.LocalPosition));
        Assert.Empty(run.Errors);

        // Something stands where the file is written.
        Directory.CreateDirectory(episode.DraftFile + SafeFile.UnfinishedEnding);
        host.Click("Save");
        Assert.StartsWith("Not saved", host.Find<EpisodeEditorCommands>().Note.Value);
    }

    [Fact]
    public void WhatWasMovedIsKeptWithoutSavingAndWhatWasSavedGoesOnlyByAClick()
    {
        using var run = new Rehearsal(setup: new RunSetup { Opens = Workplace.EpisodeEditor });
        Open();
        var shipped = Pin().Position;
        var moved = Drag(new(1, -2, 0));
        Assert.NotEqual(shipped, moved);
        Click("Next", "Previous");
        Assert.Equal(moved, Pin().Position);

        run.Reopen();
        Open();
        Assert.Equal(moved, Pin().Position);
        Click("Shipped");
        Assert.Equal(shipped, Pin().Position);
        // Nothing has been saved yet, so Revert returns to the moved pin and not to the shipped
        // place.
        Click("Revert");
        Assert.Equal(moved, Pin().Position);
        // Looking at the shipped layout and leaving it without saving does not overwrite the moved
        // one.
        Click("Shipped", "Next", "Previous");
        Assert.Equal(moved, Pin().Position);

        Click("Save");
        var later = Drag(new(-1, 1, 0));
        Click("Shipped");
        run.Reopen();
        Open();
        // Now two layouts are kept: the unsaved one comes back after the restart, and Revert then
        // drops it for the saved one.
        Assert.Equal(later, Pin().Position);
        Click("Revert");
        Assert.Equal(moved, Pin().Position);
        // Only Save after Shipped makes the shipped layout replace the saved one for good.
        Click("Shipped", "Save", "Next", "Previous");
        Assert.Equal(shipped, Pin().Position);
        Assert.Empty(run.Errors);

        Vector3 Drag(Vector3 way)
        {
            var from = Pin().Position;
            run.Host.Drag(Camera.Main!.WorldToScreen(from), Camera.Main.WorldToScreen(from + way), 0.2);
            return Pin().Position;
        }

        // The pin is looked up anew on each call, because changing the episode or reopening the
        // run replaces the scene objects.
        Transform Pin() => run.Host.Find($"Level{Level.LevelsPerEpisode}Pin").Transform;

        void Open()
        {
            run.WaitForRest();
            WaitForLand();
        }

        void Click(params string[] buttons)
        {
            foreach (string button in buttons)
            {
                run.Host.Click(button);
                WaitForLand();
            }
        }

        void WaitForLand()
        {
            run.Host.WaitUntil(() => run.Host.Find<EpisodeSerializer>().Target is not null);
            run.Host.Wait(1);
        }
    }
}
