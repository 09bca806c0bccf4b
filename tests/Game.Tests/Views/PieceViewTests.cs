/*
 * Checks the views of pieces: the curves they fly along, and what stays on screen while a piece is
 * hit, heals or is destroyed. Apart from the curves, each test lays out a level, finds the view,
 * then strikes or plays on and looks at the view again. The view is fetched before the strike,
 * because afterwards it is no longer among the living.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

public class PieceViewTests
{
    /// <summary>
    /// The fourth and fifth numbers are the place at half time. The corner to (2, -2) passes (1.5,
    /// -0.5), as a quadratic curve pulled towards (2, 0) does: half of (2, 0) plus a quarter of (2,
    /// -2). A flight of no length must not rise.
    /// </summary>
    [Theory]
    [InlineData(Curve.HighArc, 2, 0, 1, 1.3f)]
    [InlineData(Curve.HighArc, 0, -3.2f, 0, 0.8f)]
    [InlineData(Curve.HighArc, 0, 0, 0, 0)]
    [InlineData(Curve.Lob, 2, 0, 1.5f, 1.3f)]
    [InlineData(Curve.Corner, 2, -2, 1.5f, -0.5f)]
    public void AFlightRisesAsItsCurveSaysAndEndsOnItsTarget(Curve curve, float x, float y, float halfX, float halfY)
    {
        var end = new Vector3(x, y, 0);
        Assert.True(Vector3.Distance(new Vector3(halfX, halfY, 0), curve.At(default, end, 0.5f)) < 0.001f);
        Assert.Equal(end, curve.At(default, end, 1));
    }

    [Theory]
    [InlineData(ElementType.Balloon, "active")]
    [InlineData(ElementType.Koala, "active2")]
    [InlineData(ElementType.Chestnut, "active")]
    [InlineData(ElementType.Octopus, "active")]
    [InlineData(ElementType.Firework, "destroy")]
    [InlineData(ElementType.SilverMoon, "change")]
    public void WhatIsFreedStaysUntilItsMotionHasBeenSeen(ElementType kind, string motion)
    {
        using var stage = new LevelStage(Showroom.For(kind), number: 51);
        var view = Find(stage, kind);
        var played = new List<string>();
        // The names are collected while the strike runs, since the view and its body are gone once
        // it returns.
        view.Body!.Completed += state => played.Add(state.Name);
        stage.Strike(Showroom.Place);
        Assert.False(view.IsAlive());
        Assert.Contains(motion, played);
    }

    [Theory]
    [InlineData(ElementType.Clock, 4)]
    [InlineData(ElementType.Nut, 3)]
    [InlineData(ElementType.Bell, 2)]
    [InlineData(ElementType.TurtleHidden, 3)]
    public void EachHitLeavesAStageThatOtherMotionsDoNotWipe(ElementType kind, int hits)
    {
        using var stage = new LevelStage(Showroom.For(kind), number: 51);
        var view = Find(stage, kind);
        for (int hit = 1; hit < hits; hit++)
        {
            stage.Strike(Showroom.Place);
            // Another motion is played on purpose: it must not bring back the parts of an earlier
            // stage.
            view.PlayAnimation("idle");
            stage.Host.Wait(0.5);
            // After hit 1 only stage-2 may be visible, after hit 2 only stage-3. The loop stops
            // one hit early, because the last one destroys the piece.
            Assert.Equal([hit + 1], Enumerable.Range(1, hits).Where(step => view.Body!.FindPart($"stage-{step}")!.IsVisible == true));
            Assert.Equal(0, view.Badge.Number);
        }
        stage.Strike(Showroom.Place);
        Assert.False(view.IsAlive());
    }

    [Theory]
    [InlineData(ElementType.SickPillow)]
    [InlineData(ElementType.InkedPillow)]
    public void ASickPieceCountsTheMovesUntilItHeals(ElementType kind)
    {
        using var stage = new LevelStage(Showroom.For(kind), number: 51);
        var view = Find(stage, kind);
        // One that the level has placed was never a drop.
        Assert.NotEqual(true, view.Body!.FindPart("drop")?.IsVisible);
        // The badge is read before each move, so it shows 3, 2 and 1; the third move takes the
        // view away.
        foreach (int left in (int[])[3, 2, 1])
        {
            Assert.Equal(left, view.Badge.Number);
            stage.PlayOn();
            stage.Settle();
        }
        Assert.False(view.IsAlive());
    }

    [Fact]
    public void WhatAPieceWearsIsAsLargeAsThePiece()
    {
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 8));
        using var stage = new LevelStage(LevelStage.Drawn($"S T . . . . . . .\n{rest}S = blue + Scarf\nT = pink + Scarf"), number: 1);
        stage.Settle();
        var scarves = stage.Controller.Elements.GetElementViews().Values.OfType<ScarfView>().ToList();
        // Compared in the world, since the scarf and the piece may be scaled differently by their
        // parents.
        Assert.All(scarves, scarf =>
            Assert.Equal(((PillowView)scarf.ElementInCage!).Body!.Transform.WorldScale.X, scarf.Body!.Transform.WorldScale.X, 3));
        // Two different local scales show that the scarves really were adapted to their pieces,
        // and also that the check above did not run over an empty list.
        Assert.Equal(2, scarves.DistinctBy(scarf => scarf.Body!.Transform.LocalScale).Count());
    }

    /// <summary>
    /// Settles the level first so that the views are there. Single throws if the level holds no
    /// piece of the kind or more than one, so it suits only levels with exactly one.
    /// </summary>
    private static AnimatedElementView Find(LevelStage stage, ElementType kind)
    {
        stage.Settle();
        return stage.Controller.Elements.GetElementViews().Values.OfType<AnimatedElementView>()
            .Single(view => view.BaseElement.Type == kind);
    }
}
