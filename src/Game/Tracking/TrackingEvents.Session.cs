/*
 * Forwards tests, errors, rewards, friend counts and connection states through Tell, which gets a
 * lambda that makes the same call on a provider. Nothing is checked, changed or copied on the way,
 * so nulls and odd values are left to the providers. Arguments are passed by position, so a change
 * to a signature has to be repeated in its lambda in the same order.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void AbTestLevels60(string group) => Tell(provider => provider.AbTestLevels60(group));

    public void CoinsDuplicatedError(string reason) => Tell(provider => provider.CoinsDuplicatedError(reason));

    public void ABTestRawData(JsonNode response) => Tell(provider => provider.ABTestRawData(response));

    /// <summary>
    /// Code, link and item may be null, and reach the provider as null, not as empty text.
    /// </summary>
    public void RewardReceived(string? code, string? link, string status, string? item) =>
        Tell(provider => provider.RewardReceived(code, link, status, item));

    public void LivesObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.LivesObtained(amount, source, productId));

    public void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.UnlimitedLivesObtained(amount, source, productId));

    public void GoldObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.GoldObtained(amount, source, productId));

    public void AmuletObtained(int moves, RewardSource source, ProductId productId) =>
        Tell(provider => provider.AmuletObtained(moves, source, productId));

    public void BoostersObtained(string name, float value, RewardSource source, ProductId productId) =>
        Tell(provider => provider.BoostersObtained(name, value, source, productId));

    public void InvitationRewardRecived() => Tell(static provider => provider.InvitationRewardRecived());

    public void InventoryItemConsumed(ProductId id, ProductCategory category, string name) =>
        Tell(provider => provider.InventoryItemConsumed(id, category, name));

    public void FriendsSum(int count) => Tell(provider => provider.FriendsSum(count));

    public void FriendsFacebookReal(int count) => Tell(provider => provider.FriendsFacebookReal(count));

    public void OrvioTeamFriendsFacebookExternal(int count) => Tell(provider => provider.OrvioTeamFriendsFacebookExternal(count));

    /// <summary>
    /// The two reachabilities are both strings and the flags are all bools, so swapping two of a
    /// kind would still compile and report wrong values.
    /// </summary>
    public void FacebookConnectDetails(bool internetReachable, string measuredReachability, string deviceReachability, bool tos,
        bool google) =>
        Tell(provider => provider.FacebookConnectDetails(internetReachable, measuredReachability, deviceReachability, tos, google));

    /// <summary>
    /// The provider gets the caller's own dictionary, so one that keeps it for later would see
    /// changes made in the meantime.
    /// </summary>
    public void CallStatus(
        float timeSeconds, float sinceStartupSeconds, string type, string? hash, string status, int attemptId,
        IReadOnlyDictionary<string, string>? data, ulong callId) =>
        Tell(provider => provider.CallStatus(timeSeconds, sinceStartupSeconds, type, hash, status, attemptId, data, callId));
}
