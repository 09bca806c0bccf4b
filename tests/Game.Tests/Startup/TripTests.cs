/*
 * Plays whole stretches of the game as a player would, by clicking named buttons and waiting for
 * the flow, and checks the screen, level, lives and gold reached. Reopen closes and starts the
 * game within one test, so what is found afterwards must have been saved. Win takes a short way
 * through a level by the board's debug call. Dispose also checks that no error is left, which
 * makes it part of each test.
 */
using System.Text;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa.Tests.Startup;

/// <summary>The player's road through the game's screens.</summary>
public sealed class TripTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ANewcomerPlaysTheFirstTwoLevelsInARowAndTheNextOneFromTheMap()
    {
        game.Host.WaitUntil(() => Flow.instance?.CurrentAction is InteractivePopup { SceneName: Ui.NoticePopups.Terms, IsOpen: true });
        game.Host.Wait(1);
        game.Host.Click("Panel/Accept");
        game.Host.WaitUntil(() => game.Screen == SceneNames.InGame);
        game.WaitForRest();
        Assert.Equal(1, Game.instance!.CurrentLevel.ToInt());
        Win(1000);
        // The first win leads straight on to level 2, the second one to the map.
        Assert.Equal((SceneNames.InGame, 2), (game.Screen, Game.instance.CurrentLevel.ToInt()));
        Win(1000);
        Assert.Equal(SceneNames.Map, game.Screen);
        Assert.Equal([SceneNames.Map], game.Host.World.Scenes.Loaded.Select(scene => scene.Name));
        // There is gold for the first steps, and then the map offers the next level by itself.
        Assert.Equal(GoldEvent.UsualReward, Player.instance!.Gold);
        game.Click("Take");
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true });
        game.Click("Panel/Play");
        Assert.Equal((SceneNames.InGame, 3), (game.Screen, Game.instance.CurrentLevel.ToInt()));
        game.SkipTutorial();
        // Level 3 is left unfinished, so it stays the current one on the map.
        game.Click("Quit", "Leave", "Panel/Close");
        Assert.Equal((SceneNames.Map, 3), (game.Screen, PlayerProgress.instance!.CurrentLevel.ToInt()));
    }

    [Fact]
    public void EverythingIsThereAgainAfterTheGameWasClosed()
    {
        game.Click("Play");
        // The least score for two stars, which the reopened game must still show.
        Win(Universe.instance!.GetLevel(Level.Min)!.GetScoreForStars(2));
        game.SkipTutorial();
        game.Click("Quit", "Leave", "Panel/Close");
        // Leaving level 2 unfinished has cost a life.
        Assert.Equal((SceneNames.Map, 4), (game.Screen, Player.instance!.Lives));
        game.Reopen();
        // The same button now leads to the map, since level 1 is finished.
        game.Click("Play");
        Assert.Equal((SceneNames.Map, 2, 4), (game.Screen, PlayerProgress.instance!.CurrentLevel.ToInt(), Player.instance!.Lives));
        Assert.Equal(2, PlayerProgress.instance.GetStarsForLevel(Level.Min));
        Assert.False(Terms.instance!.PlayerActionNeeded());
    }

    [Fact]
    public void NothingComesBackOfAPlayerWhoHadEverythingDeleted()
    {
        game.Host.WaitUntil(() => SystemInitializer.BaseSystemsInitialized);
        int fresh = Player.instance!.Gold;
        ((IPlayerState)Player.instance).AddGold(70);
        Session.instance!.ClearAllData();
        BackupApplicationDataCache.instance!.ClearAll();
        // The game goes on for a moment, and saves as ever.
        ((IPlayerState)Player.instance).AddGold(7);
        Options.instance!.MusicEnabled = false;
        game.Reopen();
        game.Host.WaitUntil(() => SystemInitializer.BaseSystemsInitialized);
        // The fresh amount shows that neither the 70 from before the deletion nor the 7 from after
        // it were kept; the music is on again in the same way.
        Assert.Equal((fresh, true), (Player.instance!.Gold, Options.instance!.MusicEnabled));
    }

    [Fact]
    public void WhoLosesTriesAgainOnAFreshBoardForALife()
    {
        game.Click("Play");
        // Two losses in a row leave 4 and then 3 lives; trying again takes none by itself, or the
        // second count would be 2.
        for (int lives = 4; lives >= 3; lives--)
        {
            game.SkipTutorial();
            var board = game.Host.Find<GameBoardController>();
            board.DebugLoseGame(LevelEndReason.OutOfMoves);
            game.Host.WaitUntil(() => Flow.instance!.IsBusy);
            game.Click("GiveUp");
            Assert.Equal(lives, Player.instance!.Lives);
            game.Click("Panel/Again", "Panel/Play");
            Assert.Equal((SceneNames.InGame, 1), (game.Screen, Game.instance!.CurrentLevel.ToInt()));
            Assert.NotSame(board, game.Host.Find<GameBoardController>());
            Assert.True(game.Host.Find<GameBoardController>().IsReady);
        }
    }

    [Fact]
    public void DesignersTryOutALevelFromTheirEditor()
    {
        game.Click("Play");
        var board = game.Host.Find<GameBoardController>();
        // The target is the screen already open, so only a new board can show that the switch
        // really loaded it again.
        var tryOut = new SwitchToGameFromEditor
        {
            TargetScene = SceneNames.InGame, LoadingScene = SceneNames.InGameLoading, ForceSwitchToLoading = true,
        };
        Flow.instance!.QueueAction(tryOut);
        game.WaitForRest();
        Assert.NotSame(board, game.Host.Find<GameBoardController>());
        Assert.True(game.Host.Find<GameBoardController>().IsReady);
        Assert.Contains("game-essentials", AssetBundles.instance!.BundlesLoaded);
    }

    /// <summary>Every single file that the game keeps may have been hurt by a full disk, a crash or a curious player.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DamagedFilesNeverKeepTheGameFromStarting(bool areWhole)
    {
        game.Click("Play");
        // Empty, cut off, a list instead of an object, an object without content, and no JSON at
        // all; each round hurts what the round before has left.
        foreach (string damage in (string[])["", "{", "[7]", "{}", "\0\u0001\uFFFD"])
        {
            string documents = Machine.Folders.PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR;
            // Makes sure that this file is among those listed next, even if the game has not
            // written it.
            File.WriteAllText(documents + "Together.dat", damage);
            var files = Directory.GetFiles(Machine.Folders.PersistentData, "*", SearchOption.AllDirectories);
            foreach (string file in files)
            {
                // A document may also be whole, and hold what no game has written.
                bool isWhole = areWhole && Path.GetDirectoryName(file) == Path.GetDirectoryName(documents);
                // With areWhole, files in the documents' folder get the damage wrapped by
                // SaveProtected under their own name, so the wrapping holds and only the contents
                // are wrong; other files get the bare text.
                File.WriteAllBytes(file, isWhole
                    ? ProtectedApplicationDataCache.SaveProtected(Path.GetFileName(file), damage)
                    : Encoding.UTF8.GetBytes(damage));
            }
            Machine.Preferences.SetInt("Noxa.HasCustomSeed", 1);
            foreach (string setting in (string[])["Noxa.CustomSeed", "Noxa.Language"]) Machine.Preferences.SetString(setting, damage);
            game.Reopen();
            game.WaitForRest();
            Assert.Equal(SceneNames.StartScreen, game.Screen);
        }
        string[] complaints = ["Can't", "Failed to load", "'Together.dat' holds no documents", "The reports of"];
        // Has to come before Dispose, which accepts no errors. Any that don't begin with one of
        // these four still fail the test.
        game.Errors.RemoveAll(text => complaints.Any(text.StartsWith));
    }

    private void Win(int score)
    {
        game.Host.Find<GameBoardController>().DebugWinGame(score);
        // Continue belongs to what the flow shows after the win, so the click waits until the flow
        // is busy.
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.Click("Continue");
    }
}
