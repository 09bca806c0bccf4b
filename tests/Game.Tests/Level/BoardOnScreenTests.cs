/*
 * Plays levels on a LevelStage, where the board's logic, its views and a pointer work together,
 * and checks that the views follow the logic without changing it. Most tests start from Play, a
 * settled plain level with 18 moves, act by swaps, clicks or boosters, let the stage settle and
 * then look at the moves left, at the text from Describe or at what ViewAudit finds.
 * GameBoardController.GameState is static and changes with the board, so it is read anew after
 * Replace.
 */
using System.Numerics;
using Noxa.Engine;
using Noxa.Solver.Stress;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Tests;

/// <summary>The board on screen, played by hand.</summary>
public class BoardOnScreenTests
{
    /// <summary>Replays, checks and the solver rely on it: views may slow the board down, but never change what happens.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 5)]
    [InlineData(0, 11)]
    [InlineData(0, 12)]
    [InlineData(0, 13)]
    public void ALevelGoesAsItDoesWithoutAnyScreen(int number, int seed)
    {
        string file = number > 0
            ? File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{number}.json"))
            : $$"""{ "moves": 20, "data": {{LevelMixer.Mix(seed).Data}} }""";
        using var stage = new LevelStage(file, seed);
        // Comes after the stage, because Unseen reads the level from Game.instance. The same seed
        // gives both boards the same pieces.
        var run = Unseen(seed);
        stage.Settle();
        for (int i = 0; i < 8 && !stage.Controller.IsGameEnding && stage.PlayOn() is { } move; i++)
        {
            // The stage chooses the move and the run without views repeats it, so the two can
            // differ only in how they carry it out.
            run.Swap(move.From, move.To);
            stage.Settle();
            // Once the run is decided, the boards are no longer compared.
            if (run.Outcome != LevelOutcome.Playing) break;
            Assert.Equal(Describe(run.Board, run.State), Describe(stage.Board, GameBoardController.GameState!));
        }
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void BuoysThatMatchAgainAndAgainLetTheBoardComeToRest()
    {
        // Eight rows of dots below the one with three buoys side by side make a board of nine by
        // nine.
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 8));
        using var stage = new LevelStage(LevelStage.Drawn($". . D D D . . . .\n{rest}D = blue + DuckBouy right"), number: 2);
        stage.Settle();
        for (int i = 0; i < 3; i++)
        {
            stage.PlayOn();
            stage.Settle();
        }
        Assert.Empty(stage.Errors);
        Assert.Empty(ViewAudit.Check(stage.Controller));
    }

    [Fact]
    public void AViewThatWaitsInVainIsNamedAndLeftBehind()
    {
        using var stage = Play();
        // A piece of the proposed move is kept from finishing its collection, so the move that
        // PlayOn makes next has to wait for it.
        stage.Controller.Elements.GetElementView(stage.Board.GetSuggestion()[0])!.FreezeCollection();
        stage.PlayOn();
        // Leaves time for the board to give up waiting for the frozen view.
        stage.Settle(atMostSeconds: 40);
        // One more move must go through as usual and add no second error.
        stage.PlayOn();
        stage.Settle();
        Assert.Contains("goes on without", Assert.Single(stage.Errors));
    }

    [Fact]
    public void ASwapThatMatchesNothingGoesThereAndBack()
    {
        using var stage = Play();
        var (from, to) = FindSwap(stage.Board, matches: false);
        string before = Describe(stage.Board, GameBoardController.GameState!);
        stage.Swap(from, to);
        // Checked before settling, since a swap that was ignored would leave the same board.
        Assert.True(stage.Controller.Elements.ElementsAreMoving);
        stage.Settle();
        Assert.Equal(before, Describe(stage.Board, GameBoardController.GameState!));
        Assert.Empty(ViewAudit.Check(stage.Controller));
    }

    [Fact]
    public void TwoTapsOnNeighboursSwapThemAndATapFarAwayChoosesAnew()
    {
        using var stage = Play();
        var move = stage.Board.GetSuggestedMove()!;
        // The first click chooses a piece away from the move. The second must choose anew instead
        // of trying a swap, so that the third completes the pair and costs one of the 18 moves.
        stage.Host.Click(stage.PlaceOf(new Position(4, 8)));
        stage.Host.Click(stage.PlaceOf(move.From));
        stage.Host.Click(stage.PlaceOf(move.To));
        stage.Settle();
        Assert.Equal(17, GameBoardController.GameState!.Moves);
    }

    /// <summary>A board without moves is shuffled swap by swap, the player's shuffle at one go.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsShuffledIsSeenInItsNewPlace(bool byPlayer)
    {
        using var stage = Play();
        stage.PlayOn();
        stage.Settle();
        string before = Describe(stage.Board, GameBoardController.GameState!);
        Assert.True(stage.Board.ShuffleBooster(byPlayer, int.MaxValue, true, false));
        stage.Settle();
        // A shuffle that moved nothing would pass the audit too.
        Assert.NotEqual(before, Describe(stage.Board, GameBoardController.GameState!));
        Assert.Empty(ViewAudit.Check(stage.Controller));
    }

    /// <summary>Players drag before the last piece has come to rest.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADragThatBeginsTooEarlyCountsAsSoonAsTheBoardRests(bool holdsOn)
    {
        using var stage = Play();
        // A move near the top lets pieces fall there, while the drag that follows uses the lowest
        // pair, which lies still.
        var highest = stage.Board.GetMoves()[0];
        stage.Swap(highest.From, highest.To);
        stage.Host.WaitUntil(() => stage.Controller.IsFalling);
        var (from, to) = FindSwap(stage.Board, matches: true);
        stage.Host.MoveTo(stage.PlaceOf(from));
        stage.Host.Press();
        // Press and movement fall into different frames, as with a real drag.
        stage.Host.Step();
        stage.Host.MoveTo(stage.PlaceOf(to));
        if (!holdsOn) stage.Host.Release();
        // Two moves of 18 are gone as soon as the drag counts. In one case the pointer is still
        // held then, in the other it was released while pieces were falling.
        stage.Host.WaitUntil(() => GameBoardController.GameState!.Moves == 16);
        stage.Host.Release();
        stage.Settle();
        // Looked at again after settling, because a pointer held on must not swap a second time.
        Assert.Equal(16, GameBoardController.GameState!.Moves);
    }

    [Fact]
    public void TwoGoldMixturesThatLandTogetherBothShowTheirGold()
    {
        using var stage = Play();
        Game.instance!.FlyingBMRewardReceived(new(SpecialBoosterType.GoldMixture, 2));
        // The rewards fly to the board first, and settling alone could end before they land.
        stage.Host.Wait(5);
        stage.Settle();
        Assert.Empty(ViewAudit.Check(stage.Controller));
    }

    [Fact]
    public void ABoardBeginsAnewInItsPlace()
    {
        using var stage = Play();
        stage.PlayOn();
        // The board is replaced in the middle of a move, whose remains must not reach the new one:
        // that starts with 18 moves again and loses just one to the next.
        stage.Host.Wait(0.3);
        stage.Replace();
        Assert.Equal(18, GameBoardController.GameState!.Moves);
        stage.PlayOn();
        stage.Settle();
        Assert.Equal(17, GameBoardController.GameState.Moves);
        Assert.Empty(ViewAudit.Check(stage.Controller));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void ARecordedGameGoesTheSameWayAgain()
    {
        using var stage = Play();
        for (int i = 0; i < 5; i++)
        {
            stage.PlayOn();
            stage.Settle();
        }
        // A useless swap costs no move but belongs to the record, and the replay must get past it
        // as well.
        var (useless, neighbour) = FindSwap(stage.Board, matches: false);
        stage.Swap(useless, neighbour);
        stage.Settle();
        string end = Describe(stage.Board, GameBoardController.GameState!);

        // The record is taken from the old board before Replace; the new board finds it in
        // Game.instance and plays it.
        Game.instance!.PlayerActivity = stage.Controller.PlayerActivity;
        stage.Replace();
        // Five moves of 18 are replayed by then. The swap without a match doesn't show in the
        // count, so settling has to cover it.
        stage.Host.WaitUntil(() => GameBoardController.GameState!.Moves == 13, 30);
        stage.Settle();
        Assert.Equal(end, Describe(stage.Board, GameBoardController.GameState!));
    }

    [Fact]
    public void AFlickSwapsThoughItEndsInTheFrameOfItsWay()
    {
        using var stage = Play();
        var (from, to) = FindSwap(stage.Board, matches: true);
        stage.Host.MoveTo(stage.PlaceOf(from));
        stage.Host.Press();
        stage.Host.Step();
        stage.Host.MoveTo(stage.PlaceOf(to));
        // Released before the next step, so the board sees the way and the end of the drag in one
        // frame.
        stage.Host.Release();
        stage.Host.Step();
        Assert.Equal(17, GameBoardController.GameState!.Moves);
    }

    /// <summary>A frame may come right after a fall has begun. Every other fall goes on from the one before.</summary>
    [Fact]
    public void WhoFallsIsNeverFarFromItsPlaceHoweverShortTheFrames()
    {
        using var stage = Play();
        var elements = stage.Controller.Elements;
        var piece = stage.Board.GetPillowAtPosition(new Position(4, 4))!;
        var view = elements.GetElementView(piece.Id)!;
        // A fixed seed gives the same frame lengths in each run.
        var chance = new System.Random(1);
        for (int fall = 0; fall < 200; fall++)
        {
            if (fall % 2 == 0) view.LagBehind(default);
            // Only the view is told of the fall. The board stays as it is, so the same piece can
            // fall into the same cell 200 times.
            elements.OnPillowFall(piece, new Position(4, 3), new Position(4, 4), null, null, null, null, false, false);
            // The exponent runs from -1 down to nearly -7, so a frame lasts between a tenth and
            // about a ten-millionth of a second; a chance of 0.5 gives 0.0001. Powers spread the
            // lengths evenly over the magnitudes, where a plain random number would hardly give a
            // tiny one.
            while (elements.MovePillows(MathF.Pow(10, -1 - 6 * chance.NextSingle())) > 0)
                Assert.InRange(view.Lag.Y, 0, BoardSpace.CellHeight / 2);
        }
    }

    [Fact]
    public void TheFrameOfAChosenPieceDoesNotLeaveWithIt()
    {
        using var stage = Play();
        var elements = stage.Controller.Elements;
        // Looked up before the click, as the frame hangs under the elements only while nothing is
        // chosen.
        var frame = elements.Transform.Children.Single(child => child.Name == "Selection");
        stage.Host.Click(stage.PlaceOf(new Position(4, 4)));
        Assert.True(frame.SceneObject.ActiveInHierarchy);
        // The frame's parent is now the chosen piece. Removing that must hide the frame and hang
        // it back under the elements, ready for the next choice.
        elements.RemovePillow(frame.Parent!.SceneObject);
        Assert.Equal((false, elements.Transform), (frame.SceneObject.Active, frame.Parent));
    }

    [Theory]
    [InlineData(ElementType.AdjustTvSet, 2, 2)]
    [InlineData(ElementType.Lizard, 2, 1)]
    [InlineData(ElementType.Djinn, 1, 2)]
    public void TheWandsAimFramesTheWholeOfALargePieceAndOnlyOneCellOfAPlainOne(ElementType kind, int across, int down)
    {
        using var stage = new LevelStage(Showroom.For(kind));
        stage.Settle();
        stage.Arm(BoosterType.Wand);
        // The pointer goes to the last cell of the large piece, not its first, so the frame has to
        // find where the piece begins. The corners of the frame reach one cell beyond on each
        // side: around the plain cell (4, 4) they lie in (3, 3) and (5, 5).
        Position around = new(1, 1), last = Showroom.Place + new Position(across - 1, down - 1), plain = new(4, 4);
        Assert.Equal((Showroom.Place - around, last + around), CornersOfFrameAt(last));
        Assert.Equal((plain - around, plain + around), CornersOfFrameAt(plain));

        (Position First, Position Last) CornersOfFrameAt(Position cell)
        {
            stage.Host.MoveTo(stage.PlaceOf(cell));
            stage.Host.Step(2);
            var frame = stage.Host.Find("Selection").GetComponent<SpriteRenderer>()!.Bounds;
            // Rows count downwards and the world's height upwards, so the first cell is found at
            // the top left and the last at the bottom right.
            return (CellAt(frame.X, frame.Top), CellAt(frame.Right, frame.Y));
        }

        Position CellAt(float x, float y)
        {
            var elements = stage.Controller.Elements;
            return elements.Board3DPositionToCoordinate(elements.Transform.InverseTransformPoint(new Vector3(x, y, 0)).AsVector2());
        }
    }

    /// <summary>The columns beside the middle one lie within the same whole unit as that.</summary>
    [Theory]
    [InlineData(1, 0, 90)]
    [InlineData(-1, 0, -90)]
    [InlineData(0, -1, 180)]
    [InlineData(0, 1, 0)]
    public void TheArrowOfAProposedBoosterPointsAtItsNeighbour(int right, int down, float turn)
    {
        using var stage = Play();
        var elements = stage.Controller.Elements;
        int IdAt(int x, int y) => stage.Board.GetPillowAtPosition(new Position(x, y))!.Id;
        // The neighbour comes first and the middle piece second.
        elements.SetSuggestion([IdAt(4 + right, 4 + down), IdAt(4, 4)], 0, boosters: true);
        stage.Host.Step(3);
        // Unturned, the arrow points down, and angles grow against the clock: 90 is right, -90
        // left and 180 up.
        Assert.Equal(turn, stage.Host.Find("Boosters/Arrow").Transform.LocalRotation);
    }

    /// <summary>An old record of a wand doesn't say where it hit.</summary>
    [Fact]
    public void AReplayFiresBoostersAndPassesOverWhatItCannotPlay()
    {
        using var stage = Play();
        stage.Fire(BoosterType.Wand, new Position(4, 4));
        stage.Fire(BoosterType.StarBall, new Position(0, 0));
        stage.PlayOn();
        stage.Settle();
        string end = Describe(stage.Board, GameBoardController.GameState!);

        // Cutting off the first bracket lets another entry come before the record: "[[a],[b]]"
        // becomes "[[9],[a],[b]]". The added entry names no place and must be passed over without
        // stopping what follows.
        Game.instance!.PlayerActivity = "[[9]," + stage.Controller.PlayerActivity[1..];
        stage.Replace();
        // Boosters cost no move, so 17 is reached only when the swap at the end of the record has
        // been played.
        stage.Host.WaitUntil(() => GameBoardController.GameState!.Moves == 17, 60);
        stage.Settle();
        Assert.Equal(end, Describe(stage.Board, GameBoardController.GameState!));
    }

    [Fact]
    public void AShuffleGivesCoveredPiecesBackToTheirCovers()
    {
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 8));
        using var stage = LevelStage.Settled(LevelStage.Drawn($"T . . . . . . . .\n{rest}T = blue + Bubble"));
        Game.instance!.PlayerActivity = "[[3]]";
        stage.Replace();
        // Looked up after Replace, because the views of the former board are not those of the new
        // one.
        var cover = (CageElementView)stage.Controller.Elements.GetElementView(stage.Board.GetPillowAtPosition(default)!.Id)!;
        var piece = cover.ElementInCage!;
        // The replay needs a moment to begin, and settling before that could end on an untouched
        // board.
        stage.Host.WaitUntil(() => stage.Controller.IsBusy);
        stage.Settle();
        // The covered piece has to lie where its cover's cell is, within one unit on the screen.
        Assert.InRange(Vector2.Distance(stage.PlaceOf(default), stage.Controller.Camera.WorldToScreen(piece.Transform.Position)), 0, 1);
    }

    [Theory]
    [InlineData(4, 9)]
    [InlineData(12, 11)]
    public void ABoardOfAnySizeLiesOnItsOwnGroundInSight(int columns, int rows)
    {
        // A new array holds zeros, so a board of 4 by 9 gets 36 of them.
        string tiles = string.Join(',', new int[columns * rows]);
        using var stage = LevelStage.Settled(
            $$"""
            { "moves": 9,
              "data": { "colors": 5, "cols": {{columns}}, "rows": {{rows}}, "tiles": [{{tiles}}], "gatherers": [[7, 1, 2, 0, 60]] } }
            """);
        var ground = stage.Controller.BackgroundTiles.Transform.Children.Where(tile => tile.Name == "Cell")
            .Select(tile => stage.Controller.Camera.WorldToScreen(tile.Position)).ToArray();
        Assert.Equal(columns * rows, ground.Length);
        // Two opposite corners are enough: if both lie on a ground cell and in sight, the board is
        // neither shifted nor too large.
        foreach (var corner in (Position[])[new(0, 0), new(columns - 1, rows - 1)])
        {
            var place = stage.PlaceOf(corner);
            Assert.Contains(ground, cell => Vector2.Distance(cell, place) < 1);
            Assert.InRange(place.X, 0, Screen.Width);
            Assert.InRange(place.Y, Screen.Height * 0.18f, Screen.Height * 0.8f);
        }
    }

    [Fact]
    public void AChosenStellarFieldLiesOnTheBoardBeforeTheFirstMoveCan()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, number: 14);
        // The stage has built its first board without the option, so it is set now and a clone
        // made that starts with it.
        Options.instance!.UseStellarFieldBooster = true;
        var board = stage.Controller.ReplaceWithClone();
        stage.Host.WaitUntil(() => board.IsReady);
        Assert.Equal(1, board.GameBoard.BonusCount);
        Assert.Empty(ViewAudit.Check(board));
    }

    [Fact]
    public void TheWatchdogNamesWhoHoldsTheBoard()
    {
        using var stage = Play();
        var held = stage.Controller.Elements.GetElementView(stage.Board.GetPillowAtPosition(stage.Board.GetSuggestedMove()!.From)!.Id)!;
        held.FreezeCollection();
        stage.PlayOn();
        // Settling would go on past the moment in question; the message is wanted while the view
        // still holds the board.
        stage.Host.WaitUntil(() => stage.Errors.Count > 0);
        // The frozen view must be named twice, among those that move and among those that update.
        Assert.Matches($"seems stuck: .*moving: .*{held.Name}.*updating: {held.Name}", Assert.Single(stage.Errors));
    }

    [Fact]
    public void ABoardThatWaitsBehindAPopupIsNotStuck()
    {
        using var stage = Play();
        stage.PlayOn();
        // The popup has to come in the middle of a fall, when the board is busy and its waiting
        // could be mistaken for being stuck.
        stage.Host.WaitUntil(() => stage.Controller.DescribeWhatHoldsTheBoard().Contains("falling"));
        stage.Host.Click(stage.PlaceOf(new Position(4, 4)));
        Flow.instance!.QueueAction(new InteractivePopup());
        stage.Host.Wait(10);
        // With the popup gone the fall goes on, and the board must come to rest by itself.
        Flow.instance.RemoveActionsOfType(typeof(InteractivePopup));
        stage.Settle();
        Assert.Empty(stage.Errors);
    }

    /// <summary>Pieces blink, a move is proposed and the pointer rests on a piece meanwhile.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(30)]
    public void ARestingBoardLeavesNoGarbage(int number)
    {
        using var stage = new LevelStage(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{number}.json")));
        stage.PlayOn();
        stage.Settle();
        // What is made only once, such as the first proposal of a move, happens in these 20
        // seconds. After them the least of three stretches of 10 seconds must be zero bytes.
        stage.Host.Wait(20);
        Assert.Equal(0, Garbage.Of(() => stage.Host.Wait(10)));
    }

    private static LevelStage Play() => LevelStage.Settled(LevelStage.PlainLevel);

    /// <summary>The lowest that there is, where nothing falls.</summary>
    private static (Position From, Position To) FindSwap(GameBoard board, bool matches)
    {
        // Leaves out the bottom and the top row and tries only neighbours side by side in columns
        // 3 to 6. On nine rows it goes from row 7 up to row 1, and it throws if no pair fits.
        for (int y = board.BoardHeight - 2; y > 0; y--)
            for (int x = 3; x < 6; x++)
                if (board.SwapWouldCauseMatch(new Position(x, y), new Position(x + 1, y)) == matches)
                    return (new Position(x, y), new Position(x + 1, y));
        throw new InvalidOperationException("There is none.");
    }

    /// <summary>
    /// Builds the same level without views from what the stage has put into Game.instance, so a
    /// LevelStage must exist already. A level without requirements gets an empty list.
    /// </summary>
    private static LevelRun Unseen(int seed)
    {
        string data = Game.instance!.LevelData;
        return new LevelRun(
            PresetParser.Parse(data, seed, Game.instance.RandomizeColors),
            RequirementsParser.Parse(data, seed, Game.instance.RandomizeColors) ?? [],
            Game.instance.Data!.Moves, autoBonuses: false);
    }

    /// <summary>
    /// Makes a text of moves, score, goals and each cell, so that two boards can be compared and a
    /// difference read in the failure. A red pillow on bare floor reads "PillowRed/", an empty cell
    /// "/". Layers other than pieces and tiles are left out, so a difference there goes unseen.
    /// </summary>
    private static string Describe(GameBoard board, GameState state)
    {
        var lines = new List<string>
        {
            $"{state.Moves} moves, score {state.Score}, goals {string.Join(' ', state.Requirements.Select(goal => goal.Amount))}",
        };
        var (pieces, floor) = (board.GetBoardForLayer(BoardLayer.Pillows), board.GetBoardForLayer(BoardLayer.Tiles));
        for (int y = 0; y < board.BoardHeight; y++)
            lines.Add(string.Join(' ',
                Enumerable.Range(0, board.BoardWidth).Select(x => $"{pieces[x, y]?.Type}{pieces[x, y]?.Color}/{floor[x, y]?.Type}")));
        return string.Join('\n', lines);
    }
}
