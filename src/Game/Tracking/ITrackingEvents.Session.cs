namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void AbTestLevels60(string group);

    void CoinsDuplicatedError(string reason);

    /// <summary>The whole answer that brought tests.</summary>
    void ABTestRawData(JsonNode response);

    void RewardReceived(string? code, string? link, string status, string? item);

    void LivesObtained(int amount, RewardSource source, ProductId productId);

    void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId);

    void GoldObtained(int amount, RewardSource source, ProductId productId);

    void AmuletObtained(int moves, RewardSource source, ProductId productId);

    void BoostersObtained(string name, float value, RewardSource source, ProductId productId);

    void InvitationRewardRecived();

    void InventoryItemConsumed(ProductId id, ProductCategory category, string name);

    void FriendsSum(int count);

    void FriendsFacebookReal(int count);

    void OrvioTeamFriendsFacebookExternal(int count);

    /// <summary>Why a login at a social network may have failed.</summary>
    void FacebookConnectDetails(bool internetReachable, string measuredReachability, string deviceReachability, bool tos, bool google);

    /// <param name="timeSeconds">How long the try took.</param>
    /// <param name="sinceStartupSeconds">Real time since the program started, or −1 when it is of no interest.</param>
    /// <param name="type">The last part of the call's path.</param>
    /// <param name="hash">Names the call.</param>
    /// <param name="status">How it went, in a word.</param>
    /// <param name="attemptId">Which try of the call it was.</param>
    /// <param name="data">What else there is to say.</param>
    /// <param name="callId">Names the try.</param>
    void CallStatus(
        float timeSeconds, float sinceStartupSeconds, string type, string? hash, string status, int attemptId,
        IReadOnlyDictionary<string, string>? data, ulong callId);
}
