/*
 * Sets up coins as a kind of Rounds, which runs the round and its rewards, and adds a bonus time
 * kept as a Run inside the round.
 */
namespace Noxa.Server;

public sealed class CoinRounds() : Rounds<CoinRounds.CoinRound>("coins", (Events.CoinsRun, Events.CoinsEnd, Events.CoinsReward))
{
    protected override string ThresholdsKey => "requiredCoins";

    /// <summary>Each round opens with a while in which levels bring more coins.</summary>
    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        foreach (var news in base.Report(call, occasion)) yield return news;
        // Read only after the base has reported, since that may have put a new round in the notes
        // or closed this one.
        var round = call.Account.Notes.Of<CoinRound>();
        if (!round.IsOpen || PlanFor<BonusPlan>(call.Account, "extraCoins") is not { } plan) yield break;
        // Made once for each round; its time counts from this report, not from the round's start.
        var bonus = round.Bonus ??= new Run { EndsAt = Now.AddSeconds(plan.Seconds) };
        if (Now >= bonus.EndsAt || !IsDue(bonus, occasion)) yield break;
        string show = Announce(call.Account, bonus);
        yield return new(Events.ExtraCoins, new { show, timeleft = Realm.SecondsUntil(bonus.EndsAt), plan.Modifier });
    }

    protected override object DescribeChoices(Tier tier) => tier.Rewards;

    public sealed class CoinRound : Round
    {
        public Run? Bonus { get; set; }
    }

    private sealed record BonusPlan(int Seconds, int Modifier) : Plan;
}
