/*
 * Plays the whole game through a Rehearsal and checks how levels are entered, won and interrupted
 * by an offer. Levels are reached by the Play button or by starting a copy of the StartLevel
 * action in the flow; then the tests wait until the flow is no longer busy and look at the scene,
 * the board or the popup. xUnit creates the class anew for each test, so each gets its own game,
 * and Dispose fails a test whose game has logged errors.
 */
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>A level in the whole running game.</summary>
public sealed class LevelRoadTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose()
    {
        // The game is closed first, so errors that come up on closing count as well, and a failed
        // assertion doesn't leave it open.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    /// <summary>The very first one, for which everything is unpacked; frames that only wait are what counts here.</summary>
    [Fact]
    public void ALevelIsEnteredInLessThanHalfASecond()
    {
        game.WaitForRest();
        game.Host.Click("Play");
        // The limit applies from the moment the switch begins, so the time between the click and
        // the switch isn't counted.
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is SwitchToGame);
        game.Host.WaitUntil(() => game.Screen == SceneNames.InGame && !Flow.instance!.IsBusy, atMostSeconds: 0.45);
    }

    [Fact]
    public void OnlyTheFirstWinOfANightmareIsCelebratedWithAHat()
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(61), withRocket: false);
        Tutorials.instance!.SetDone("gameNightmare");
        Assert.True(Win());
        // The second win comes after a restart, so the game has to know of the first from what it
        // stored.
        game.Reopen();
        game.WaitForRest();
        Assert.False(Win());

        bool Win()
        {
            NightmareMode.instance!.DebugSetActive(true);
            NightmareMode.instance.PlayInNightmareMode = true;
            // The template is shared, so level and reload are set on a copy; otherwise each later
            // start would inherit them.
            var start = DataAsset.Copy(ActionTemplates.StartLevel);
            (start.Level, start.FullReload) = (new Level(5), true);
            Flow.instance!.StartAction(start);
            game.Host.WaitUntil(() => game.Screen == SceneNames.InGameNightmare && !Flow.instance.IsBusy);
            game.Host.Find<GameBoardController>().DebugWinGame(100_000);
            game.Host.WaitUntil(() => Flow.instance.CurrentAction is LevelPopup { IsOpen: true }, 120);
            return ((LevelPopup)Flow.instance.CurrentAction!).JustGotNightmareHat;
        }
    }

    /// <summary>A board is only built anew in its place where the next level belongs.</summary>
    [Fact]
    public void EachLevelBeginsInTheSceneOfItsMode()
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(61), withRocket: false);
        Tutorials.instance!.SetDone("gameNightmare");
        NightmareMode.instance!.DebugSetActive(true);
        // The row holds a change into the mode, a stay in it and a change back, so the board is
        // tried both in a kept scene and in a new one.
        foreach (bool isNightmare in (bool[])[false, true, true, false])
        {
            NightmareMode.instance.PlayInNightmareMode = isNightmare;
            var start = DataAsset.Copy(ActionTemplates.StartLevel);
            start.Level = new Level(5);
            Flow.instance!.StartAction(start);
            // Waiting for the scene's name would not do: in the third round it is already right
            // before the action has done anything.
            game.Host.WaitUntil(() => start.IsDone && !Flow.instance.IsBusy);
            Assert.Equal((isNightmare ? SceneNames.InGameNightmare : SceneNames.InGame, isNightmare),
                (game.Screen, game.Host.Find<GameBoardController>().Elements.NightmareBalls is { Length: > 0 }));
            Assert.True(GameBoardController.GameState!.Moves > 0);
        }
    }

    [Fact]
    public void TheFlyingMachineIsCaughtOnceAndItsBoosterComesOntoTheBoard()
    {
        game.Click("Play");
        game.SkipTutorial();
        var (board, spawner) = (game.Host.Find<GameBoardController>(), game.Host.Find<FlyingAdSpawner>());
        // The offer has to be in place before the move is reported, as that call is what sends the
        // machine out.
        Ads.instance = OfferTests.Offering.After(1);
        spawner.OnMoveMade(0);
        var machine = (RectTransform)game.Host.Find("FlyingBoosterMachine").Transform;
        var (corner, below) = (board.GetScreenPoint(new Position(0, 0)), board.GetScreenPoint(new Position(0, 1)));
        // The limit is the top cell's centre plus half the distance between two rows, which is the
        // board's upper edge: with centres at 500 and 460 it is 520. The whole flight of 240
        // frames has to stay above it.
        for (int frame = 0; frame < 240; frame++, game.Host.Step())
            Assert.True(UiSpace.OnStage(machine).Y > corner.Y + (corner.Y - below.Y) / 2, "It flies over the pieces.");
        game.Click("FlyingBoosterMachine");
        Assert.IsType<ShowFlyingRewardPopup>(Flow.instance!.CurrentAction);
        // The machine is a child of its spawner, so none left means that it can't be caught again.
        Assert.Equal(0, spawner.Transform.ChildCount);

        Game.instance!.FlyingBMRewardReceived(new SpecialBoosterDefinition(SpecialBoosterType.Bomb, 2));
        game.Click("Close");
        // Pieces that are being removed don't count as moving, so both have to be over before the
        // bombs are counted.
        game.Host.WaitUntil(() => !board.Elements.ElementsAreMoving && !board.Elements.IsRemovingElements);
        Assert.Equal(2, board.GameBoard.GetAllElementsOfType(ElementType.BombBooster, true, false, false).Count);
        Assert.Empty(ViewAudit.Check(board));
    }
}
