using System.Text.Json;
using System.Text.Json.Serialization;

namespace Noxa.Server;

/// <summary>
/// An event in which levels hold something to collect. Each player has a round of their own with a reward for every threshold, and after a
/// pause the next one.
/// </summary>
/// <param name="name">Of the scenario's section, of the amount in forms and answers, and of the control call that begins a round.</param>
public abstract class Rounds<TRound>(string name, (int Run, int End, int Reward) ids) : Feature, IRounds
    where TRound : Round, new()
{
    public override void Map(Routes routes) => routes.Control(name, call =>
    {
        int seconds = call["seconds"] is null ? Require<RoundPlan>(name).Seconds : call.Int("seconds");
        foreach (var account in Realm.Addressees(call)) Begin(account, seconds);
    });

    public bool IsRunning(Account account) => account.Notes.Of<TRound>().IsOpen;

    public override Turn TurnOf(Account account) =>
        PlanFor<RoundPlan>(account, name) is { } plan && account.Notes.Of<TRound>() is { IsOpen: true } round
        && (Now >= round.EndsAt || FindUnpaid(plan, round).Any()) ? Turn.Earned : Turn.Opening;

    /// <summary>What was found before the player heard of the end still counts.</summary>
    public override void OnPlayed(PlayerCall call)
    {
        int found = call.Int(name);
        if (call.Account.Notes.Of<TRound>() is { IsOpen: true } round) round.Amount = int.CreateSaturating((long)round.Amount + found);
    }

    public override void Describe(PlayerCall call, Dictionary<string, object?> user) => user[name] = call.Account.Notes.Of<TRound>().Amount;

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (PlanFor<RoundPlan>(call.Account, name) is not { } plan) yield break;
        var round = call.Account.Notes.Of<TRound>();
        if (Now >= round.EndsAt.AddSeconds(plan.PauseSeconds)
            && !Realm.Features.OfType<IRounds>().Any(other => other.IsRunning(call.Account)))
            round = Begin(call.Account, plan.Seconds);
        if (!round.IsOpen) yield break;

        var passed = FindUnpaid(plan, round).ToArray();
        Item[] rewards = [.. passed.Select(tier => tier.Rewards[plan.ShowRewards ? 0 : System.Random.Shared.Next(tier.Rewards.Length)])];
        round.RewardsCount += passed.Length;
        Realm.Give(call.Account, rewards);

        // The rewards' popup shows the round as well, and so does that of its end.
        round.IsOpen = Now < round.EndsAt;
        if (!round.IsOpen) TakeTurn(call.Account);
        round.IsAnnounced |= passed.Length > 0;
        if (round.IsOpen && (IsDue(round, occasion) || passed.Length > 0))
            yield return News(ids.Run, Announce(call.Account, round), plan.Tiers, []);
        if (passed.Length > 0) yield return News(ids.Reward, "all", passed, rewards);
        if (!round.IsOpen) yield return News(ids.End, "all", plan.Tiers, []);

        GameEvent News(int id, string show, Tier[] choices, Item[] earned)
        {
            var data = new Dictionary<string, object>(plan.Looks.Select(look => KeyValuePair.Create(look.Key, (object)look.Value)))
            {
                ["show"] = show,
                ["timeleft"] = Realm.SecondsUntil(round.EndsAt),
                [name] = round.Amount,
                ["rewardsCount"] = round.RewardsCount,
                [ThresholdsKey] = plan.Tiers.Select(tier => tier.Needs),
                ["possibleRewards"] = choices.Select(DescribeChoices),
                ["rewards"] = earned,
                ["showRewards"] = plan.ShowRewards,
            };
            return new GameEvent(id, data);
        }
    }

    protected abstract string ThresholdsKey { get; }

    protected abstract object DescribeChoices(Tier tier);

    private static IEnumerable<Tier> FindUnpaid(RoundPlan plan, Round round) =>
        plan.Tiers.Where(tier => round.Amount >= tier.Needs).Skip(round.RewardsCount);

    private TRound Begin(Account account, int seconds) => account.Notes.Put(new TRound { IsOpen = true, EndsAt = Now.AddSeconds(seconds) });

    /// <param name="Rewards">The first, when the rewards are shown beforehand; else any of them.</param>
    protected sealed record Tier(int Needs, Item[] Rewards);

    private sealed record RoundPlan(int Seconds, Tier[] Tiers, int PauseSeconds = 0, bool ShowRewards = false) : Plan
    {
        /// <summary>All else in the section goes to the game as it stands.</summary>
        [JsonExtensionData]
        public Dictionary<string, JsonElement> Looks { get; set; } = [];
    }
}
