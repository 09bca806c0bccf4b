/*
 * Checks that a tutorial goes through its steps in order and that scripts can be saved and loaded.
 * UpdateState moves the script along, a waiting step ends with Complete for its own type, and a
 * dormant one ends when ElementSpawned or MovesLeft brings what it names. Frames takes the place
 * of the display and notes what it is told, so the first test can follow the script from outside.
 */
using static Noxa.Switcher.TutorialStepType;

namespace Noxa.Switcher.Tests;

public class TutorialTests
{
    [Fact]
    public void AScriptGoesOnByOneStepWithWhatItWaitsFor()
    {
        var frames = new Frames();
        var tutorial = new Tutorial
        {
            FrameSwitcher = frames,
            Steps =
            [
                new(ShowTutorialFrame) { FrameIndex = 0 },
                new(WaitForClick),
                new(ShowTutorialFrame) { FrameIndex = 1 },
                new(WaitForMove),
                new(DormantUntilElementSpawns) { Element = ElementType.Moon },
                new(DormantUntilMovesLeft) { MovesLeft = 3 },
                new(ShowTutorialFrame) { FrameIndex = 2 },
                new(WaitForClick),
            ],
        };
        Assert.False(tutorial.UpdateState());
        tutorial.UpdateState();
        Assert.True(tutorial.Wants(WaitForClick));
        // Completing a type that the current step does not wait for throws and leaves the script
        // where it is, as the Complete for the click below still works.
        Assert.Throws<IllegalStateException>(() => tutorial.Complete(WaitForMove));

        // The next frame takes the place of the one before; only what comes after the move hides one.
        tutorial.Complete(WaitForClick);
        tutorial.UpdateState();
        tutorial.UpdateState();
        Assert.Equal(["show 0", "show 1"], frames.Calls);
        tutorial.Complete(WaitForMove);
        tutorial.UpdateState();
        Assert.Equal("hide 1", frames.Calls[^1]);

        Assert.True(tutorial.IsDormant);
        // Neither call wakes the script: Grass is the wrong element, and the 3 moves belong to a
        // later step. They are not remembered either, so MovesLeft(3) has to come again further
        // down.
        tutorial.ElementSpawned(ElementType.Grass);
        tutorial.MovesLeft(3);
        Assert.True(tutorial.IsDormant);
        tutorial.ElementSpawned(ElementType.Moon);
        Assert.False(tutorial.IsDormant);
        tutorial.UpdateState();
        // The number has to match exactly: 2 is already below the 3 of the step and still does not
        // wake it.
        tutorial.MovesLeft(2);
        Assert.True(tutorial.IsDormant);
        tutorial.MovesLeft(3);
        Assert.False(tutorial.IsDormant);

        tutorial.UpdateState();
        tutorial.Complete(WaitForClick);
        // The call that reaches the end still returns false, although IsDone is true after it;
        // only the next call returns true.
        Assert.False(tutorial.UpdateState());
        Assert.True(tutorial.IsDone);
        Assert.True(tutorial.UpdateState());
        // The overlay takes the last frame along.
        Assert.Equal("show 2", frames.Calls[^1]);
    }

    [Fact]
    public void ScriptsComeBackAsTheyWereWritten()
    {
        // The values are unlike what a loaded script has by default, such as false for
        // CanBeSkipped, so one that is lost in loading changes the second text. SerializedUIData
        // is JSON with escaped quotes of its own, which must survive being put inside JSON once
        // more.
        var written = new Tutorial
        {
            OverlaySceneName = "Overlay",
            OneTimeIdentifier = "once",
            SerializedUIData = """{"a":"\"b\""}""",
            CanBeSkipped = false,
            Steps =
            [
                new(WaitForMove)
                {
                    Move = new Move(new Position(1, 2), new Position(1, 3)),
                    Mask = [true, false, true],
                    Arrows = [new TutorialArrow(new Position(4, 5), TutorialArrowType.LongArrowLeft, TutorialArrowPlatform.Mobile, 3)],
                    Booster = BoosterType.Wand,
                    Element = ElementType.Moon,
                    Position = new Position(7, 8),
                    Product = 21,
                    MovesLeft = 5,
                    FrameIndex = 6,
                    HideFrame = true,
                },
            ],
        };
        string text = TutorialSerializer.Save(written);
        Assert.Equal(text, TutorialSerializer.Save(TutorialSerializer.Load(text)));
        Assert.StartsWith("""{"OverlaySceneName":"Overlay","OneTimeIdentifier":"once","SerializedUIData":""", text);
    }

    [Fact]
    public void WhatAScriptLeavesOutIsNothing()
    {
        // The 7 among the arrows is no object and is skipped, so one arrow remains, with a length
        // of 0 because none is given. An empty mask counts as no mask, and a missing move as an
        // empty one.
        var tutorial = TutorialSerializer.Load("""{"Steps":[{"Type":1,"Mask":[],"Arrows":[7,{"x":2,"y":3,"type":4}]}]}""");
        var step = Assert.Single(tutorial.Steps);
        Assert.True(tutorial.CanBeSkipped);
        Assert.Null(step.Mask);
        Assert.True(step.Move.IsEmpty());
        Assert.Equal(new TutorialArrow(new Position(2, 3), TutorialArrowType.ArrowLeft, LengthInFields: 0), Assert.Single(step.Arrows));
        // CanBeSkipped is true when it is left out, as above, but a 2 is read as false.
        Assert.False(TutorialSerializer.Load("""{"CanBeSkipped":2}""").CanBeSkipped);
    }

    /// <summary>
    /// Keeps the calls as plain text such as "show 0", so that one list shows both their kind and
    /// their order.
    /// </summary>
    private sealed class Frames : IFrameSwitcher
    {
        public List<string> Calls { get; } = [];

        public void ShowFrame(TutorialStep step) => Calls.Add($"show {step.FrameIndex}");

        public void HideFrame(TutorialStep step) => Calls.Add($"hide {step.FrameIndex}");
    }
}
