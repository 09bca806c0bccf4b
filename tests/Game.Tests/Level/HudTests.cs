/*
 * Runs levels and checks that what surrounds the board agrees with the game: booster buttons,
 * stars, goals, moves, collectibles and the frame around the cells. A test builds a stage, clicks
 * or plays a move, lets the host run for some frames or seconds, and then reads the components it
 * found in the scene. The expected values often come from GameBoardController.GameState, a static
 * that is read only after the stage has been built. Counters trail the state while things fly, so
 * the waits between acting and reading matter.
 */
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa.Tests;

public class HudTests
{
    [Fact]
    public void TheSignOfAnArmedBoosterGivesTheGoalsBackAfterTheStrike()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel);
        stage.Settle();
        // The sign is looked up before the click and kept, so the same object is checked when it
        // appears and when it has gone.
        var sign = stage.Host.Find<FullScreenUIBoosterAnimationController>().Animations[BoosterType.Wand].SceneObject;
        stage.Host.Click("Tray/Wand");
        Assert.True(sign.Active);
        stage.Host.Click(stage.PlaceOf(new Position(4, 4)));
        stage.Host.WaitUntil(() => !sign.Active, 2);
    }

    [Fact]
    public void ABoosterClickedInACascadeSaysNoAndWorksAsSoonAsTheBoardRests()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel);
        var wand = stage.Host.Find("Tray/Wand").GetComponent<InGameBoosterButton>()!;
        stage.PlayOn();
        // The click has to come while pieces fall, as that is the moment in which it must be
        // refused: nothing gets armed and the button plays "shake".
        stage.Host.WaitUntil(() => stage.Controller.IsFalling);
        wand.OnClick();
        Assert.Null(InGameBoosterButton.CurrentlyActive);
        Assert.Equal("shake", wand.ActiveAnimation!.Bones.LastState.Name);
        // The wait is for the whole controller to be free, not only for the fall to end. The same
        // call then arms the button.
        stage.Host.WaitUntil(() => !stage.Controller.IsBusy);
        wand.OnClick();
        Assert.Same(wand, InGameBoosterButton.CurrentlyActive);
    }

    [Fact]
    public void ABoosterThatFindsNothingToDoIsPutBack()
    {
        string meadow = string.Concat(Enumerable.Repeat("G G G G G G G G G\n", 9));
        using var stage = LevelStage.Settled(LevelStage.Drawn(meadow + "\nG = Grass", "Grass"));
        var button = stage.Host.Find("Tray/StarBall").GetComponent<InGameBoosterButton>()!;
        // The star ball's button is given another booster but keeps its own product. On a board
        // full of grass that booster finds nothing to change.
        button.Booster = new BoosterHolder { BoosterType = BoosterType.GoldMixture, Product = button.Product };
        // The wand is armed first, so the refused click must also leave no earlier choice behind:
        // no active button, no chosen booster and no lit background.
        stage.Host.Click("Tray/Wand");
        stage.Host.Wait(1);
        button.OnClick();
        var chosen = stage.Controller.BoosterUIController.CurrentActiveBooster;
        Assert.Equal((null, BoosterType.None, false), (InGameBoosterButton.CurrentlyActive, chosen, button.ActiveBackground!.Active));
    }

    [Fact]
    public void AnArmedStarBallWaitsInTheMiddleOfTheBoardAndAClickOnItSetsItOffOnce()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, number: 51);
        // The drawer waits for both.
        Products.instance = Gallery.Visitor.Catalogue();
        var config = new Config(Machine.Texts.Read(Config.ResourceName)!);
        var progress = new PlayerProgressState(new InMemoryStatePersistence(), new TimeProvider(), Universe.instance!, config, null);
        PlayerProgress.instance = new PlayerProgress(null!, progress, new LastPlayedLevel(new PlayerPrefsWrapper()), null!);
        PlayerProgress.instance.ForceCurrentLevel(new Level(51));
        stage.Settle();
        int used = 0;
        // Counting starts before the booster is armed, so an item used up by arming alone would
        // show as a second use.
        PlayerInventory.instance!.OnItemConsumed += _ => used++;
        stage.Host.Click("Tray/StarBall");
        stage.Host.Wait(0.6);
        var ball = stage.Host.Find("Confirmations/Confirm");
        // Cell (4, 4) is the middle of a nine by nine board. The button's centre may be at most
        // one unit away from it.
        Assert.InRange((UiSpace.OnStage((RectTransform)ball.Transform).Center - stage.PlaceOf(new Position(4, 4))).Length(), 0, 1);

        stage.Host.Click("Confirmations/Confirm");
        stage.Settle();
        Assert.Equal((1, false), (used, ball.Active));
        Assert.Equal("Level 51", stage.Host.Find<LevelNumber>().GetComponent<Text>()!.Value);
    }

    [Fact]
    public void OnlyTheHighestNewStarFliesAndNoneIsForgotten()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, stars: [1000, 2000, 3000]);
        var counter = stage.Host.Find<ScoreCounter>();
        var state = GameBoardController.GameState!;
        Assert.Equal("1,234,567 999", $"{ScoreCounter.FormatScore(1234567)} {ScoreCounter.FormatScore(999)}");
        Assert.Equal(0, Won());

        // With stars at 1000, 2000 and 3000, a score of 1500 passes only the first, so exactly one
        // marker may light up.
        state.DebugWinGame(1500);
        stage.Host.WaitUntil(() => Won() == 1);
        Assert.Equal("1,500", counter.Score.Value);

        // While the second star flies, the score reaches the third and stays there.
        state.DebugWinGame(2100);
        stage.Host.Wait(0.3);
        state.DebugWinGame(3100);
        stage.Host.WaitUntil(() => Won() == 3);
        // A score of 3100 lies beyond the last star, yet the bar must stop at exactly 1.
        Assert.Equal(1, counter.Progress.NormalizedValue);

        // A star counts as won once its marker shows the highlighted sprite, so one that is still
        // flying is not counted.
        int Won() => counter.StarMarkers.Count(marker => marker.GetComponentInChildren<Image>()!.Sprite == counter.HighlightedStar);
    }

    [Fact]
    public void GoalsCountDownWithEachLandingAndShowTheirPointsOnce()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel);
        stage.Settle();
        var counter = stage.Host.Find<LevelRequirementCounter>();
        int goal = int.Parse(counter.Amount.Value), pops = 0;
        bool wasShown = false;
        List<int> seen = [goal];
        var wanted = GameBoardController.GameState!.Requirements.First();
        // Moves are played until one lowers the goal in the game state. The 500 single frames
        // after each move give the counter time to catch up.
        while (wanted.Amount == goal)
        {
            stage.PlayOn();
            for (int i = 0; i < 500; i++)
            {
                stage.Host.Step();
                int shown = int.Parse(counter.Amount.Value);
                // Only changes of the text are kept, so the list shows each number the player saw,
                // in order and without repeats.
                if (shown != seen[^1]) seen.Add(shown);
                // Counts the moments at which the points turn from hidden to shown, not the frames
                // in which they are visible.
                if (counter.Score!.SceneObject.Active && !wasShown) pops++;
                wasShown = counter.Score.SceneObject.Active;
            }
        }
        Assert.Equal(wanted.Amount, seen[^1]);
        // Four numbers mean at least three landings. Fewer would prove little, and the upper limit
        // for the pops below would drop to zero.
        Assert.True(seen.Count >= 4);
        // The counter may not skip: a goal of 20 with four numbers seen must read 20, 19, 18, 17.
        Assert.Equal(Enumerable.Range(0, seen.Count).Select(i => goal - i), seen);
        // Integer division sets the limit: four or five numbers seen allow one pop, six allow two.
        // Points shown again for each landing would exceed it.
        Assert.InRange(pops, 1, seen.Count / 3);
    }

    [Fact]
    public void AnAmuletsMovesAreCountedUpAndTheLastMovesTurnGold()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, amuletMoves: 4);
        var text = stage.Host.Find("MovesPlate/Moves").GetComponent<Text>()!;
        var seen = new List<string>();
        for (int i = 0; i < 90; i++)
        {
            // The text is sampled on every frame, so the numbers in between are recorded and the
            // last step must be from 17 to 18, not a jump to the total.
            if (seen.Count == 0 || seen[^1] != text.Value) seen.Add(text.Value);
            stage.Host.Step();
        }
        Assert.Equal(["17", "18"], seen[^2..]);
        Assert.Equal(Color.White, text.Color);
        // Six and five lie on either side of the change of colour: at 6 the text is still white,
        // and one move later, at 5, it is gold.
        stage.Controller.DebugSetMovesRemaining(6);
        stage.Host.Step(2);
        Assert.Equal(("6", Color.White), (text.Value, text.Color));
        stage.PlayOn();
        stage.Settle();
        Assert.Equal(("5", Palette.Gold), (text.Value, text.Color));
    }

    [Fact]
    public void CoinsLineUpAndAreCountedWhenTheyLand()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel);
        var hud = stage.Host.Find<LevelCollectiblesConfigurator>();
        hud.Configure(hasCoins: true, hasSpecialItems: false, default);
        Assert.Equal((true, "x0"), (hud.Collectibles.CoinCounter.SceneObject.ActiveInHierarchy, hud.Collectibles.CoinCounter.Value));
        Assert.False(hud.Collectibles.SpecialItemCounter.SceneObject.ActiveInHierarchy);

        int landed = 0;
        hud.ElementIsOnHud += _ => landed++;
        var coins = new List<SceneObject>();
        for (int i = 0; i < 3; i++)
        {
            var (coin, cell) = (Element.Create(ElementType.Coin, ElementColor.None), new Position(i, 8));
            // The coin needs a view at once, because the next lines fetch it by id and hand it to
            // the HUD.
            stage.Controller.Elements.OnPillowAdded(coin, cell, spawnImmediate: true);
            coins.Add(stage.Controller.Elements.GetPillowForId(coin.Id)!);
            hud.CollectElement(new ElementData(coin, cell), coins[i], new GameBoardStepData(), 0);
        }
        stage.Host.Wait(0.62);
        // Caught before they are counted as landed, the coins must be one unit apart. Rounding the
        // distance from the first coin tolerates small deviations.
        Assert.Equal([0, 1, 2], coins.Select(coin => (int)MathF.Round(coin.Transform.Position.X - coins[0].Transform.Position.X)));
        stage.Host.WaitUntil(() => landed == 3, atMostSeconds: 2);
        Assert.Equal("x3", hud.Collectibles.CoinCounter.Value);
        // Coins on their way to the counter must not leave the controller busy once they have
        // landed.
        Assert.False(stage.Controller.IsBusy);
    }

    [Theory]
    [InlineData(Coins.CoinIcon.Coin)]
    [InlineData(Coins.CoinIcon.Clover)]
    public void WhatEventsPutOnTheBoardEndsUpInItsCounter(Coins.CoinIcon coins)
    {
        using var stage = new LevelStage(LevelStage.PlainLevel, coins: coins, items: SpecialItems.ItemIcon.BeachBall);
        var (state, counters) = (GameBoardController.GameState!, stage.Host.Find<CollectibleCounter>());
        stage.Settle();
        var item = stage.Controller.Elements.GetElementViews().Values.Single(view => view.BaseElement.Type == ElementType.SpecialItem);
        var look = item.GetComponentInChildren<Puppet>()!;
        // The puppet holds parts for several items, so the chosen one must be visible and another
        // one hidden.
        Assert.Equal((true, false), (look.FindPart("item-beach-ball")!.IsVisible, look.FindPart("item-gold-coin")!.IsVisible));

        // The level need not start with a coin on the board, so moves are played until one of the
        // configured type lies there.
        while (stage.Board.GetAllElementsOfType(Game.instance!.CoinType, true, false, false).Count == 0)
        {
            stage.PlayOn();
            stage.Settle();
        }
        stage.Fire(BoosterType.StarBall, new Position(4, 4));
        stage.Host.Wait(2);
        // How many coins are collected depends on the moves played, so any number above zero will
        // do, and the counter is compared with the state. The special item must be counted exactly
        // once.
        Assert.True(state is { Coins: > 0, SpecialItems: 1 });
        Assert.Equal(($"x{state.Coins}", "x1"), (counters.CoinCounter.Value, counters.SpecialItemCounter.Value));
        Assert.Empty(ViewAudit.Check(stage.Controller));
        Assert.Empty(stage.Errors);
    }

    /// <summary>Cells, and the frame around them, whatever the shape.</summary>
    [Fact]
    public void TheBoardsFrameFollowsItsCells()
    {
        int[] tiles = [.. Enumerable.Repeat((int)GameBoardBackgroundTiles.Tile.Blocked, 81)];
        // An index is row times nine plus column, so 30, 31 and 32 lie side by side in row 3 and
        // 40 lies under the middle one, which makes a T.
        foreach (int cell in (int[])[30, 31, 32, 40]) tiles[cell] = 0;
        using var stage = new LevelStage(LevelStage.PlainLevel);
        var cells = stage.Host.Find<GameBoardBackgroundTiles>();
        cells.Clear();
        cells.Generate(9, 9, tiles);
        Assert.Equal(4, Count("Cell"));
        // Four cells have 16 sides, and each of the three shared borders takes away two, which
        // leaves ten on the outside.
        Assert.Equal(10, Count("Frame"));
        var (measured, gap) = (cells.Rect, 0.001f);
        // The rectangle runs between the centres of the outer cells: three columns measure two
        // cell widths, and two rows measure one cell height, negative because rows go downwards.
        Assert.InRange(measured.Width, 2 * BoardSpace.CellWidth - gap, 2 * BoardSpace.CellWidth + gap);
        Assert.InRange(measured.Height, -BoardSpace.CellHeight - gap, -BoardSpace.CellHeight + gap);
        // Columns run from 0 to 8, so column 9 is outside the board and must read as blocked.
        Assert.Equal(GameBoardBackgroundTiles.Tile.Blocked, cells.GetTile(9, 0));

        // A file with too few tiles is no reason to fail.
        cells.Clear();
        // Without clearing first, the earlier cells would be counted too. Three tiles are given
        // for 81 places: each becomes a cell, also the one with value 1, and the places without a
        // tile stay empty.
        cells.Generate(9, 9, [0, 0, 1]);
        Assert.Equal(3, Count("Cell"));

        int Count(string name) => cells.Transform.Children.Count(child => child.Name == name);
    }
}
