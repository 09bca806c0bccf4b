/*
 * Checks what becomes of the player's gold when extra moves are bought from the out-of-moves
 * popup: the server refuses, the price changes around the click, or the game closes while the
 * request is unanswered. The tests start with RunOutOfMovesWith, which sets the account's gold,
 * enters the map and loses a level, so that the popup is open. From there they compare Gold, the
 * running game's amount, with ServerGold, the account's.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;
using Noxa.Ui;

namespace Noxa.Tests.Shopping;

/// <summary>Extra moves for gold, which save a level.</summary>
public sealed class MovesForGoldTests : ShopGame
{
    private const int Purse = 30;

    private static readonly ProductId Moves = ProductId.EndSwipePackageExtra;

    /// <summary>
    /// Looked up anew at each use, so it follows Reprice. A test that needs the earlier price has
    /// to copy it first.
    /// </summary>
    private static int Price => Products.instance!.Get(Moves)!.Price;

    /// <summary>What the offer's button says.</summary>
    private string Asked => Host.Find("Buy").GetComponent<BuyProductButton>()!.Price!.Value;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MovesThatAreRefusedLeadBackToTheirOfferAndNotToTheLevelsEnd(bool isNightmare)
    {
        RunOutOfMovesWith(Purse, isNightmare);
        // Another device has spent it.
        Sandbox.Account(account => account.Gold = 0);
        // The game still counts 30 gold while the account has 0, so the refusal has to come from
        // the server. Afterwards the game shows 0 as well.
        Click("Buy");
        Assert.Equal((NoticePopups.Error, 0), (Open, Gold));
        Click("OK");
        // Active and queued actions are counted together, so a level's end waiting behind the
        // offer would fail here too.
        Assert.IsType<LevelOutOfMoves>(Assert.Single(Flow.instance!.ActiveActions.Concat(Flow.instance.QueuedActions)));

        Sandbox.Account(account => account.Gold = Purse);
        Sandbox.Synchronize(allEvents: false);
        Click("Buy");
        Assert.Equal((null, GameBoardController.EndSwipeExtraMoves), (Open, GameBoardController.GameState!.Moves));
        Assert.Equal((Purse - Price, Purse - Price), (Gold, ServerGold));

        Host.Wait(3);
        Lose();
        Sandbox.Account(account => account.Gold = 0);
        Click("Buy", "OK");
        Host.Click("GiveUp");
        Host.WaitUntil(() => Open == LevelResultPopups.Failed, 30);
        AssertNoErrors("Purchase request failed");
    }

    [Fact]
    public void NobodyPaysMoreThanTheButtonHasSaid()
    {
        RunOutOfMovesWith(Purse);
        int price = Price;
        Reprice(price + 1);
        Host.Step();
        Assert.Equal($"{price + 1}", Asked);

        Host.Click("Buy");
        Reprice(price + 2);
        // The price has risen between the press and this wait. The purchase must then be dropped:
        // the purse stays whole and the button names the new price.
        Sandbox.Game.WaitForRest();
        Assert.Equal((OutOfMovesPopup.Name, Purse, $"{price + 2}"), (Open, Gold, Asked));

        // The gold is missing now, and the price rises in the shop.
        Reprice(Purse + 1);
        Host.Step();
        Click("Buy");
        Assert.Equal(GoldShopPopups.Shop, Open);
        Reprice(Purse + 2);
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[0].BuyButton!.SceneObject);
        Answer(null, "Pay");
        Click("OK");
        // The shop adds 10, and 40 gold would cover the new price of 32. Nothing is deducted,
        // because the player had pressed at 31.
        Assert.Equal((OutOfMovesPopup.Name, Purse + 10, $"{Purse + 2}"), (Open, Gold, Asked));
        AssertNoErrors();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MovesThatTheClosingGameStillWaitsForArePaidForOnceAndCome(bool arrives)
    {
        // Holds back the reply to the purchase for good. With arrives the sandbox's server has
        // already booked it, otherwise it never hears of it. The game can't tell the two apart.
        using var wire = new TestServer
        {
            Answer = call => call.Path != "api/buy" ? Sandbox.Server.Answer(call)
                : (arrives ? Sandbox.Server.Answer(call) : new Reply("")) with { After = new TaskCompletionSource().Task },
        };
        RunOutOfMovesWith(Purse, server: wire.Url);
        Host.WebPatience = TimeSpan.Zero;
        Host.Click("Buy");
        Host.WaitUntil(() => wire.Calls.Any(call => call.Path == "api/buy"), 4);
        Assert.Equal(Purse, Gold);
        Sandbox.Open();
        EnterMap();
        int left = arrives ? Purse - Price : Purse;
        Assert.Equal((left, left), (Gold, ServerGold));

        RunOutOfMoves(isNightmare: false);
        Click("Buy");
        Assert.Equal((null, GameBoardController.EndSwipeExtraMoves), (Open, GameBoardController.GameState!.Moves));
        // Both cases end alike. A booked purchase has left its moves with the player, who now uses
        // them without paying; otherwise this click pays. Owned must be 0, or moves would be left
        // over.
        Assert.Equal((Purse - Price, Purse - Price, 0), (Gold, ServerGold, Owned(Moves)));
        AssertNoErrors();
    }

    private static void Reprice(int price)
    {
        var product = Products.instance!.Get(Moves)!;
        ((IProductsState)Products.instance).Set(
            Moves, product.Category, product.Name, price, product.Amount, product.Level, saveImmediately: false);
    }

    private void RunOutOfMovesWith(int gold, bool isNightmare = false, string? server = null)
    {
        Begin(Scenario.Quiet, level: 61);
        // Has to precede EnterMap, whose synchronization brings the amount into the game.
        Sandbox.Account(account => account.Gold = gold);
        if (server is not null) Sandbox.Open(server: server);
        EnterMap();
        RunOutOfMoves(isNightmare);
        Assert.Equal(gold, Gold);
    }

    private void RunOutOfMoves(bool isNightmare)
    {
        Sandbox.Enter(new Level(5), isNightmare);
        Host.Wait(4);
        if (Host.Find<GameBoardTutorialController>().HasLoadedTutorial) Sandbox.Game.SkipTutorial();
        Lose();
    }
}
