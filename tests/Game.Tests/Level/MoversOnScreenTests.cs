/*
 * Puts one mechanism on a small board, hits it and compares what its views show with what the
 * player should see. Show returns a board at rest, and Views picks the views of one kind from it.
 * Strike hits a cell and waits for rest, which suits checks of the outcome. Where the moments in
 * between matter, Aim only starts the hit and Until steps frame by frame to the one in question.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>What moves, or hangs together, shows the player what he needs to plan with.</summary>
public class MoversOnScreenTests
{
    [Fact]
    public void ACarStandsAslantInEachBendAndLeavesAtTheEndOfItsRoad()
    {
        using var stage = Show(Showroom.For(ElementType.Car));
        var car = Views<CarView>(stage).Single();
        // The car turns the same way in both bends, but its body shifts by 0.08 along both axes,
        // down and left in the first, up and right in the second.
        foreach (var (cell, inwards) in ((Position, float)[])[(new(1, 1), -0.08f), (new(2, 1), 0.08f)])
        {
            stage.Strike(cell);
            // The remainder folds full turns away, so 315 degrees counts as -45.
            Assert.Equal(-45, MathF.IEEERemainder(car.Body!.Transform.LocalRotation, 360), 0.01);
            Assert.Equal(new Vector2(inwards), car.Body.Transform.LocalPosition.AsVector2());
        }
        // This hit takes the car to the end of its road, where its view has to go.
        stage.Strike(new Position(2, 2));
        Assert.False(car.IsAlive());
    }

    [Theory]
    [InlineData("R W L R R . . . .", "right", 0)]
    [InlineData("R R L W R . . . .", "left", 180)]
    public void ATrainSteamsOffTheWayThatItIsDrawn(string row, string way, float heading)
    {
        using var stage = Show(Drawn(row, $"R = Rail\nL = Rail + Locomotive {way}\nW = Rail + LocomotiveWagon"));
        var train = Views<LocomotiveView>(stage).ToArray();
        float before = train.Sum(part => part.Transform.LocalPosition.X);
        stage.PlayOn();
        stage.Settle();
        // The mean over all parts: if each moves one cell, it is one cell width, negative for a
        // train that goes left.
        float driven = (train.Sum(part => part.Transform.LocalPosition.X) - before) / train.Length;
        Assert.Equal(heading == 0 ? BoardSpace.CellWidth : -BoardSpace.CellWidth, driven, 0.01);
        // Compared without sign, because 180 and -180 degrees look the same.
        Assert.All(train, part => Assert.Equal(heading, Math.Abs(part.Body!.Transform.LocalRotation), 0.01));
    }

    /// <summary>The rules have spent the charge before the last hit is seen.</summary>
    [Theory]
    [InlineData(ElementType.Robot)]
    [InlineData(ElementType.Train2)]
    [InlineData(ElementType.Rocket)]
    [InlineData(ElementType.Ufo)]
    [InlineData(ElementType.FlyingBus)]
    public void WhatIsChargedIsSeenFullBeforeItSetsOff(ElementType kind)
    {
        using var stage = Show(Showroom.For(kind, "2 right"));
        var view = Views<AnimatedElementView>(stage).Single(it => it.BaseElement.Type == kind);
        var gauge = view.GetComponentInChildren<ProgressAnimationController>()!;
        stage.Strike(Showroom.Place);
        // Gives the gauge time to fill. After one of two hits it shows half, and the badge counts
        // the one that is left.
        stage.Host.Wait(0.5);
        Assert.Equal((0.5f, 1), (gauge.Shown, view.Badge.Number));

        var start = view.Transform.LocalPosition.AsVector2();
        float fullest = 0;
        // Strike would wait until all is over and miss the frames between the last hit and the
        // departure.
        stage.Aim(BoosterType.Wand, Showroom.Place);
        Until(stage, () =>
        {
            // Read before the position is compared, so the frame in which the view sets off still
            // counts.
            fullest = Math.Max(fullest, gauge.Shown);
            return view.Transform.LocalPosition.AsVector2() != start;
        });
        Assert.Equal(1, fullest);
    }

    [Fact]
    public void AFishFitsUprightIntoItsNextBowl()
    {
        using var stage = Show(Showroom.For(ElementType.Fish));
        stage.Host.Wait(0.5);
        var fish = Views<FishView>(stage).Single();
        // Taken before the move, so that the fish has to come out of it with its old size and no
        // turn.
        var (size, start) = (fish.Transform.LocalScale.X, fish.Transform.LocalPosition.X);
        stage.Strike(Showroom.Place);
        Assert.NotEqual(start, fish.Transform.LocalPosition.X);
        Assert.Equal((size, 0), (fish.Transform.LocalScale.X, fish.Body!.Transform.LocalRotation));
    }

    [Fact]
    public void TheCountOfAChainStandsOnTheLinkThatGoesNext()
    {
        using var stage = Show(Showroom.For(ElementType.JellySnake));
        // Badges from the root to the end. The last link needs two hits: the first brings 2 down
        // to 1, the second removes the link, and the one before it shows a fresh 2.
        foreach (int[] numbers in (int[][])[[0, 0, 0, 2], [0, 0, 0, 1], [0, 0, 2]])
        {
            var links = Views<TriggeredChainView>(stage)
                .OrderBy(link => link.SnakeRoot!.GetPositionInChain((ChainElement)link.BaseElement));
            Assert.Equal(numbers, links.Select(link => link.Badge.Number));
            stage.Strike(Showroom.Place);
        }
    }

    [Fact]
    public void TheCountOfAChainMovesOnWhenItsOldEndBursts()
    {
        using var stage = Show(Showroom.For(ElementType.JellySnake));
        stage.Strike(Showroom.Place);
        var links = Views<TriggeredChainView>(stage).ToList();
        var end = links.Single(link => link.Badge.Number > 0);
        // Without the old end in the list, the wait below can end only when another link shows a
        // count.
        links.Remove(end);
        stage.Aim(BoosterType.Wand, Showroom.Place);
        Until(stage, () => links.Exists(link => link.Badge.Number > 0));
        stage.Host.Step(2);
        // Two frames after the count has moved, the old end must be gone or already shrinking, or
        // two links would seem to be last.
        Assert.True(!end.SceneObject.Active || end.Transform.LocalScale.X < 1);
    }

    [Fact]
    public void AStringStaysOnItsHookWhileTheYoyoClimbs()
    {
        using var stage = Show(Showroom.For(ElementType.Yoyo));
        var yoyo = Views<YoyoView>(stage).Single();
        var line = yoyo.GetComponentInChildren<StretchedLine>()!;
        // The hook is kept as a point on the stage, not relative to the yoyo, so it can be
        // compared after the climb.
        var (hook, start) = (line.End, yoyo.Transform.LocalPosition);
        Assert.Equal(2.5f * BoardSpace.CellHeight, yoyo.Transform.InverseTransformPoint(hook).Y, 0.01);
        // Rows count downwards, so this is the cell below the yoyo. The yoyo rises by one cell and
        // its string shortens from 2.5 cells to 1.5.
        stage.Strike(Showroom.Place + new Position(0, 1));
        Assert.Equal(start.Y + BoardSpace.CellHeight, yoyo.Transform.LocalPosition.Y, 0.01);
        Assert.Equal(hook.Y, line.End.Y, 0.01);
    }

    [Fact]
    public void AHelicopterWaitsForTheLightningOfOneBatteryAfterTheOther()
    {
        using var stage = Show(Drawn("B . B . H . . . .", "B = Battery\nH = Helicopter"));
        var helicopter = Views<HelicopterView>(stage).Single();
        // Held in an array from the start, since the battery views may be gone by the time their
        // bolts are checked.
        var bolts = Views<BatteryView>(stage).Select(battery => battery.GetComponentInChildren<StretchedLine>()!).ToArray();
        stage.Strike(new Position(0, 8));
        // The second battery is only aimed at, because both bolts are watched from here on.
        stage.Aim(BoosterType.Wand, new Position(2, 8));
        Until(stage, () => bolts[0].Share > 0);
        double first = Time.Now;
        Until(stage, () => bolts[1].Share > 0);
        // The second bolt starts 0.3 seconds of game time after the first.
        Assert.Equal(0.3, Time.Now - first, 0.05);
        Until(stage, () =>
        {
            // Checked in each frame until the second bolt has faded: the helicopter may not be
            // ready to go while it is still seen.
            Assert.False(helicopter.IsReadyToRemove() && bolts[1].Share > 0);
            return bolts[1].Share == 0;
        });
        stage.Settle();
        Assert.False(helicopter.IsAlive());
    }

    [Fact]
    public void ASwitchLightsALampForEachHitAndTakesTheLasersWithItAtTheThird()
    {
        using var stage = Show(Drawn("S . L . . R . . .", "S = LaserSwitch red\nL = Laser red right\nR = Laser red left"));
        var body = Views<LaserSwitchView>(stage).Single().Body!;
        // Covers the first two hits, with exactly one lamp lit after the first and two after the
        // second.
        for (int lit = 1; lit < 3; lit++)
        {
            stage.Strike(new Position(0, 8));
            Assert.Equal(lit, Enumerable.Range(1, 3).Count(lamp => body.FindPart($"lamp-{lamp}")!.IsVisible == true));
        }
        // The third hit clears both lasers, and the audit then makes sure that views and board
        // still agree.
        stage.Strike(new Position(0, 8));
        Assert.Empty(Views<LaserView>(stage));
        Assert.Empty(ViewAudit.Check(stage.Controller));
    }

    /// <summary>
    /// Puts the given row under eight rows of dots, so its cells have y = 8 and x counted from the
    /// left.
    /// </summary>
    private static string Drawn(string lowestRow, string legend) =>
        LevelStage.Drawn($"{string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 8))}{lowestRow}\n{legend}");

    private static LevelStage Show(string level) => LevelStage.Settled(level, number: 51);

    /// <summary>
    /// Tests before it steps, so a condition that already holds costs no frame. After 600 frames it
    /// fails rather than running on without end.
    /// </summary>
    private static void Until(LevelStage stage, Func<bool> isSo)
    {
        for (int frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < 600, "It never came to that.");
            stage.Host.Step();
        }
    }

    /// <summary>
    /// Evaluated anew each time it is enumerated; callers that need views which may vanish copy
    /// them first.
    /// </summary>
    private static IEnumerable<T> Views<T>(LevelStage stage) => stage.Controller.Elements.GetElementViews().Values.OfType<T>();
}
