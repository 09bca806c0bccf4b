/*
 * Records in each account's notes whom it has asked to play and who won it, and rewards the
 * inviter. Requests passes sent invitations to NoteSent and accepted ones to Accept, while Report
 * tells the player which rewards the plan offers.
 */
namespace Noxa.Server;

/// <summary>Who has asked whom to play, and what that brings.</summary>
public sealed class Invitations : Feature
{
    private const string Section = "invitation";

    public override void Map(Routes routes) => routes.Api("tools/resetInvites", call =>
    {
        // The player's own record starts anew, and all guests won by this player are released, so
        // that they can be accepted once more.
        call.Account.Notes.Put(new Invites());
        foreach (var guest in Realm.Accounts.Where(other => other.Notes.Of<Invites>().InvitedBy == call.Account.Id))
            guest.Notes.Of<Invites>().InvitedBy = null;
    });

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion) =>
        occasion == Occasion.Everything && PlanFor<InvitationPlan>(call.Account, Section) is { } plan
            ? [new GameEvent(Events.Invitation, new { plan.Rewards })]
            : [];

    internal static void NoteSent(PlayerCall call)
    {
        call.RequireOwnId(call.Long("sender_id"));
        call.Account.Notes.Of<Invites>().Asked.UnionWith(call.Json<string[]>("fbIds"));
    }

    /// <summary>A player can be won only once.</summary>
    internal void Accept(PlayerCall call)
    {
        call.RequireOwnId(call.Long("invitedUser"));
        var (inviter, invites) = (Realm.Account(call.Long("sender_id")), call.Account.Notes.Of<Invites>());
        if (inviter == call.Account) throw Refusal.Unacceptable("Nobody invites themselves.");
        // A repeated acceptance ends quietly: the first inviter stays, and nothing is paid twice.
        if (invites.InvitedBy is not null) return;
        invites.InvitedBy = inviter.Id;
        // Without a plan the guest still counts as won, but nobody is rewarded.
        if (Scenario.Read<InvitationPlan>(Section) is not { } plan) return;
        Realm.Give(inviter, plan.Rewards);
        // The call belongs to the guest, so the news for the inviter is queued on the inviter's
        // account.
        inviter.Queue(Events.InvitationReward, new { plan.Rewards });
    }

    public sealed class Invites
    {
        /// <summary>Friends on the social network to whom the player has sent a request.</summary>
        public HashSet<string> Asked { get; init; } = [];

        public long? InvitedBy { get; set; }
    }

    private sealed record InvitationPlan(Item[] Rewards) : Plan;
}
