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

    private static readonly Position[] Ways = [default, new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    private static readonly Position Orange = new(3, 4), Purple = new(4, 4);

    private readonly LevelStage stage = LevelStage.Settled(LevelStage.Drawn(Rows), number: 1);

    private TestHost Host => stage.Host;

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
        Host.MoveTo(stage.PlaceOf(from));
        Host.Press();
        Host.Wait(0.5);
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
            Flow.instance!.QueueAction(new InteractivePopup());
            Host.Step();
            Host.Release();
            Host.Step();
            Flow.instance.RemoveActionsOfType(typeof(InteractivePopup));
        }
        else
        {
            Host.PressOn(Host.Find("Tray/Wand"));
            Host.MoveTo(stage.PlaceOf(Purple));
            Host.Step();
            Host.Release();
        }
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
        Host.Send(new InputEvent(kind));
        if (moves) Host.MoveTo(stage.PlaceOf(Orange));
        Host.Step();
        Host.Release();
        Host.Wait(1);
        Assert.Equal("[]", Done);
    }

    [Fact]
    public void WhatGiftsTakeThePlaceOfIsNoLongerInTheHand()
    {
        Host.Click(stage.PlaceOf(Orange));
        Host.MoveTo(stage.PlaceOf(Purple));
        Host.Press();
        Host.Step();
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
    public void TheBoardDoesWhatTheHandMeans(int seed)
    {
        var whim = new System.Random(seed);
        var meant = new List<string>();
        Position? chosen = null;
        for (int deed = 0; deed < 60 && !stage.Controller.IsGameEnding; deed++)
        {
            // Mostly near the chosen piece, where taps and drags are easily mixed up.
            var cell = chosen is { } near && whim.Next(3) > 0 ? near + Ways[whim.Next(5)] : new Position(whim.Next(9), whim.Next(9));
            if (stage.Board.GetPillowAtPosition(cell) is null) continue;
            var way = whim.Next(2) == 0 ? default : Ways[whim.Next(5)];
            if (way != default)
            {
                if (stage.Board.GetPillowAtPosition(cell + way) is not null) Note(cell, cell + way);
                chosen = null;
            }
            else if (chosen is { } first && Position.Distance(first, cell) <= 1)
            {
                Note(first, cell);
                chosen = null;
            }
            else
            {
                chosen = cell;
            }
            var place = stage.PlaceOf(cell);
            var slip = new Vector2(whim.Next(-20, 21), whim.Next(-20, 21));
            Host.Drag(place, way == default ? place + slip : stage.PlaceOf(cell + way), seconds: whim.NextDouble() / 3);
            stage.Settle();
            Assert.Equal($"[{string.Join(',', meant)}]", Done);
        }

        void Note(Position from, Position to)
        {
            bool counts = stage.Board.SwapWouldCauseMatch(from, to) || stage.Board.SwapWouldActivateBooster(from, to);
            meant.Add($"[{(counts ? 1 : 6)},[{from.x},{from.y}],[{to.x},{to.y}]]");
        }
    }

    private static string Swapped(Position from, Position to) => $"[[1,[{from.x},{from.y}],[{to.x},{to.y}]]]";
}
