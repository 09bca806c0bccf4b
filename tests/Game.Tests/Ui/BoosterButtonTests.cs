/*
 * Plays the in-game booster buttons in a full rehearsal of the game: arming, disarming, aiming,
 * buying and the layout of the tray. Tests open the drawer first, which starts a level, skips the
 * tutorial and configures the buttons for level 20. Clicks then go through the host, and the
 * static InGameBoosterButton.CurrentlyActive tells which booster is armed. Waits between clicks
 * are part of what is tested, since a click that follows too soon is ignored.
 */
using System.Numerics;
using Noxa.Switcher;

namespace Noxa.Tests;

public sealed class BoosterButtonTests : IDisposable
{
    private readonly Rehearsal game = new();

    /// <summary>
    /// Errors are checked after the game is gone, so that those raised while it shuts down count
    /// too.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AWandIsArmedAimedAndUsedUp()
    {
        OpenDrawer();
        GiveWands(2);
        Assert.Equal("2", game.Host.Find("Tray/Wand/Held/Text").GetComponent<Text>()!.Value);

        game.Host.Click("Tray/Wand");
        Assert.Equal(BoosterType.Wand, InGameBoosterButton.CurrentlyActive?.Booster.BoosterType);
        // A second click right after the first must not disarm the wand; after 0.7 seconds the
        // same click does.
        game.Host.Click("Tray/Wand");
        Assert.NotNull(InGameBoosterButton.CurrentlyActive);
        game.Host.Wait(0.7);
        game.Host.Click("Tray/Wand");
        Assert.Null(InGameBoosterButton.CurrentlyActive);

        game.Host.Wait(0.7);
        game.Host.Click("Tray/Wand");
        // The click on a cell spends the armed wand: of two one is left, and nothing stays armed.
        game.Host.Click(PlaceOf(new Position(4, 4)));
        game.Host.WaitUntil(() => PlayerInventory.instance!.GetItemAmount(ProductId.GrabberHand) == 1);
        Assert.Null(InGameBoosterButton.CurrentlyActive);
        game.Host.WaitUntil(() => !game.Host.Find<GameBoardController>().IsBusy);
    }

    [Fact]
    public void ButtonsFollowALevelThatBeginsAnewAgainAndAgain()
    {
        OpenDrawer();
        GiveWands(5);
        var reference = new SceneObject("Reference").Enter().Add<BoardControllerReference>();
        var board = reference.GetController()!;
        // Repeated so that buttons still listening to an earlier board would show up. Each round
        // arms the wand and swaps the board, which must disarm it without using it up.
        for (int round = 0; round < 3; round++)
        {
            game.Host.Click("Tray/Wand");
            board = board.ReplaceWithClone();
            game.Host.Find<GameCameraProjectionController>().SetGameController(board);
            Assert.Null(InGameBoosterButton.CurrentlyActive);
            Assert.Same(board, reference.Controller);
            game.Host.WaitUntil(() => board.IsReady && !board.IsBusy);
            game.Host.Wait(1);
            // The new board must be ready and idle before the next round can click again.
            game.SkipTutorial();
        }
        game.Host.Click("Tray/Wand");
        Assert.NotNull(InGameBoosterButton.CurrentlyActive);
        game.Host.Click(PlaceOf(new Position(4, 4)));
        game.Host.WaitUntil(() => InGameBoosterButton.CurrentlyActive is null);
        // Five wands were armed four times but used once, on the last board, so four are left.
        Assert.Equal(4, PlayerInventory.instance!.GetItemAmount(ProductId.GrabberHand));
    }

    [Theory]
    [InlineData("Buy", true)]
    [InlineData("Close", false)]
    public void OnlyAWandThatWasBoughtArmsItself(string answer, bool isArmed)
    {
        OpenDrawer();
        Session.instance!.InitWithOfflineData(JsonNode.Parse("""{"user":{"gold":100}}"""), fullUpdate: false);
        game.Click("Tray/Wand", "Panel/" + answer);
        // After closing the offer a wand is given for free: owning one isn't enough to arm it, the
        // purchase is what counts.
        if (!isArmed) GiveWands(1);
        game.Host.Wait(1);
        Assert.Equal(isArmed, InGameBoosterButton.CurrentlyActive is not null);
    }

    /// <summary>
    /// One click too many on the price, or the one that leads back into the window. The desktop tells of that before it, after it or never.
    /// </summary>
    [Theory]
    [InlineData("Wand", "click")]
    [InlineData("Wand", "leave return click")]
    [InlineData("Wand", "leave click return")]
    [InlineData("Wand", "leave click")]
    [InlineData("StarBall", "click")]
    [InlineData("StarBall", "leave click return")]
    public void AClickThatIsNotAimedFiresNothing(string booster, string deeds)
    {
        // The gold pays for the booster, and buying it leaves it armed; the deeds that follow come
        // so soon that they must not fire it.
        OpenDrawer();
        Session.instance!.InitWithOfflineData(JsonNode.Parse("""{"user":{"gold":100}}"""), fullUpdate: false);
        game.Click($"Tray/{booster}");
        game.Host.Click("Panel/Buy");
        game.Host.Wait(0.5);
        foreach (string deed in deeds.Split(' '))
        {
            if (deed == "click") Click();
            else if (deed == "return") game.Host.World.Focus(true);
            else if (deed == "leave") Leave();
        }
        // After this pause the booster must still be armed, and the next click is an aimed one
        // that uses it.
        game.Host.Wait(0.7);
        Assert.NotNull(InGameBoosterButton.CurrentlyActive);
        Click();
        Assert.Null(InGameBoosterButton.CurrentlyActive);

        // Takes the focus away with a second of waiting on both sides, so a following click comes
        // long after the purchase and is held back for another reason than haste.
        void Leave()
        {
            game.Host.Wait(1);
            game.Host.World.Focus(false);
            game.Host.Wait(1);
        }

        // The star ball is fired by its confirm button, the wand by a cell of the board.
        void Click()
        {
            if (booster == "StarBall") game.Host.Click("Confirm");
            else game.Host.Click(PlaceOf(new Position(4, 4)));
        }
    }

    [Fact]
    public void TheFirstBoostersStandInTheMiddle()
    {
        OpenDrawer();
        var drawer = game.Host.Find("Drawer");
        var buttons = drawer.GetComponentsInChildren<InGameBoosterButton>(includeInactive: true).ToList();
        // The levels show different sets of buttons. The mean position of the visible ones must be
        // the drawer's own: two at 90 and 110, for instance, stand around 100.
        foreach (int level in (int[])[7, 10, 20])
        {
            buttons.ForEach(button => button.Configure(new Level(level)));
            game.Host.Step();
            float middle = buttons.Where(button => button.SceneObject.Active).Average(button => button.Transform.Position.X);
            Assert.Equal(drawer.Transform.Position.X, middle, 0.01f);
        }
    }

    /// <summary>
    /// The wand is kept in the inventory under ProductId.GrabberHand.
    /// </summary>
    private static void GiveWands(int count) => PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.GrabberHand)!, count);

    /// <summary>
    /// Leaves a level running with its drawer open. The drawer starts hidden, so it is switched on
    /// by hand, and hidden buttons are configured as well.
    /// </summary>
    private void OpenDrawer()
    {
        game.Click("Play");
        game.SkipTutorial();
        var drawer = SceneObjectUtil.FindRecursiveInScene(game.Host.World.Scenes.Active, "Drawer")!;
        Assert.False(drawer.Active, "Who hasn't won a booster yet sees none.");
        drawer.Active = true;
        game.Host.Step();
        foreach (var button in drawer.GetComponentsInChildren<InGameBoosterButton>(includeInactive: true)) button.Configure(new Level(20));
        game.Host.Step();
    }

    /// <summary>
    /// Goes from cell to board space, to world space and to the screen. The board is looked up anew
    /// on each call, so the place stays right after the board was replaced.
    /// </summary>
    private Vector2 PlaceOf(Position cell)
    {
        var board = game.Host.Find<GameBoardController>();
        return board.Camera.WorldToScreen(board.Elements.RootTransform.TransformPoint(board.Elements.BoardCoordinateTo3DPosition(cell)));
    }
}
