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
    public void ANewcomerPlaysTheFirstLevelAtOnceAndTheNextOneFromTheMap()
    {
        game.Click("Play");
        Assert.Equal((SceneNames.InGame, 1), (game.Screen, Game.instance!.CurrentLevel.ToInt()));
        game.Host.Find<GameBoardController>().DebugWinGame(1000);
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.Click("Popup/Panel/Continue");
        Assert.Equal(SceneNames.Map, game.Screen);
        Assert.Equal([SceneNames.Map], game.Host.World.Scenes.Loaded.Select(scene => scene.Name));
        game.Click("Play", "Panel/Play");
        Assert.Equal((SceneNames.InGame, 2), (game.Screen, Game.instance!.CurrentLevel.ToInt()));
        game.Click("Quit", "Panel/Close");
        Assert.Equal((SceneNames.Map, 2), (game.Screen, PlayerProgress.instance!.CurrentLevel.ToInt()));
    }
}
