/*
 * Keeps one running package per account and moves on to the scenario's next offer when its time is
 * over or its counter has reached zero. Report makes that change when news is due, OnPaid counts
 * purchases down, and the control call starts a chosen package at once.
 */
namespace Noxa.Server;

/// <summary>Gold products that are on offer for a while. The game shows one at a time, so they take turns.</summary>
public sealed class TimedPackages : Feature
{
    private const string Section = "packages";

    public override void Map(Routes routes) => routes.Control("package", call =>
    {
        var offers = Require<PackagePlan>(Section).Offers;
        var offer = offers.FirstOrDefault(offer => offer.Id == call.Int("id"))
            ?? throw Refusal.Unknown("The scenario has no such package.");
        foreach (var account in Realm.Addressees(call)) Begin(account, offer);
    });

    public override void OnPaid(Account account, int goldProduct)
    {
        // A negative counter means no limit and must not be counted, and zero stays zero until
        // Report replaces the package.
        if (account.Notes.Of<Package>() is { Counter: > 0 } package && package.Id == goldProduct) package.Counter--;
    }

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        var offers = Array.FindAll(
            PlanFor<PackagePlan>(call.Account, Section)?.Offers ?? [], offer => Catalogue.GoldProduct(offer.Id) is not null);
        // Also keeps the remainder below from dividing by zero.
        if (offers.Length == 0) yield break;
        var package = call.Account.Notes.Of<Package>();
        if (!IsDue(package, occasion)) yield break;
        // With offers 10, 11 and 12, package 12 has index 2, and 3 % 3 leads back to 10. An id
        // that is not among them gives -1, so the turn starts at index 0. A single offer follows
        // itself.
        if (package.Counter == 0 || Now >= package.EndsAt)
            package = Begin(call.Account, offers[(Array.FindIndex(offers, offer => offer.Id == package.Id) + 1) % offers.Length]);
        string show = Announce(call.Account, package);
        yield return new GameEvent(Events.TimedPackage,
            new { package.Id, package.Counter, show, timeleft = Realm.SecondsUntil(package.EndsAt) });
    }

    private Package Begin(Account account, Offer offer) =>
        account.Notes.Put(new Package { Id = offer.Id, Counter = offer.Counter, EndsAt = Now.AddSeconds(offer.Seconds) });

    /// <param name="Counter">How often it can be bought; negative for no limit.</param>
    private sealed record Offer(int Id, int Seconds, int Counter = -1);

    private sealed record PackagePlan(Offer[] Offers) : Plan;

    private sealed class Package : Run
    {
        public int Id { get; init; }

        public int Counter { get; set; }
    }
}
