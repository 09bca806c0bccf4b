/*
 * Plays one session from login through a payment, a lost board with a video and a purchase for
 * gold, then reads the records that arrived at the sandbox. They are grouped by service and event,
 * so one deed of the player is checked apart for each service it should reach, and a report sent
 * twice fails like one not sent.
 */
using Noxa.Gallery;
using Noxa.Server;
using Noxa.Tests.Shopping;

namespace Noxa.Tests.Online;

/// <summary>What the server's reports say of a player who logs in, pays, spends and watches.</summary>
public sealed class SpendingReportTests : ShopGame
{
    [Fact]
    public void ALoginAPaymentAPurchaseAndAnAdReachEachServiceOnce()
    {
        Begin(Scenario.Shipped.Only("starterPackage").With("""{"adPlaces":[{"name":"endSwipe1"}]}"""));
        Host.Click("Network/Connect");
        Company.AnswerSheet(Sandbox.Game, account: "Anna Reed");
        Click("OK");
        EnterMap();
        Click(nameof(EventId.StarterPackage));
        Answer("Panel/Buy", "Pay");
        Click("OK");
        RunOutOfMoves();
        Answer("Video", "Finish");
        // Bought through the store itself; the callback passes its result to the wait, so the
        // spending is settled before the records are read.
        Sandbox.Await<Store.BuyResult>(done =>
            Store.instance!.BuyForGold(ProductId.GrabberHand, 1, "test", new Level(12), false, (result, _) => done(result)));

        // A firebase record with call "event" and name "ad_seen" is filed under "firebase
        // ad_seen"; with another call, that call takes the name's place. A kind that never came
        // gives an empty group, which Assert.Single refuses.
        var records = ReportTests.Arrived(Sandbox)
            .ToLookup(record => $"{record["service"].AsText} {record[record["call"].AsText == "event" ? "name" : "call"].AsText}");
        Assert.All((string[])
        [
            "devtodev socialNetworkConnect", "devtodev payment_initiated_noxa", "devtodev realCurrencyPayment",
            "devtodev payment_success_noxa", "facebook fb_mobile_initiated_checkout", "facebook first_time_purchase",
            "facebook fb_mobile_purchase", "facebook purchase_noxa", "facebook starter_package_bought", "singular inAppPurchase",
            "devtodev gold_spent_noxa", "devtodev virtualCurrencyPayment", "facebook fb_mobile_spent_credits",
            "firebase spend_virtual_currency", "devtodev ad_open", "devtodev ad_seen", "facebook ad_seen", "firebase ad_seen",
            "devtodev extra_moves_obtained", "devtodev ad_revenue", "devtodev adImpression", "singular adRevenue",
        ], name => Assert.Single(records[name]));
        Assert.Equal(["attempt", "done"], Values("facebook facebook_connect", "status"));
        Assert.Equal(["attempt", "done"], Values("firebase sign_up", "success"));
        Assert.Equal(["40"], Values("devtodev currencyAccrual", "amount"));
        // Compared with each other, so no currency is fixed here.
        Assert.Equal(Values("facebook fb_mobile_purchase", "fb_currency"), Values("singular inAppPurchase", "currency"));
        Assert.Equal(["endSwipe1"], Values("firebase ad_seen", "placement"));
        Assert.DoesNotContain(records.SelectMany(kind => kind), record => record.ToString().Contains("receipt"));
        AssertNoErrors();

        IEnumerable<string> Values(string kind, string key) => records[kind].Select(record => record["values"][key].AsText);
    }
}
