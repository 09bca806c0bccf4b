using System.Collections.Concurrent;
using Noxa.Solver.Stress;

namespace Noxa.Switcher.Tests;

/// <summary>More of them: <c>dotnet run --project tools/Solver -c Release -- meet</c>.</summary>
public class MeetingTests
{
    [Fact]
    public void TwoOfAnyKindAreCollectedOrTheCheckSaysWhyNot()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(MeetingRun.Singles, new ParallelOptions { MaxDegreeOfParallelism = 2 }, meeting =>
        {
            if (MeetingRun.Judge(meeting, trustsCheck: true) is { } fault) faults.Add(fault);
        });
        Assert.Equal([], faults);
    }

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
