/*
 * Checks that a web session takes gold, lives, inventory and boosters from the server's answers
 * and leaves nothing waiting on the device. Each test sets Server.Answer, calls the session
 * through Ask or Play and compares the state afterwards. No test sets IsOnline, so it stays false
 * and the calls go out all the same.
 */
using Noxa.Backend;

namespace Noxa.Tests.Backend;

/// <summary>In a browser the server decides everything.</summary>
public class WebSessionTests : SessionRun
{
    private static readonly ProductId Booster = new(1);

    protected override ApiSession.ApiVariant Variant => ApiSession.ApiVariant.Web;

    [Fact]
    public void TheServerBringsTextsLivesAndInventoryAndNoRefusalLogsOut()
    {
        // The server's inventory replaces this 7 by 2 and isn't added to it.
        Inventory.SetItemAmount(Booster, 7);
        Server.Answer = call => call.Path != "api/initialData" ? new Reply("", 403) : new Reply("""
            {"texts":{"hello":"Hi"},"universe":[[[{"scores":[1]},{"scores":[2]}]]],"inventory":[{"id":1,"amount":2}],
             "user":{"id":5,"gold":40,"lives":2,"maxLives":8,"nextRegeneration":90,"immortality":30}}
            """);
        Assert.Equal(Result.Finished, Ask(Session.InitialData));
        // The universe in the answer holds two levels, which makes the remote limit 2.
        Assert.Equal(("Hi", 2, 2), (ServerTexts["hello"], Inventory.GetItemAmount(Booster), Progress.RemoteLevelLimitUncapped.ToInt()));
        Assert.Equal((40, 2, 8, 90L, 30L),
            (Player.Gold, Player.Lives, Player.MaxLives, Player.NextLifeRegenerationInSeconds, Player.ImmortalityTimeLeftInSeconds));
        // Init is refused with 403 and fails, yet the session stays logged in. The mobile variant
        // in WireTests loses its login over a repeated 403.
        Assert.Equal((Result.Failed, true), (Ask(Session.Init), Session.IsLoggedIn));
    }

    [Theory]
    [InlineData(1, """{"status":true,"inventory":[{"id":1,"amount":1}]}""", Result.Finished, 1, 0)]
    [InlineData(1, """{"status":false}""", Result.Failed, 0, 0)]
    [InlineData(350, """{"status":true}""", Result.Finished, 0, 1200)]
    [InlineData(350, """{"status":false}""", Result.Failed, 0, 0)]
    public void OnlyTheServerSells(int product, string answer, Result expected, int boosters, int machineSeconds)
    {
        Player.AddGold(100);
        Products.Set(Booster, ProductCategory.GameBooster, "magicWand", 10, 1, Level.Invalid, false);
        // The 20 given here shows up as 1200 seconds of running time after a successful purchase.
        Products.Set(ProductId.TimeSpecialBoostersMachine, ProductCategory.OneTimeGameItem, "machine", 10, 20, Level.Invalid, false);
        Server.Answer = _ => new Reply(answer);
        Assert.Equal(expected, Ask(reply => Session.Buy(new ProductId(product), 1, reply)));
        // Gold stays at 100 even after a sale, because these answers name no new amount and the
        // client subtracts nothing itself. Math.Max turns a remaining time below zero into 0.
        Assert.Equal((100, boosters, machineSeconds, false), (
            Player.Gold, Inventory.GetItemAmount(Booster), Math.Max(0, Services.SpecialBoosters.SecondsToEndOfBM),
            OfflineStore.HasPendingBuyForGold()));
    }

    [Fact]
    public void ANightmareBringsOneHatAndOnlyWhenTheServerHasHeardOfIt()
    {
        FillUniverse(40);
        Profiles.CreatePlayerProfile(Player.Id, 0);
        // A 404 brings no hat, the first 200 brings one, and the second 200 for the same level
        // leaves it at one. Even the 404 leaves no pending win, and Play never says that only the
        // device knows.
        foreach (var (code, hats) in new[] { (404, 0), (200, 1), (200, 1) })
        {
            Server.Answer = call => call.Path == "api/startGame" ? new Reply("""{"moves":9,"data":"board"}""")
                : new Reply("""{"win":true,"level":{"levelId":1,"episodeId":1,"score":300,"stars":3,"nightmare":true}}""", code);
            Assert.False(Play(1, nightmare: true));
            Assert.Equal((hats, false), (Profiles.GetHatCountForId(Player.Id), Progress.HasPendingWins()));
        }
    }

    [Fact]
    public void TheServerRunsTheBoosterMachineAndStopsItBySayingNothing()
    {
        Server.Answer = _ => new Reply("""
            {"diamonds":{"collected":9,"target":5,"toCollect":4},"rechargeTime":100,"secondsToRecharge":50,"unlocked":2,
             "drawnBoosters":[{"id":301,"amount":1},{"id":302,"amount":2},{"id":9999,"amount":1}]}
            """);
        Ask(reply => Session.SpecialBoosters(3, true, reply));
        var machine = Services.SpecialBoosters;
        // The answer reports 9 collected against a target of 5, and the machine shows 5.
        Assert.Equal((true, 5, 2, true),
            (machine.IsEnabled, machine.CollectedAmount, machine.AvailableToCollectAmount, machine.CanDrawBoosters()));
        // The id 9999 is left out without spoiling the two boosters before it.
        Assert.Equal([(301, 1), (302, 2)], machine.UnlockedBoosters.Select(b => (SpecialBoostersMap.GetIdFromType(b.Type).Id, b.Amount)));

        // This answer has no diamonds in it. That switches the machine off but leaves the
        // collected amount at 5.
        Server.Answer = _ => new Reply("""{"rechargeTime":100}""");
        Ask(reply => Session.SpecialBoosters(0, false, reply));
        Assert.Equal((false, 5), (machine.IsEnabled, machine.CollectedAmount));
    }
}
