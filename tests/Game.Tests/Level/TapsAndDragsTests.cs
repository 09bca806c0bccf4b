/*
 * Checks how taps, drags and interrupted presses on the board turn into swaps. A test sends
 * pointer events through the host, lets the stage settle and compares Done, the controller's
 * written record of what the player did. The fixed drawing offers two known matches around one
 * purple piece, and a useless swap in the upper left corner serves to keep the board busy. One
 * test plays random deeds against a small model of the marked piece; others shift the timing frame
 * by frame or let pieces fall between two taps.
 */
using System.Numerics;
using Noxa.Engine;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>A piece may still be chosen when the hand comes back: it must get what it means then, too.</summary>
public sealed class TapsAndDragsTests : IDisposable
{
    /// <summary>Purple swaps with the orange on its left, and with the green below.</summary>
    private const string Rows = """
        b p g r b p g r b
        g r b p g r b p g
        b p g r o p g r b
        g r b p o r b p g
        b p g o u p g r b
        g r b u g u b p g
        b p g r b p g r b
        g r b p g r b p g
        b p g r T p g r b

        T = BombBooster
        """;

    /// <summary>
    /// The first way is no step at all, which stands for a tap, or for the chosen cell itself.
    /// </summary>
    private static readonly Position[] Ways = [default, new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>
    /// Column, then row, from 0. Purple moved left puts a third orange under those at (4, 2) and
    /// (4, 3); moved down it joins the purples at (3, 5) and (5, 5).
    /// </summary>
    private static readonly Position Orange = new(3, 4), Purple = new(4, 4), Below = new(4, 5);

    private readonly LevelStage stage = LevelStage.Settled(LevelStage.Drawn(Rows), number: 1);

    private TestHost Host => stage.Host;

    /// <summary>
    /// A list of entries such as [1,[3,4],[4,4]]: a code, where from, where to. The code is 1 for a
    /// swap that matches or sets off a booster and 6 for a useless one; "[]" means nothing was
    /// done.
    /// </summary>
    private string Done => stage.Controller.PlayerActivity;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(3, 4, 4, 4)]
    [InlineData(4, 4, 3, 4)]
    [InlineData(4, 4, 4, 5)]
    public void ADragMovesWhatItTakesHoldOfWhateverIsChosen(int x, int y, int toX, int toY)
    {
        Position from = new(x, y), to = new(toX, toY);
        var place = stage.PlaceOf(Orange);
        // Too short for a drag.
        Host.Drag(place, place + new Vector2(20, 0));
        // The orange is marked by now. The cases drag the marked piece, drag its neighbour onto
        // it, and drag the neighbour away from it.
        Host.MoveTo(stage.PlaceOf(from));
        Host.Press();
        Host.Wait(0.5);
        // Holding a piece, even beside the marked one, doesn't swap yet.
        Assert.Equal("[]", Done);
        Host.MoveTo(stage.PlaceOf(to));
        Host.Release();
        Host.Step();
        Assert.Equal(Swapped(from, to), Done);
    }

    [Fact]
    public void TheSecondTapSwapsAsItEndsAndOnTheSamePieceItPutsItBack()
    {
        Host.Click(stage.PlaceOf(Orange));
        // The second click takes the mark away. Were it still there, the click on purple would
        // swap at once and leave 19 moves instead of 20.
        Host.Click(stage.PlaceOf(Orange));
        stage.Settle();
        Host.Click(stage.PlaceOf(Purple));
        Assert.Equal(20, GameBoardController.GameState!.Moves);
        Host.Click(stage.PlaceOf(Orange));
        Assert.Equal(19, GameBoardController.GameState.Moves);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APressThatEndsOrBeginsElsewhereSwapsNothing(bool endsElsewhere)
    {
        Host.Click(stage.PlaceOf(Orange));
        if (endsElsewhere)
        {
            Host.MoveTo(stage.PlaceOf(Purple));
            Host.Press();
            Host.Step();
            // The popup arrives between press and release, so the release no longer belongs to the
            // board.
            Flow.instance!.QueueAction(new InteractivePopup());
            Host.Step();
            Host.Release();
            Host.Step();
            Flow.instance.RemoveActionsOfType(typeof(InteractivePopup));
        }
        else
        {
            // Here the press begins on the tray and just its release happens over the purple
            // piece.
            Host.PressOn(Host.Find("Tray/Wand"));
            Host.MoveTo(stage.PlaceOf(Purple));
            Host.Step();
            Host.Release();
        }
        // Time for a belated swap to show itself.
        Host.Wait(1);
        Assert.Equal("[]", Done);
    }

    /// <summary>In a window of another size the resting pointer is elsewhere on the stage.</summary>
    [Theory]
    [InlineData(InputKind.Resized, false)]
    [InlineData(InputKind.Resized, true)]
    [InlineData(InputKind.FocusLost, false)]
    [InlineData(InputKind.FocusLost, true)]
    public void AWindowThatTakesThePieceOutOfTheHandSwapsNothing(InputKind kind, bool moves)
    {
        Host.Click(stage.PlaceOf(Orange));
        Host.MoveTo(stage.PlaceOf(Purple));
        Host.Press();
        Host.Step();
        // Comes while the purple piece is held beside the marked orange, when a plain release
        // would swap the two.
        Host.Send(new InputEvent(kind));
        if (moves) Host.MoveTo(stage.PlaceOf(Orange));
        Host.Step();
        Host.Release();
        Host.Wait(1);
        Assert.Equal("[]", Done);
        // It is still marked.
        Host.Click(stage.PlaceOf(Orange));
        // Purple stands first in the record: the mark is on the piece that was pressed last, not
        // on the one clicked at the start.
        Assert.Equal(Swapped(Purple, Orange), Done);
    }

    [Fact]
    public void WhatGiftsTakeThePlaceOfIsNoLongerInTheHand()
    {
        Host.Click(stage.PlaceOf(Orange));
        Host.MoveTo(stage.PlaceOf(Purple));
        Host.Press();
        Host.Step();
        // The reward changes the board under the held pointer, so the later release must not act
        // on the piece that was pressed.
        Game.instance!.FlyingBMRewardReceived(new(SpecialBoosterType.Bomb, 80));
        Host.Wait(5);
        stage.Settle();
        Host.Release();
        Host.Wait(1);
        Assert.Equal("[]", Done);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void TheBoardDoesWhatTheHandMeans(int seed)
    {
        // A fixed seed makes a failing series of deeds repeatable.
        var whim = new System.Random(seed);
        var meant = new List<string>();
        // The model of the mark: the cell that a tap nearby would pair with, or null.
        Position? chosen = null;
        for (int deed = 0; deed < 60 && !stage.Controller.IsGameEnding; deed++)
        {
            // Mostly near the chosen piece, where taps and drags are easily mixed up.
            var cell = chosen is { } near && whim.Next(3) > 0 ? near + Ways[whim.Next(5)] : new Position(whim.Next(9), whim.Next(9));
            // No piece there, or beyond the edge: the deed is skipped and the mark stays.
            if (stage.Board.GetPillowAtPosition(cell) is null) continue;
            // Half the deeds are taps outright, and one in five of the rest draws the empty way,
            // so about 60 in 100 are taps.
            var way = whim.Next(2) == 0 ? default : Ways[whim.Next(5)];
            if (way != default)
            {
                // A drag towards a place without a piece does nothing, yet it takes the mark away
                // like any other drag.
                if (stage.Board.GetPillowAtPosition(cell + way) is not null) Note(cell, cell + way);
                chosen = null;
            }
            else if (chosen is { } first && Position.Distance(first, cell) <= 1)
            {
                // A second tap on the same cell has distance 0 and is noted as well, with that
                // cell as both ends.
                Note(first, cell);
                chosen = null;
            }
            else
            {
                chosen = cell;
            }
            var place = stage.PlaceOf(cell);
            // Gives 15, 30 or 60 frames a second.
            Host.FrameTime = 1.0 / (15 << whim.Next(3));
            // A tap trembles by up to 20 either way and lasts less than a third of a second; it
            // must still count as a tap.
            if (way != default) stage.DragRoughly(cell, cell + way, whim);
            else Host.Drag(place, place + new Vector2(whim.Next(-20, 21), whim.Next(-20, 21)), seconds: whim.NextDouble() / 3);
            stage.Settle();
            Assert.Equal($"[{string.Join(',', meant)}]", Done);
        }

        void Note(Position from, Position to)
        {
            // Asked before the hand moves, while the pieces still lie as the player sees them.
            bool counts = stage.Board.SwapWouldCauseMatch(from, to) || stage.Board.SwapWouldActivateBooster(from, to);
            meant.Add($"[{(counts ? 1 : 6)},[{from.x},{from.y}],[{to.x},{to.y}]]");
        }
    }

    /// <summary>A useless swap in the corner keeps the board busy for a moment; "-" lets it come to rest.</summary>
    [Theory]
    [InlineData("34 44", "[1,[3,4],[4,4]]")]
    [InlineData("88 34 44", "[1,[3,4],[4,4]]")]
    [InlineData("48 48", "[1,[4,8],[4,8]]")]
    [InlineData("34 44 45", "")]
    [InlineData("34 44 45 - 44", "[1,[4,5],[4,4]]")]
    public void TapsCountInPairsThoughTheBoardIsBusy(string taps, string meant)
    {
        // The swap of (0, 0) and (1, 0) matches nothing, hence the entry with code 6 that begins
        // each expected record.
        stage.Swap(default, new(1, 0));
        foreach (string tap in taps.Split(' '))
        {
            // Two digits are column and row: "34" is (3, 4).
            if (tap == "-") stage.Settle();
            else Host.Click(stage.PlaceOf(new(tap[0] - '0', tap[1] - '0')));
        }
        stage.Settle();
        // In "34 44 45" the third tap comes before the pair was carried out and replaces it, so no
        // more than the useless swap is recorded. After a rest, 44 then pairs with the marked 45.
        Assert.Equal(meant == "" ? "[[6,[0,0],[1,0]]]" : $"[[6,[0,0],[1,0]],{meant}]", Done);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TwoTapsSwapWheneverTheBoardComesToRest(bool duringTheSecond)
    {
        // Grows from round to round, as the stage is kept. Both swaps are useless and leave the
        // board as it was, so a round can be repeated 39 times.
        var done = new List<string>();
        for (int frames = 1; frames < 40; frames++)
        {
            stage.Swap(default, new(1, 0));
            Host.Click(stage.PlaceOf(new(0, 8)));
            // Moves the moment of rest through the gap between the taps, or, below, through the
            // time the second one is held.
            if (!duringTheSecond) Host.Step(frames);
            Host.MoveTo(stage.PlaceOf(new(1, 8)));
            Host.Press();
            Host.Step(duringTheSecond ? frames : 1);
            Host.Release();
            stage.Settle();
            done.Add("[6,[0,0],[1,0]],[6,[0,8],[1,8]]");
            Assert.Equal($"[{string.Join(',', done)}]", Done);
        }
    }

    /// <summary>The first piece lies below by then, and would change places with the second.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TwoTapsOnOnePlaceSwapNothingThoughItsPieceFallsOn(bool atRest)
    {
        // The place is the same but holds another piece now, so the second tap must add nothing to
        // the swap that made the pieces fall.
        var top = TapWhatFalls(atRest);
        Host.Click(stage.PlaceOf(top));
        stage.Settle();
        Assert.Equal(Swapped(Purple, Below), Done);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    [InlineData(false, 1)]
    public void ATapWhereTheMarkedPieceHasFallenToOrBesideItIsTheSecond(bool atRest, int beside)
    {
        // The marked piece went from (4, 0) to (4, 1). The second tap hits that cell itself or (5,
        // 1) beside it.
        var fallen = TapWhatFalls(atRest) + new Position(0, 1);
        var second = fallen + new Position(beside, 0);
        Host.Click(stage.PlaceOf(second));
        stage.Settle();
        // The code is left out of the comparison, since refills decide whether the swap matches.
        Assert.EndsWith($",[{fallen.x},{fallen.y}],[{second.x},{second.y}]]]", Done);
    }

    /// <summary>What lay beside the piece as it was pressed has fallen on by then.</summary>
    [Fact]
    public void AHandThatTremblesAndWaitsForTheBoardMeansWhatItSeesThen()
    {
        Position from = new(2, 1), to = new(3, 1);
        // Clears (3, 5), (4, 5) and (5, 5), so column 3 falls by one while the pressed piece in
        // column 2 stays.
        stage.Swap(Purple, Below);
        Host.MoveTo(stage.PlaceOf(from));
        Host.Press();
        Host.Step();
        // A move this small is no drag yet, but the hand has already stirred before the board
        // rests.
        Host.MoveTo(stage.PlaceOf(from) + Vector2.One);
        stage.Settle();
        Host.MoveTo(stage.PlaceOf(to));
        Host.Step();
        Host.Release();
        stage.Settle();
        Assert.EndsWith(",[6,[2,1],[3,1]]]", Done);
    }

    [Fact]
    public void APopupEndsWhatWasOrderedBefore()
    {
        stage.Swap(default, new(1, 0));
        // Ordered while the useless swap still runs; the popup must drop it before its turn comes.
        stage.Swap(Orange, Purple);
        Flow.instance!.QueueAction(new InteractivePopup());
        Host.Wait(0.5);
        Flow.instance.RemoveActionsOfType(typeof(InteractivePopup));
        stage.Settle();
        Assert.Equal("[[6,[0,0],[1,0]]]", Done);
        // Find throws when there is no such object, so this proves that the mark is gone.
        Assert.Throws<InvalidOperationException>(() => Host.Find("Selection"));
    }

    [Fact]
    public void ADragWhileTheWandStrikesIsMarkedUntilItCounts()
    {
        stage.Aim(BoosterType.Wand, new(8, 8));
        stage.Swap(Orange, Purple);
        // The record so far, with the wand's strike; the drag has counted once the record differs
        // from it.
        string struck = Done;
        while (Done == struck)
        {
            // Looked at in every frame of the wait, so even a short flicker of the mark fails.
            Assert.True(Host.Find("Selection").ActiveInHierarchy);
            Host.Step();
        }
        // Without its outer bracket the expected text can match the end of a longer record.
        Assert.EndsWith(Swapped(Orange, Purple)[1..], Done);
    }

    [Fact]
    public void NoFrameMarksWhatWasTappedEarlyAndThenLeft()
    {
        stage.Swap(default, new(1, 0));
        Host.Click(stage.PlaceOf(Orange));
        Assert.True(Host.Find("Selection").ActiveInHierarchy);
        // Aimed from row 9, one past the last row of the board; the early mark must not come back
        // when the board rests.
        Host.Click(stage.PlaceOf(new(4, 9)) - new Vector2(0, 20));
        stage.Settle();
        Assert.Throws<InvalidOperationException>(() => Host.Find("Selection"));
    }

    /// <summary>The top piece is tapped and falls by one.</summary>
    private Position TapWhatFalls(bool atRest)
    {
        Position top = new(4, 0);
        stage.Swap(Purple, Below);
        // Kept to compare by reference, as the piece that follows may have the same colour.
        var first = stage.Board.GetPillowAtPosition(top);
        Host.Click(stage.PlaceOf(top));
        // Waits until another piece has taken the top place and can be swapped; lower down the
        // board may still be busy unless atRest is set.
        Host.WaitUntil(() => stage.Board.GetPillowAtPosition(top) is var piece && !ReferenceEquals(piece, first) && Element.CanSwap(piece));
        if (atRest) stage.Settle();
        return top;
    }

    /// <summary>
    /// The whole record when one swap that counts is all that was done.
    /// </summary>
    private static string Swapped(Position from, Position to) => $"[[1,[{from.x},{from.y}],[{to.x},{to.y}]]]";
}
