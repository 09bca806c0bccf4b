/*
 * Presses keys and clicks faster than the screen can follow and checks that each wish is carried
 * out once. Rehearsal runs the whole game; most tests bring it to the map or into a level through
 * OpenLevelPopup and EnterLevel, then send raw input through its Host without waiting for rest in
 * between. WaitForRest afterwards lets everything the presses set off come to its end before the
 * outcome is compared. Dispose adds a check to every test: the game must have logged no error.
 */
using System.Numerics;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa.Tests.Startup;

/// <summary>A hand that is faster than the screen: whatever it presses twice or too early happens once and in order.</summary>
public sealed class HastyHandTests : IDisposable
{
    /// <summary>
    /// Gold that OpenLevelPopup adds. A new player has none, so this is also the full amount that
    /// tests compare with.
    /// </summary>
    private const int Purse = 300;

    private readonly Rehearsal game = new();

    /// <summary>A piece is marked.</summary>
    private bool SeesSelection
    {
        get
        {
            foreach (var picture in game.Host.World.Track<SpriteRenderer>())
                if (picture.Name == "Selection") return true;
            return false;
        }
    }

    private static int StarFields => PlayerInventory.instance!.GetItemAmount(ProductId.StellarField);

    public void Dispose()
    {
        game.Dispose();
        // Checked after closing, so errors from shutting down count too.
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 4)]
    [InlineData(false, 0)]
    [InlineData(false, 4)]
    public void PressingBuyTwiceBuysOnce(bool byKey, int framesBetween)
    {
        OpenLevelPopup();
        game.Host.Click(game.Host.Find<MenuBoosterButton>().SceneObject);
        game.WaitForRest();
        var buy = game.Host.Find("Buy");
        // The spot is taken before the first press. The second click goes to the same place,
        // whatever has become of the button by then.
        var place = UiSpace.OnStage((RectTransform)buy.Transform).Center;
        if (byKey) TabTo(buy);
        for (int press = 0; press < 2; press++)
        {
            if (byKey) game.Host.PressKey(KeyCode.Space);
            else game.Host.Click(place);
            game.Host.Step(framesBetween);
        }
        game.WaitForRest();
        var product = Products.instance!.Get(ProductId.StellarField)!;
        // A second purchase would show twice: one more price gone from the purse and one more
        // amount in the inventory.
        Assert.Equal((Purse - product.Price, product.Amount), (Player.instance!.Gold, StarFields));
    }

    [Fact]
    public void ABoosterThatWasNotPaidForStaysOutOfTheLevel()
    {
        OpenLevelPopup();
        // The option is set directly, without owning the booster, as if the choice had outlived
        // the purchase. The board must then start without a bonus.
        Options.instance!.UseStellarFieldBooster = true;
        game.Click("Panel/Play");
        Assert.Equal(0, game.Host.Find<GameBoardController>().GameBoard.BonusCount);
    }

    [Fact]
    public void NoKeyPressesWhatIsCoveredAndEscapeLeavesTheConfirmation()
    {
        game.Click("Account");
        TabTo(game.Host.Find("Remove"));
        for (int press = 0; press < 3; press++)
        {
            game.Host.PressKey(KeyCode.Space);
            game.Host.Wait(0.2);
        }
        // The first press opens the confirmation over the button that is still selected. Further
        // presses must not reach that button and open a second one.
        Assert.Single(Flow.instance!.ActiveActions.OfType<ShowPermanentRemovalConfirmPopup>());
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        Assert.IsType<AccountsPopup>(Flow.instance.CurrentAction);
    }

    [Fact]
    public void EnterTwiceOnTheMapOnlyOpensTheLevelsPopup()
    {
        OpenLevelPopup();
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        // Had the second Enter pressed the popup's own button, the level would have begun and the
        // screen would no longer be the map.
        int lives = Player.instance!.Lives;
        for (int press = 0; press < 2; press++)
        {
            game.Host.PressKey(KeyCode.Return);
            game.Host.Step(8);
        }
        game.WaitForRest();
        Assert.Equal((SceneNames.Map, lives), (game.Screen, Player.instance.Lives));
        Assert.IsAssignableFrom<LevelPopup>(Flow.instance!.CurrentAction);
    }

    /// <summary>The last press of the one who only wants to go on finds nothing but a price.</summary>
    [Fact]
    public void EnterPressedOnceMoreBuysNeitherMovesNorLives()
    {
        OpenLevelPopup();
        var player = (IPlayerState)Player.instance!;
        // Leaves exactly one life: with five, this adds minus four. Losing the level then uses it
        // up, and trying again leads to the popup that sells lives.
        player.AddLives(1 - player.Lives, false);
        EnterLevel();
        game.Host.Find<GameBoardController>().DebugLoseGame(LevelEndReason.OutOfMoves);
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelOutOfMoves { IsOpen: true });
        game.WaitForRest();
        PressEnterAt(OutOfMovesPopup.Name);
        game.Click("GiveUp");
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { SceneName: LevelResultPopups.Failed, IsOpen: true });
        // The number of presses from the failed level to the seller isn't fixed, so Enter is
        // repeated up to three times until the seller is open.
        for (int press = 0; press < 3 && !IsOpen(MoreLivesPopup.Name); press++)
        {
            game.WaitForRest();
            game.Host.PressKey(KeyCode.Return);
            game.WaitForRest();
        }
        PressEnterAt(MoreLivesPopup.Name);

        void PressEnterAt(string seller)
        {
            for (int press = 0; press < 2; press++)
            {
                game.Host.PressKey(KeyCode.Return);
                game.WaitForRest();
                // The seller must still be open and the purse full after each press: Enter neither
                // buys nor closes.
                Assert.Equal((true, Purse), (IsOpen(seller), player.Gold));
            }
        }

        static bool IsOpen(string scene) =>
            Flow.instance!.CurrentAction is InteractivePopup { IsOpen: true } open && open.SceneName == scene;
    }

    /// <summary>The popup's cross comes to lie there, and afterwards the button again.</summary>
    [Theory]
    [InlineData("Settings", 2)]
    [InlineData("Settings", 9)]
    [InlineData("SafeArea/MiniMap", 14)]
    public void ADoubleClickOpensAPopupAndAnotherOneClosesIt(string button, int framesBetween)
    {
        OpenLevelPopup();
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        DoubleClick(game.Host.Find(button));
        // If the second click were taken as well, it would hit the cross and no popup would be
        // left.
        Assert.IsAssignableFrom<InteractivePopup>(Flow.instance!.CurrentAction);
        DoubleClick(game.Host.Find("Panel/Close"));
        // After closing, a second click that counted would open the popup again and keep the flow
        // busy.
        Assert.False(Flow.instance.IsBusy);

        void DoubleClick(SceneObject target)
        {
            var place = UiSpace.OnStage((RectTransform)target.Transform).Center;
            game.Host.Click(place);
            game.Host.Step(framesBetween);
            game.Host.Click(place);
            game.WaitForRest();
        }
    }

    /// <summary>What lies behind the button is a level's pin on the map, and a piece in a level.</summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(false, 18)]
    [InlineData(true, 3)]
    [InlineData(true, 18)]
    public void TheSecondHalfOfADoubleClickDoesntReachWhatThePopupHasCovered(bool isInLevel, int framesBetween)
    {
        OpenLevelPopup();
        if (isInLevel) EnterLevel();
        else game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        // The point is taken while nothing covers it, since it has to lie on something that would
        // react.
        var behind = isInLevel ? FindPiece() : Camera.Main!.WorldToScreen(game.Host.Find("Map/Play").Transform.Position);
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        var button = (RectTransform)game.Host.Find("Stay").Transform;
        button.IsFree = true;
        // Moves the button by the distance between its centre and the point. With the point at
        // (400, 300) and the centre at (500, 200), it shifts by (-100, 100) and covers the point.
        button.AnchoredPosition += behind - UiSpace.OnStage(button).Center;
        game.Host.Step();
        // The first click presses the button and closes the popup; the second falls where the
        // button was and must be swallowed.
        for (int half = 0; half < 2; half++)
        {
            game.Host.Click(behind);
            game.Host.Step(framesBetween);
        }
        game.WaitForRest();
        Assert.Null(Flow.instance!.CurrentAction);
        Assert.False(SeesSelection);
        // A later click on the same point does take effect, which proves that the earlier one was
        // held back and hadn't just missed.
        game.Host.Click(behind);
        game.WaitForRest();
        Assert.Equal((isInLevel, !isInLevel), (SeesSelection, Flow.instance.CurrentAction is LevelPopup));
    }

    [Fact]
    public void OneClickTooManyOnTheOwlsBubbleDoesNothing()
    {
        OpenLevelPopup();
        game.Host.Click("Panel/Play");
        game.Host.WaitUntil(() => game.Host.World.Scenes.Find(TutorialOverlay.Name) is not null, 30);
        game.Host.Wait(1);
        var wand = UiSpace.OnStage((RectTransform)game.Host.Find("Tray/Wand").Transform).Center;
        // The two clicks together must do no more than end the tutorial. Once another half second
        // has passed, the same spot opens a popup, so the button works again.
        for (int click = 0; click < 2; click++)
        {
            game.Host.Click(wand);
            game.Host.Wait(0.5);
        }
        Assert.False(Flow.instance!.IsBusy || game.Host.Find<GameBoardTutorialController>().HasLoadedTutorial);
        game.Host.Wait(0.5);
        game.Host.Click(wand);
        game.WaitForRest();
        Assert.IsAssignableFrom<InteractivePopup>(Flow.instance.CurrentAction);
    }

    [Fact]
    public void EscapeTakesBackOneThingAtATime()
    {
        OpenLevelPopup();
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        game.Host.MoveTo(UiSpace.OnStage((RectTransform)game.Host.Find("Lives").Transform).Center);
        game.Host.Wait(0.5);
        Assert.NotNull(game.Host.Find<Design.TooltipConfigurator>());
        // Each Escape takes back only the topmost thing: first the tooltip, and only the next one
        // asks whether to quit. A third closes that question.
        PressEscape(expected: null);
        PressEscape(NoticePopups.Quit);
        PressEscape(expected: null);

        // With a hand in the inventory the wand becomes the active booster; without one, the same
        // button opens a popup.
        PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.GrabberHand)!, 1);
        game.Host.PressKey(KeyCode.Return);
        EnterLevel();
        game.Click("Tray/Wand");
        game.Host.MoveTo(FindPiece());
        game.Host.Step(2);
        Assert.NotNull(InGameBoosterButton.CurrentlyActive);
        Assert.True(SeesSelection);
        PressEscape(expected: null);
        Assert.Null(InGameBoosterButton.CurrentlyActive);
        Assert.False(SeesSelection);
        game.Host.Click(FindPiece(ElementType.Ladybug));
        game.WaitForRest();
        var tips = game.Host.Find<GameTipsController>();
        Assert.Equal(GameTipsController.TipState.ElementTip, tips.State);
        PressEscape(expected: null);
        Assert.NotEqual(GameTipsController.TipState.ElementTip, tips.State);
        PressEscape(NoticePopups.LeaveLevel);

        void PressEscape(string? expected)
        {
            game.Host.PressKey(KeyCode.Escape);
            game.WaitForRest();
            // Null means that no popup is in front.
            Assert.Equal(expected, (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName);
        }
    }

    [Fact]
    public void NoKeyGetsPastTheTerms()
    {
        // Enter is sent again and again from before the first scene, when the screen's name is
        // still empty and there may be no flow. If a press got past the terms, another screen
        // would appear and fail the check inside the loop.
        while (Flow.instance?.CurrentAction is not InteractivePopup { SceneName: NoticePopups.Terms })
        {
            Assert.Contains(game.Screen, (string[])["", SceneNames.Startup, SceneNames.StartScreen]);
            game.Host.Send(InputEvent.KeyPress(KeyCode.Return, KeyModifiers.None));
        }
    }

    [Fact]
    public void AClickAndEnterInOneFrameDoOneThing()
    {
        game.WaitForRest();
        game.Host.PressOn(game.Host.Find("Settings"));
        game.Host.Release();
        game.Host.PressKey(KeyCode.Return);
        game.WaitForRest();
        // Enter alone would have led on from the start screen. The click's popup is open and the
        // screen unchanged, so only the click counted.
        Assert.Equal(SceneNames.StartScreen, game.Screen);
        Assert.IsAssignableFrom<InteractivePopup>(Flow.instance!.CurrentAction);
    }

    private void TabTo(SceneObject control)
    {
        // Twelve presses are the limit, so a control that can't be reached fails the assertion
        // below and doesn't loop for ever.
        for (int i = 0; i < 12 && EventSystem.Current!.Selected != control; i++) game.Host.PressKey(KeyCode.Tab);
        Assert.Same(control, EventSystem.Current!.Selected);
    }

    private void EnterLevel()
    {
        game.Click("Panel/Play");
        game.SkipTutorial();
    }

    private Vector2 FindPiece(ElementType type = ElementType.Pillow)
    {
        var board = game.Host.Find<GameBoardController>();
        // Cells are numbered row by row on a board of nine by nine: cell 10 is column 1, row 1.
        // First throws if no piece of the type is there.
        return board.GetScreenPoint(Enumerable.Range(0, 81).Select(cell => new Position(cell % 9, cell / 9))
            .First(cell => board.GameBoard.GetPillowAtPosition(cell)?.Type == type));
    }

    private void OpenLevelPopup()
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(17), withRocket: false);
        // Marked as done before the map opens, so that its tutorial doesn't come between the click
        // and the popup.
        Tutorials.instance!.SetDone(MapController.JourneyTutorial);
        ((IPlayerState)Player.instance!).AddGold(Purse);
        game.Click("Play");
        // Other actions may come before the level's popup; Enter is pressed until it is reached.
        while (Flow.instance!.CurrentAction is not LevelPopup)
        {
            game.Host.PressKey(KeyCode.Return);
            game.WaitForRest();
        }
    }
}
