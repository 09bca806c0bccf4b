/*
 * Brings levels on a stage to their end, by a win, a lack of moves or swaps, or an error, and
 * reads the outcome from the actions that the level queues. The usual path is to settle, set the
 * moves to 1 or win by the debug call, play on and wait until something is queued. An action stays
 * queued until it is removed, so a test that goes on has to remove it first, or its next wait
 * would end at once on the old one. Game, Flow and GameState are static and shared by whatever
 * board is on the stage.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>How a level on screen comes to its end, and what lets it go on.</summary>
public class LevelEndOnScreenTests
{
    /// <summary>Impatience costs no points.</summary>
    [Fact]
    public void AWonLevelBringsTheSameWhetherThePlayerWatchesOrNot()
    {
        Assert.Equal(Win(watches: true), Win(watches: false));

        static int Win(bool watches)
        {
            // Three bonuses wait for the end, whose lines cross.
            using var stage = LevelStage.Settled(LevelStage.PlainLevel.Replace(
                "\"gatherers\"", "\"bonuses\": [[4, 4, 1, 1, 1, 1, 0], [1, 6, 1, 0, 1, 0, 0], [7, 1, 0, 1, 0, 1, 0]], \"gatherers\""));
            stage.PlayOn();
            stage.Settle();
            // Replace changes nothing when its text isn't found, so this also proves that the
            // bonuses got into the level and outlasted the first move.
            Assert.Equal(3, stage.Board.BonusCount);
            stage.Controller.DebugWinGame(1000);
            stage.Host.WaitUntil(() => stage.Controller.IsGameEnding);
            // A tap on the board once the end has begun is how the player skips it.
            if (!watches) stage.Host.Click(stage.PlaceOf(new Position(4, 4)));
            stage.Host.WaitUntil(() => stage.Queued.Any(), 60);
            Assert.Empty(stage.Errors);
            // The order counts: the end of the level comes before the way to the map, and the
            // lines below take the first action for the end.
            Assert.Equal([typeof(LevelEnd), typeof(SwitchToMap)], stage.Queued.Select(action => action.GetType()));
            var end = (LevelEnd)stage.Queued.First();
            // The score is read only when popups may show, as it might still be growing before.
            stage.Host.WaitUntil(() => end.CanShowPopups, 20);
            Assert.Equal((LevelEndReason.Success, 0), (end.Reason, end.MovesLeft));
            return end.Score;
        }
    }

    [Fact]
    public void AfterMovesForAVideoAnotherPopupDoesNotEndTheLevel()
    {
        using var stage = Play();
        Game.instance!.EndSwipeReceiveAttempt(ProductId.EndSwipePackageAd);
        Game.instance.EndSwipeReceived(ProductId.EndSwipePackageAd, extraMoves: 2);
        stage.Settle();
        // A popup that has nothing to do with the offer comes into the flow after the moves were
        // granted, and two frames let the board react to it.
        Flow.instance!.QueueAction(new InteractivePopup());
        stage.Host.Step(2);
        Assert.False(stage.Controller.IsGameEnding);
    }

    [Fact]
    public void WithoutMovesTheLevelIsLostUnlessThePlayerGetsMore()
    {
        using var stage = Play();
        var board = stage.Controller;
        board.OnOutOfMoves = new LevelOutOfMoves();
        board.DebugSetMovesRemaining(1);
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any());
        var offer = Assert.IsType<LevelOutOfMoves>(stage.Queued.Single());
        // EndSwipe numbers the offers within a level: 1 here, 2 for the one after the purchase.
        Assert.Equal((1, ProductId.EndSwipePackageExtra), (offer.EndSwipe, offer.EndSwipeProductIds[0]));

        stage.Host.Wait(0.2);
        Flow.instance!.RemoveActionsOfType(typeof(LevelOutOfMoves));
        // The purchase is reported before another frame runs. An offer that goes away without one
        // counts as declined, as the second round below shows.
        Game.instance!.ProductBuyAttemptNotify(ProductId.EndSwipePackageExtra);
        Game.instance.ProductBuyEndNotify(ProductId.EndSwipePackageExtra, success: true);
        stage.Host.WaitUntil(() => !board.IsBusy);
        // The single move was used up, so these 4 are all from the purchase.
        Assert.Equal(4, GameBoardController.GameState!.Moves);

        board.DebugSetMovesRemaining(1);
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any());
        Assert.Equal(2, ((LevelOutOfMoves)stage.Queued.Single()).EndSwipe);
        // This time no purchase follows, so the next action has to be the end of the level.
        Flow.instance.RemoveActionsOfType(typeof(LevelOutOfMoves));
        stage.Host.WaitUntil(() => stage.Queued.Any());
        Assert.Equal(LevelEndReason.OutOfMoves, ((LevelEnd)stage.Queued.First()).Reason);
        Assert.Empty(stage.Errors);
    }

    /// <summary>The goal reads "3" until a tree has all of its five baubles.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(4, true)]
    public void WhoMissesByAHairIsTold(int baublesOnEachTree, bool isClose)
    {
        using var stage = new LevelStage(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", "Level64.json")), number: 64);
        stage.Settle();
        var pieces = stage.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows).Cast<Element?>();
        // A tree can fill several cells and then turns up once for each. Without Distinct it would
        // get its baubles several times over.
        foreach (var tree in pieces.OfType<ChristmassTree>().Distinct())
            tree.TriggerCount.Increment(baublesOnEachTree);
        stage.Controller.OnOutOfMoves = new LevelOutOfMoves();
        stage.Controller.DebugSetMovesRemaining(1);
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any(), 30);
        // With 4 of 5 baubles on each tree the player is close though no tree is finished; with 1
        // of 5 not.
        Assert.Equal(isClose, ((LevelOutOfMoves)stage.Queued.Single()).IsClose);
    }

    /// <summary>A video may bring fewer moves than a purchase.</summary>
    [Fact]
    public void AReplayBringsAsManyExtraMovesAsThePlayerGot()
    {
        // With a single move the first swap already leads to the offer, and the replay has only
        // that one to repeat before the extra moves.
        using var stage = LevelStage.Settled(LevelStage.PlainLevel.Replace("\"moves\": 18", "\"moves\": 1"));
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any());
        Flow.instance!.RemoveActionsOfType(typeof(LevelOutOfMoves));
        Game.instance!.EndSwipeReceived(ProductId.EndSwipePackageAd, extraMoves: 2);
        stage.Settle();
        Assert.Equal(2, GameBoardController.GameState!.Moves);

        // The record of this play has to be handed over before the board is built anew, since the
        // new board replays it.
        Game.instance.PlayerActivity = stage.Controller.PlayerActivity;
        stage.Replace();
        // The count goes from 1 to 0 to 2. Waiting only for more than 0 would be met by the move
        // that the level starts with.
        stage.Host.WaitUntil(() => GameBoardController.GameState!.Moves == 0);
        stage.Host.WaitUntil(() => GameBoardController.GameState!.Moves > 0);
        Assert.Equal(2, GameBoardController.GameState.Moves);
    }

    /// <summary>The last move may leave nothing to swap: more of them would be sold for nothing.</summary>
    [Fact]
    public void ABoardWithoutAnyMoveEndsTheLevelAndSellsNone()
    {
        // Swapping b with the r to its right makes three in a row, and the rest of the nine rows
        // offers no other swap.
        string row = "# # r r b r # # #" + string.Concat(Enumerable.Repeat("\n# # # # # # # # #", 8));
        using var stage = new LevelStage(LevelStage.Drawn(row), seed: 2);
        stage.Settle();
        stage.Controller.DebugSetMovesRemaining(1);
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any());
        // The soft cast turns an offer in first place into a null reason, so the failure shows
        // both values instead of a cast error.
        Assert.Equal((LevelEndReason.NoMoreMatches, 0), ((stage.Queued.First() as LevelEnd)?.Reason, GameBoardController.GameState!.Moves));
    }

    /// <summary>Only the debug tools win so early.</summary>
    [Fact]
    public void FeathersFlyThoughTheLevelIsWonBeforeTheFirstMove()
    {
        using var stage = new LevelStage(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", "Level14.json")));
        // There is no Settle before this on purpose: the win has to come while the level has only
        // just been set up.
        stage.Controller.DebugWinGame(1000);
        stage.Host.WaitUntil(() => stage.Queued.Any(), 60);
        Assert.Equal((LevelEndReason.Success, 0), (((LevelEnd)stage.Queued.First()).Reason, stage.Board.BonusCount));
    }

    [Fact]
    public void ABrokenLevelGivesThePlayerBackToTheMap()
    {
        // The outer text is valid, but its data is a lone brace, so the failure comes only when
        // the inner text is read.
        using var stage = new LevelStage("""{ "moves": 9, "data": "{" }""");
        stage.Host.WaitUntil(() => stage.Queued.Any());
        Assert.Equal(LevelEndReason.Error, ((LevelEnd)stage.Queued.First()).Reason);
        // The way back to the map must not swallow the error, which still has to be reported.
        Assert.NotEmpty(stage.Errors);
    }

    /// <summary>The pointer may rest anywhere after the purchase.</summary>
    [Fact]
    public void WhatComesWithBoughtMovesIsSeenAndTheBoostersWorkAgain()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, coins: Coins.CoinIcon.Coin);
        var board = stage.Controller;
        // All three are bought in one level, so each later one meets a board that the earlier ones
        // have changed.
        foreach (var product in (ProductId[])[ProductId.EndSwipePackageCoins, ProductId.EndSwipePackage1, ProductId.EndSwipePackage3])
        {
            stage.Settle();
            board.DebugSetMovesRemaining(1);
            stage.PlayOn();
            stage.Host.WaitUntil(() => stage.Queued.Any(), 30);
            stage.Host.MoveTo(new Vector2(360, 60));
            stage.Host.Wait(0.2);
            // Counted while the offer is still open, to compare with the count five frames after
            // the purchase: what was bought has to have views before the board is at rest again.
            int views = board.Elements.GetElementViews().Count;
            Flow.instance!.RemoveActionsOfType(typeof(LevelOutOfMoves));
            Game.instance!.ProductBuyEndNotify(product, success: true);
            stage.Host.Step(5);
            Assert.True(board.Elements.GetElementViews().Count > views);
            Assert.True(board.IsQuitAllowed(), "The level still counts as ending.");
            stage.Host.WaitUntil(() => !board.IsBusy, 30);
            stage.Settle();
            Assert.Empty(ViewAudit.Check(board));
        }
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void GoalsAreCountedOnABoardThatFollowsASkippedWin()
    {
        using var stage = Play();
        stage.Controller.DebugWinGame(1000);
        stage.Host.WaitUntil(() => stage.Controller.IsGameEnding);
        stage.Host.Click(stage.PlaceOf(new Position(4, 4)));
        // The loop runs over a copy because removing actions changes the queue. What the won level
        // queued must not reach the board that follows.
        foreach (var action in stage.Queued.ToArray()) Flow.instance!.RemoveActionsOfType(action.GetType());
        stage.Replace();
        stage.Fire(BoosterType.StarBall, new Position(4, 4));
        var counter = stage.Host.Find<LevelRequirementCounter>();
        // The amount itself has to have moved and still be above 0. Comparing only the text with
        // it would also pass if neither had counted anything.
        Assert.InRange(counter.Requirement.Amount, 1, 59);
        Assert.Equal($"{counter.Requirement.Amount}", counter.Amount.Value);
    }

    [Fact]
    public void AFaultInTheMiddleOfAStepGivesThePlayerBackToTheMap()
    {
        using var stage = Play();
        // The handler throws from within the board's own step, when the first new pillow comes in
        // after the move.
        stage.Board.OnPillowAdded += (_, _, _) => throw new InvalidOperationException("It stumbled.");
        stage.PlayOn();
        stage.Host.WaitUntil(() => stage.Queued.Any());
        Assert.Equal(LevelEndReason.Error, ((LevelEnd)stage.Queued.First()).Reason);
    }

    /// <summary>Who tries one level again and again would fill it.</summary>
    [Fact]
    public void AFormerBoardLeavesTheMemory()
    {
        using var stage = Play();
        var former = PlayOnAndOn(stage);
        // The first collection finds objects with finalizers, which keep what they refer to until
        // they have run; the second can then free it.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(former.IsAlive);

        // Inlined, its locals could live on in the test's own frame and keep the board alive
        // during the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference PlayOnAndOn(LevelStage stage)
        {
            // What stands around the board may keep the one that it was built with.
            Repeat();
            // Only a weak reference leaves the method. Two more boards follow, so that whatever
            // still holds the one before the current has let go of this one.
            var second = new WeakReference(stage.Board);
            Repeat();
            Repeat();
            return second;

            void Repeat()
            {
                stage.Replace();
                stage.Settle();
            }
        }
    }

    private static LevelStage Play() => LevelStage.Settled(LevelStage.PlainLevel);
}
