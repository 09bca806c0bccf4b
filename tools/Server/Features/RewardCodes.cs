/*
 * Pays out the reward code that comes with a played level or a synchronization, and queues an
 * event with the outcome; a code that the scenario doesn't know is passed over silently.
 */
namespace Noxa.Server;

/// <summary>Codes from links and notifications. Each pays every player once.</summary>
public sealed class RewardCodes : Feature
{
    public override void OnPlayed(PlayerCall call)
    {
        if (call["reward"] is not { } code) return;
        if (Scenario.Read<Dictionary<string, Code>>("rewardCodes")?.GetValueOrDefault(code) is not { } gift) return;
        var used = call.Account.Notes.Of<UsedCodes>().Codes;
        // Use is checked before expiry, so a code redeemed earlier counts as used even after it
        // has expired.
        int outcome = used.Contains(code) ? Events.CodeUsed : gift.IsExpired ? Events.CodeExpired : Events.CodeRedeemed;
        if (outcome == Events.CodeRedeemed)
        {
            used.Add(code);
            Realm.Give(call.Account, new Item(gift.Id, gift.Amount));
        }
        call.Account.Queue(outcome, new { ids = new[] { gift.Id }, gift.Amount });
    }

    private sealed record Code(int Id, int Amount, bool IsExpired = false);

    private sealed class UsedCodes
    {
        public HashSet<string> Codes { get; init; } = [];
    }
}
