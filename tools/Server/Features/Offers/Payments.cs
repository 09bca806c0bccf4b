namespace Noxa.Server;

/// <summary>Credits what was paid for in the sandbox's store, which takes no money.</summary>
public sealed class Payments : Feature
{
    public const string ReceiptPrefix = "sandbox:";

    public override void Map(Routes routes) => routes.Api("api/buyItem", call =>
    {
        string receipt = call["code"] ?? call["gpsCode"] ?? call["apsCode"] ?? "";
        if (Catalogue.GoldProduct(call.Int("itemId")) is not { } product)
            call.Answer["error"] = "There is no such product.";
        else if (!receipt.StartsWith(ReceiptPrefix, StringComparison.Ordinal) || receipt == ReceiptPrefix)
            call.Answer["error"] = "This is no receipt of the development store.";
        else if (Realm.Ledger.Notes.Of<Receipts>().Taken.Add(receipt))
            Credit(call.Account, product);
        call.AddNews(Occasion.Payment);
    });

    /// <summary>The game drops the starter package before each level's end and each payment, so their answers bring it again.</summary>
    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (call.Account.IsPaying || occasion == Occasion.Other || PlanFor<StarterPlan>(call.Account, "starterPackage") is not { } plan)
            yield break;
        var places = new Dictionary<string, int>(plan.Places);
        if (Announce(call.Account, call.Account.Notes.Of<Starter>()) == "map") places.Remove("popup");
        yield return new GameEvent(Events.StarterPackage, places);
    }

    private void Credit(Account account, Catalogue.GoldProductEntry product)
    {
        account.IsPaying = true;
        if (product.Amount.Length > 0) account.Gold += product.Amount[System.Random.Shared.Next(product.Amount.Length)];
        Realm.Give(account, product.Extras);
        foreach (var feature in Realm.Features) feature.OnPaid(account, product.Id);
    }

    /// <param name="Places">The gold product that each place of the game offers.</param>
    private sealed record StarterPlan(Dictionary<string, int> Places) : Plan;

    private sealed class Starter : Run;

    private sealed class Receipts
    {
        public HashSet<string> Taken { get; init; } = [];
    }
}
