/*
 * Leads each account through the scenario's row of products, with Taken as the index of the next
 * one. Report starts a run and shows what is left of it; a claimed free entry or a payment for the
 * next gold product moves Taken on by one.
 */
namespace Noxa.Server;

/// <summary>A row of free and paid products, of which only the first open one can be taken.</summary>
public sealed class Sales : Feature
{
    private const string Section = "sale";

    public override void Map(Routes routes)
    {
        // The game adds the gold by itself: a user record would bring it a second time.
        routes.Api("api/claim_reward", call =>
        {
            var sale = call.Account.Notes.Of<Sale>();
            // NextIn gives null past the end of the row, and an entry without ProductIds has
            // nothing to claim, so both are refused like a sale that is over.
            if (Now >= sale.EndsAt || NextIn(sale)?.ProductIds is not { } items) throw Refusal.Unacceptable("Nothing is free just now.");
            sale.Taken++;
            Realm.Give(call.Account, items);
        });
        routes.Get("tools/resetSpecialSale", call =>
        {
            var plan = Require<SalePlan>(Section);
            // Counts the entries to treat as taken: 2 of 5 leaves the last three, 5 leaves none.
            int taken = call["level"] is null ? 0 : call.Int("level", 0, plan.Products.Length);
            foreach (var account in Realm.Players) Begin(account, plan).Taken = taken;
            return Response.Json(new { });
        });
    }

    public override void OnPaid(Account account, int goldProduct)
    {
        var sale = account.Notes.Of<Sale>();
        if (NextIn(sale)?.GoldProduct == goldProduct) sale.Taken++;
    }

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (PlanFor<SalePlan>(call.Account, Section) is not { } plan) yield break;
        var sale = call.Account.Notes.Of<Sale>();
        if (!IsDue(sale, occasion)) yield break;
        // A new run starts with Taken at 0. A row that is used up therefore stays silent below
        // until its time is over, and then begins again.
        if (Now >= sale.EndsAt) sale = Begin(call.Account, plan);
        if (sale.Taken >= plan.Products.Length) yield break;
        yield return new GameEvent(Events.Sale, new
        {
            show = Announce(call.Account, sale),
            timeleft = Realm.SecondsUntil(sale.EndsAt),
            products = plan.Products[sale.Taken..],
            products_count = plan.Products.Length,
            popup_theme = plan.Theme,
        });
    }

    /// <summary>
    /// Looks in the scenario as it is now, so a changed row also applies to runs that have begun.
    /// </summary>
    private Entry? NextIn(Sale sale) => Scenario.Read<SalePlan>(Section)?.Products.ElementAtOrDefault(sale.Taken);

    private Sale Begin(Account account, SalePlan plan) => account.Notes.Put(new Sale { EndsAt = Now.AddSeconds(plan.Seconds) });

    private sealed record Entry(int? GoldProduct = null, Item[]? ProductIds = null, bool Featured = false);

    private sealed record SalePlan(int Seconds, Entry[] Products, string? Theme = null) : Plan;

    private sealed class Sale : Run
    {
        public int Taken { get; set; }
    }
}
