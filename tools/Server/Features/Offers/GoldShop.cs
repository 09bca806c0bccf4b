namespace Noxa.Server;

/// <summary>What gold buys.</summary>
public sealed class GoldShop : Feature
{
    private const int MostPieces = 10_000;

    public override void Map(Routes routes)
    {
        routes.Api("api/buy", Buy);
        routes.Api("tools/resetGold", call =>
        {
            (call.Account.Gold, call.Account.KnowsGold) = (0, true);
            foreach (var (name, value) in call.DescribeUser()) call.Answer[name] = value;
        });
    }

    private void Buy(PlayerCall call)
    {
        var (account, product) = (call.Account, Catalogue.Product(call.Int("itemId")));
        int amount = call.Int("amount", 1, MostPieces);
        int price = product.Price * amount;

        // A device tells what it has bought before it tells the wins that paid for it.
        int credit = account.IsInBrowser ? 0 : Realm.Feature<Progress>().GoldAhead(account);

        // While its gold is unknown here the device sells by itself, and the gold that it brings later is what is left.
        bool isSold = account.KnowsGold && price <= account.Gold + credit;
        if (isSold)
        {
            account.Gold -= price;
            foreach (var feature in Realm.Features) feature.OnBought(account, new Item(product.Id, amount));
        }
        call.Answer["status"] = isSold;
        call.AddUser();
    }
}
