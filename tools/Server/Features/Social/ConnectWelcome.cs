namespace Noxa.Server;

/// <summary>A player who connects for the first time gets a gift, and the offer to greet their friends with a life.</summary>
public sealed class ConnectWelcome : Feature
{
    public override Turn TurnOf(Account account) => account.Notes.Of<Welcome>().IsGiven ? Turn.Company : Turn.Earned;

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (!call.Session.IsConnected || call.Account.SocialId is null
            || PlanFor<WelcomePlan>(call.Account, "connectWelcome") is not { } plan)
            yield break;
        var welcome = call.Account.Notes.Of<Welcome>();
        if (!welcome.IsGiven)
        {
            welcome.IsGiven = true;
            Realm.Give(call.Account, plan.Reward);
            yield return new GameEvent(Events.CodeRedeemed, new { ids = new[] { plan.Reward.Id }, plan.Reward.Amount });
        }
        if (welcome.HasGreeted || !TakeTurn(call.Account)) yield break;
        welcome.HasGreeted = true;
        var friends = Realm.Feature<Profiles>().FriendsOf(call.Account).Select(friend => friend.Id);
        yield return new GameEvent(Events.SendLives, new { ids = friends.ToArray() });
    }

    public sealed class Welcome
    {
        public bool IsGiven { get; set; }

        /// <summary>The offer has been made. It is news, and waits for its turn.</summary>
        public bool HasGreeted { get; set; }
    }

    private sealed record WelcomePlan(Item Reward) : Plan;
}
