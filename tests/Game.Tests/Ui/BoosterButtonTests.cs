using System.Numerics;
using Noxa.Switcher;

namespace Noxa.Tests;

public sealed class BoosterButtonTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AWandIsArmedAimedAndUsedUp()
    {
        game.Click("Play");
        game.SkipTutorial();
        var drawer = SceneObjectUtil.FindRecursiveInScene(game.Host.World.Scenes.Active, "Drawer")!;
        Assert.False(drawer.Active, "Who hasn't won a booster yet sees none.");
        drawer.Active = true;
        game.Host.Step();
        foreach (var button in drawer.GetComponentsInChildren<InGameBoosterButton>(includeInactive: true)) button.Configure(new Level(20));
        PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.GrabberHand)!, 2);
        Assert.Equal("2", game.Host.Find("Drawer/Wand/Held/Text").GetComponent<Text>()!.Value);

        game.Host.Click("Drawer/Wand");
        Assert.Equal(BoosterType.Wand, InGameBoosterButton.CurrentlyActive?.Booster.BoosterType);
        game.Host.Click("Drawer/Wand");
        Assert.NotNull(InGameBoosterButton.CurrentlyActive);
        game.Host.Wait(0.7);
        game.Host.Click("Drawer/Wand");
        Assert.Null(InGameBoosterButton.CurrentlyActive);

        game.Host.Wait(0.7);
        game.Host.Click("Drawer/Wand");
        game.Host.Click(PlaceOf(new Position(4, 4)));
        game.Host.WaitUntil(() => PlayerInventory.instance.GetItemAmount(ProductId.GrabberHand) == 1);
        Assert.Null(InGameBoosterButton.CurrentlyActive);
        game.Host.WaitUntil(() => !game.Host.Find<GameBoardController>().IsBusy);
    }

    private Vector2 PlaceOf(Position cell)
    {
        var board = game.Host.Find<GameBoardController>();
        return board.Camera.WorldToScreen(board.Elements.RootTransform.TransformPoint(board.Elements.BoardCoordinateTo3DPosition(cell)));
    }
}
