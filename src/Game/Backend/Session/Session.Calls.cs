/*
 * Forwards calls to the server and hands back the id under which the answer will come. BuyItem
 * does more: it wraps the caller's callback, so that a paid package is granted and tracked before
 * the caller hears of it. DebugResetNightmare changes the local profile before it asks the server.
 * BuyItem and Poll are virtual, so that a derived session can handle them in its own way.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Calls that go straight to the server, wherever the game is kept.</summary>
public abstract partial class Session
{
    public bool IsLoggedIn => Api.IsLoggedIn;

    public virtual long BuyItem(
        GoldProductId itemId, string price, string currency, string? code, BuyItemResponseDelegate? responseDelegate)
    {
        // This happens before the request goes out, so the offer is gone even when the purchase
        // fails.
        if (!Services.Player.IsPaying) Services.Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        return Api.BuyItem(itemId, price, currency, code, (id, result, requestHash, error) =>
        {
            // Add returns false for a code that was credited before, so a repeated answer grants
            // nothing twice. It stands last in the test, so that a failed try does not use up the
            // code.
            if (result == Result.Finished && error is null && creditedPayments.Add(code))
            {
                // A package that is unknown or has no items yields an empty list, and nothing is
                // granted.
                foreach (var item in Services.GoldProducts.Get(itemId)?.Items?.SelectMany(row => row) ?? [])
                {
                    // Only what Grant accepts is tracked, so that the reports match what the
                    // player got.
                    if (Grant(item.Id, item.Amount, 1, ProductSource.GoldProductPurchase))
                        Services.RewardTracker.TrackProduct(item.Id, item.Amount, RewardSource.GOLD_PACKAGE_PURCHASE);
                }
            }
            // Runs after failures and repeated answers too, since the caller waits for an answer
            // either way.
            if (responseDelegate.CanBeCalled()) responseDelegate!(id, result, requestHash, error);
        });
    }

    public long AppUpdate(AppUpdateResponseDelegate? responseDelegate) => Api.AppUpdate(responseDelegate);

    public void GameErrorLog(string errorLog) => Api.GameErrorLog(errorLog);

    public long InitialData(ResponseDelegate? responseDelegate) => Api.InitialData(responseDelegate);

    public virtual long Poll(ResponseDelegate? responseDelegate) => Api.Poll(responseDelegate);

    public long Request(PlayerId senderId, IEnumerable<FacebookId> targetFbIds, ResponseDelegate? responseDelegate) =>
        Api.Request(senderId, targetFbIds, responseDelegate);

    public long InviteRequest(PlayerId inviterId, PlayerId invitedId, ResponseDelegate? responseDelegate) =>
        Api.InviteRequest(inviterId, invitedId, responseDelegate);

    public long Toplist(Level level, ResponseDelegate? responseDelegate) => Api.Toplist(level, responseDelegate);

    public long DebugResetGold(ResponseDelegate? responseDelegate) => Api.DebugResetGold(responseDelegate);

    public long DebugResetProgress(Level level, ResponseDelegate? responseDelegate, bool withRocket) =>
        Api.DebugResetProgress(level, responseDelegate, withRocket);

    public long DebugResetNightmare(int hatCount, Level minLevel, ResponseDelegate? responseDelegate)
    {
        var (id, profiles) = (Services.Player.Id, Services.Profiles);
        // The profile gets its own values back, so that only the hat count is new. A count of -2
        // is stored as 0 here.
        profiles.MergeProfile(
            id, profiles.GetFacebookIdForId(id), profiles.GetNameForId(id), profiles.GetFirstNameForId(id), profiles.GetAvatarUrl(id),
            Math.Max(0, hatCount), [profiles.GetProgressForId(id)], profiles.GetExtraForId(id), saveImmediately: true);
        return Api.DebugResetNightmare(hatCount, minLevel, responseDelegate);
    }

    public long DebugRemoveDevice(ResponseDelegate? responseDelegate) => Api.DebugRemoveDevice(responseDelegate);

    public long DebugResetTutorials(ResponseDelegate? responseDelegate) => Api.DebugResetTutorials(responseDelegate);

    public long DebugResetInvites(ResponseDelegate? responseDelegate) => Api.DebugResetInvites(responseDelegate);

    public long DebugResetProfile(ResponseDelegate? responseDelegate) => Api.DebugResetProfile(responseDelegate);

    public long DebugResetApple(ResponseDelegate? responseDelegate) => Api.DebugResetApple(responseDelegate);
}
