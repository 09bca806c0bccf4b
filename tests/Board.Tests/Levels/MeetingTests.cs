/*
 * Plays generated levels and compares the outcome with what LevelCheck says about them. MeetingRun
 * and SketchRun return null when both agree and a fault otherwise, so the tests gather the faults
 * and expect none. One test turns this round and looks for levels that are won without any skill.
 */
using System.Collections.Concurrent;
using Noxa.Solver;
using Noxa.Solver.Stress;

namespace Noxa.Switcher.Tests;

/// <summary>More of them: <c>dotnet run --project tools/Solver -c Release -- meet</c>, or <c>sketch</c>.</summary>
public class MeetingTests
{
    [Fact]
    public void TwoOfAnyKindAreCollectedOrTheCheckSaysWhyNot()
    {
        // The loop bodies run on two threads at once, so the faults need a collection that takes
        // concurrent adds.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(MeetingRun.Singles, new ParallelOptions { MaxDegreeOfParallelism = 2 }, meeting =>
        {
            if (MeetingRun.Judge(meeting, trustsCheck: true) is { } fault) faults.Add(fault);
        });
        Assert.Equal([], faults);
    }

    /// <summary>Whoever gets a goal with any first move has had no level.</summary>
    [Fact]
    public void ALevelThatWinsItselfIsNamed()
    {
        const int games = 5;
        // A meeting is listed when the check names no gift in its level and yet five random
        // players, seeds 1 to 5, all win it with a single move.
        var gifts = from meeting in MeetingRun.Singles
                    let level = LevelMixer.Meet(meeting, seed: 1)
                    where level is not null && !LevelCheck.Problems(level.Data).Any(problem => problem.IsGift)
                    let start = level with { Moves = 1 }
                    where Enumerable.Range(1, games).All(seed => Game.Play(start, seed, _ => new RandomPlayer(seed)).IsWon)
                    select $"{meeting}";
        Assert.Equal([], gifts);
    }

    /// <summary>Slips included: what nobody wins has to be named, and what is named nobody may win.</summary>
    [Fact]
    public void ADesignersSketchIsWonOrTheCheckSaysWhyNot()
    {
        var faults = new ConcurrentBag<string>();
        // The upper bound is exclusive: seeds 1 to 199 are judged.
        Parallel.For(1, 200, new ParallelOptions { MaxDegreeOfParallelism = 2 }, seed =>
        {
            if (SketchRun.Judge(seed) is { } fault) faults.Add(fault);
        });
        Assert.Equal([], faults);
    }

    /// <summary>
    /// Each case puts two of the same kind on a board together with one cover.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Laser, ElementType.Gift)]
    [InlineData(ElementType.LaserSwitch, ElementType.MetalHead)]
    [InlineData(ElementType.Helicopter, ElementType.Climber)]
    [InlineData(ElementType.Basketball, ElementType.MetalHead)]
    [InlineData(ElementType.Cat, ElementType.Gift)]
    [InlineData(ElementType.Cart, ElementType.Trash)]
    [InlineData(ElementType.Cart, ElementType.Lychee)]
    [InlineData(ElementType.Yoyo, ElementType.Climber)]
    [InlineData(ElementType.Car, ElementType.MetalHead)]
    public void WhatACoverHidesIsNotForgotten(ElementType kind, ElementType cover) =>
        Assert.Null(MeetingRun.Judge(new Meeting(kind, kind, cover), trustsCheck: true));
}
