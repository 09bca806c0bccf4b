/*
 * Sets up a board with a single generator, hits it by strikes, aimed boosters or direct calls, and
 * compares what its view shows with what the hits should have caused. Most tests get the stage and
 * the generator's view from Stage and look up other elements, such as the pieces a generator
 * makes, with Views. The view follows the game with a delay, so a test first acts, then waits on
 * the stage's host, and only then reads gauges, parts, motions or sounds.
 */
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

public class GeneratorsOnScreenTests
{
    /// <summary>
    /// The gauge is read before each strike, so the first number is the untouched state. A hen
    /// listed as 0, 50, 0, 50 gives its gift on every second hit.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Hen, 0, 50, 0, 50)]
    [InlineData(ElementType.Polaroid, 0, 33, 66, 0, 33)]
    [InlineData(ElementType.MusicBox, 0, 25, 50, 75, 0, 25)]
    [InlineData(ElementType.Jukebox, 0, 33, 66, 0)]
    public void AGaugeRisesHitByHitAndIsEmptyAfterTheGift(ElementType kind, params int[] percents)
    {
        using var stage = Stage(kind, out var view);
        foreach (int percent in percents)
        {
            stage.Host.Wait(0.5);
            // The cast cuts off the fraction, which is why two thirds are listed as 66 and not 67.
            Assert.Equal(percent, (int)(100 * view.GetComponentInChildren<ProgressAnimationController>()!.Shown));
            stage.Strike(Showroom.Place);
        }
    }

    /// <summary>
    /// As the badge is read before each strike, a repeated number means a hit that gave no gift:
    /// the shell's 3, 3, 2, 2, 1 goes down on every second hit.
    /// </summary>
    [Theory]
    [InlineData(ElementType.AntHill, 3, 2, 1)]
    [InlineData(ElementType.Shell, 3, 3, 2, 2, 1)]
    [InlineData(ElementType.MagicBowl, 3, 2, 1)]
    public void ANumberCountsTheGiftsThatAreLeft(ElementType kind, params int[] numbers)
    {
        using var stage = Stage(kind, out var view);
        foreach (int number in numbers)
        {
            Assert.Equal(number, view.Badge.Number);
            stage.Strike(Showroom.Place);
        }
    }

    [Theory]
    [InlineData(ElementType.Ghost)]
    [InlineData(ElementType.DustBall)]
    [InlineData(ElementType.Watermelon)]
    public void WhatFallsInTwoIsSeenUntilItsHalvesLeaveToEitherSide(ElementType kind)
    {
        using var stage = Stage(kind, out var view);
        // Both values are taken before the hit, because the view is gone by the end and the halves
        // are measured from where it stood.
        var (made, middle) = (((IStateGenerator)view.BaseElement).Generation.Type, view.Transform.LocalPosition.X);
        stage.Aim(BoosterType.Wand, Showroom.Place);
        stage.Host.WaitUntil(() => view.Body!.LastState.Name == "spawn");
        // During "spawn" the halves may already have views, but these must be inactive, or the
        // whole and its halves would be seen together.
        Assert.DoesNotContain(Views(stage, made), half => half.SceneObject.Active);
        stage.Host.WaitUntil(() => view.Body!.FindPart("all")!.IsVisible == false);
        // Sorted signs of the offsets must be exactly -1 and 1. A half still in the middle would
        // give 0, and two on the same side would give equal signs.
        Assert.Equal([-1, 1], Views(stage, made).Select(half => Math.Sign(half.Transform.LocalPosition.X - middle)).Order());
        stage.Settle();
        Assert.False(view.IsAlive());
    }

    [Theory]
    [InlineData(ElementType.Squid)]
    [InlineData(ElementType.Toolbox)]
    [InlineData(ElementType.Watermelon)]
    public void WhatCountsForAGoalIsSeenWholeUntilItFliesThere(ElementType kind)
    {
        using var stage = LevelStage.Settled(Showroom.For(kind, isGoal: true), number: 51);
        var view = (GeneratorView)Views(stage, kind).Single();
        // The limit of nine hits makes a view that never goes fail at the check below the loop
        // instead of hanging the test.
        for (int hit = 0; hit < 9 && view.IsAlive(); hit++)
        {
            stage.Aim(BoosterType.Wand, Showroom.Place);
            // The check sits inside the wait's condition, so it runs on each poll until the stage
            // rests, and a whole hidden for only a moment is caught too.
            stage.Host.WaitUntil(() =>
            {
                Assert.True(!view.IsAlive() || view.Body!.FindPart("all")!.IsVisible != false);
                return stage.IsAtRest;
            });
        }
        Assert.False(view.IsAlive());
        Assert.Equal(8, GameBoardController.GameState!.Requirements[0].Amount);
    }

    [Fact]
    public void ABatchOpensOnceAndClosesAlsoWhenOneOfItsPiecesNeverSetsOff()
    {
        using var stage = Stage(ElementType.BeeNest, out var view);
        int opened = 0, closed = 0;
        var spawner = new Spawner(view) { Opens = () => opened++, Closed = () => closed++ };
        for (int batch = 1; batch <= 2; batch++)
        {
            // Two pieces are requested but Finish is called only once, so the batch has to close
            // without its second piece, and within 0.2 seconds. The second round shows that the
            // same spawner opens again.
            spawner.Request();
            spawner.Request();
            Assert.False(spawner.IsReleasing);
            stage.Host.WaitUntil(() => spawner.IsReleasing);
            spawner.Finish();
            stage.Host.WaitUntil(() => !spawner.IsBusy, 0.2);
            Assert.Equal((batch, batch), (opened, closed));
        }
    }

    [Fact]
    public void AMusicBoxPlaysOneTuneForAWholeLine()
    {
        using var stage = Stage(ElementType.MusicBox, out var view);
        var heard = new List<string>();
        view.Body!.Started += motion => heard.Add(motion.Name);
        // Clearing here drops the motions of the earlier hits, so the list holds only what started
        // after the last gift. A tune repeated for each piece would add entries and break the
        // exact match.
        stage.Controller.GameBoard.OnPillowsGenerated += (_, _, _, _, _) => heard.Clear();
        for (int hit = 0; hit < 4; hit++) stage.Strike(Showroom.Place);
        Assert.Equal(["open", "move", "close"], heard);
    }

    /// <summary>
    /// Only the sign of a negative cueAfter counts: the cue then comes just before the request,
    /// which opens at once. With 0.5 the cue follows half a second later and the opening waits for
    /// it.
    /// </summary>
    [Theory]
    [InlineData(-0.5, 0)]
    [InlineData(0.5, 0.5)]
    public void ARequestWaitsForItsCueInEitherOrder(double cueAfter, double opensAfter)
    {
        using var stage = Stage(ElementType.BeeNest, out var view);
        // NaN equals neither expected delay, so an opening that was never recorded cannot pass.
        double openedAt = double.NaN;
        var spawner = new Spawner(view) { WaitsForCue = true, Opens = () => openedAt = Time.Now };
        if (cueAfter < 0) spawner.Cue();
        double askedAt = Time.Now;
        spawner.Request();
        if (cueAfter > 0)
        {
            stage.Host.Wait(cueAfter);
            spawner.Cue();
        }
        stage.Host.WaitUntil(() => spawner.IsReleasing);
        Assert.Equal(opensAfter, openedAt - askedAt, 0.1);
    }

    /// <summary>A tree that nobody strikes drops its banana only when the boomerang is back.</summary>
    [Fact]
    public void ABoomerangStrikesTheNextTreeOnceTheFirstIsBare()
    {
        string rows = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 7));
        using var stage = new LevelStage(LevelStage.Drawn($". T . . . . . T .\n. . . . B . . . .\n{rows}\nB = Boomerang\nT = BananaTree"));
        stage.Settle();
        var second = (GeneratorView)Views(stage, ElementType.BananaTree).MaxBy(tree => tree.Transform.LocalPosition.X)!;
        var boomerang = Views(stage, ElementType.Boomerang).Single().BaseElement;
        bool? wasStruck = null;
        stage.Host.World.OnPhase(FramePhase.Render, () =>
        {
            // Only the first frame in which the second tree plays "active1" is recorded, since ??=
            // keeps an earlier value. If that never happens, wasStruck stays null and the final
            // check fails.
            if (second.Body!.LastState.Name == "active1") wasStruck ??= stage.Controller.Elements.ElementsAreMoving;
        });
        // The boomerang's cell is looked up anew for each throw, and four throws are the limit.
        for (int throws = 0; throws < 4 && wasStruck is null; throws++) stage.Strike(stage.Board.GetPillowPosition(boomerang.Id));
        Assert.True(wasStruck);
    }

    [Theory]
    [InlineData(ElementType.Cannon, ElementType.CannonBall)]
    [InlineData(ElementType.SealWithBall, ElementType.SealBall)]
    public void ABallThatGrowsOnItsFlightWaitsForItSmall(ElementType kind, ElementType ball)
    {
        using var stage = Stage(kind, out var view);
        stage.Aim(BoosterType.Wand, Showroom.Place);
        stage.Host.WaitUntil(() => view.Spawner.IsBusy);
        var made = Views(stage, ball).Single();
        stage.Host.WaitUntil(() => !view.Spawner.IsBusy);
        // The scale is read one frame after the spawner has finished, when the ball must still be
        // at 0.3 to 0.5 of its unscaled size.
        stage.Host.Step();
        Assert.InRange(made.Transform.LocalScale.X, 0.3f, 0.5f);
    }

    [Fact]
    public void AnArmReachesAsFarAsItBlocksTheWay()
    {
        using var stage = Stage(ElementType.OilRobot, out var view);
        var arm = view.GetComponentInChildren<StretchedLine>()!;
        for (int cells = 1; cells <= 2; cells++)
        {
            stage.Strike(Showroom.Place);
            stage.Host.Wait(0.5);
            // The blockers on the board and the drawn length of the arm must agree: one cell after
            // the first strike, two after the second.
            Assert.Equal(cells, Views(stage, ElementType.InvisibleBlocker).Count());
            Assert.Equal(cells, (arm.End.X - view.Transform.Position.X) / BoardSpace.CellWidth, 0.1);
        }
    }

    [Fact]
    public void AChargeHumsUntilItIsSpentOrItsViewGoes()
    {
        using var stage = Stage(ElementType.Pinata, out var view);
        var generation = ((IStateGenerator)view.BaseElement).Generation;
        // Switching the view off has to come last, because the first round still needs it active
        // to hum and to be spent by a move.
        foreach (var end in (System.Action[])[() => stage.PlayOn(), () => view.SceneObject.Active = false])
        {
            generation.Hit();
            stage.Host.Wait(0.1);
            Assert.True(Hums());
            end();
            stage.Settle();
            Assert.False(Hums());
        }

        static bool Hums() => SoundController.instance!.IsPlayingAudioClip(AudioClip.Named(Sounds.ChargedLoop));
    }

    private static LevelStage Stage(ElementType kind, out GeneratorView view)
    {
        var stage = LevelStage.Settled(Showroom.For(kind), number: 51);
        // Single throws unless exactly one view of this kind is on the board. The caller owns the
        // returned stage and disposes of it.
        view = (GeneratorView)Views(stage, kind).Single();
        return stage;
    }

    /// <summary>
    /// The filter runs when the result is enumerated, so callers use it at once and call again
    /// after the board has changed.
    /// </summary>
    private static IEnumerable<ElementView> Views(LevelStage stage, ElementType kind) =>
        stage.Controller.Elements.GetElementViews().Values.Where(view => view.BaseElement.Type == kind);
}
