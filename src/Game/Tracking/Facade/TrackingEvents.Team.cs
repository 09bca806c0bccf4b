/*
 * Passes reports about the team features and the player's profile on to the registered providers.
 * Each method wraps the matching call in a lambda and gives it to Tell, which runs it for every
 * entry of Providers in the order of registration. Nothing is stored or checked on the way: with
 * no provider a report simply vanishes, and an exception from one provider keeps the report from
 * those after it.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void OrvioTeamFriendNewsGot(int newsCount, OrvioTeamNewsType newsType, OrvioTeamPlacement placement) =>
        Tell(provider => provider.OrvioTeamFriendNewsGot(newsCount, newsType, placement));

    /// <summary>
    /// The lambda captures nothing, so it can be static and one delegate serves all calls; those
    /// with arguments need a new closure per call.
    /// </summary>
    public void OrvioTeamMapButtonClicked() => Tell(static provider => provider.OrvioTeamMapButtonClicked());

    public void OrvioTeamPopupShown(OrvioTeamPlacement placement) => Tell(provider => provider.OrvioTeamPopupShown(placement));

    public void OrvioTeamAsksItem(ProductId id) => Tell(provider => provider.OrvioTeamAsksItem(id));

    public void OrvioTeamHelpsSent(ProductId id) => Tell(provider => provider.OrvioTeamHelpsSent(id));

    public void OrvioTeamItemGot(ProductId id, int amount) => Tell(provider => provider.OrvioTeamItemGot(id, amount));

    public void OrvioTeamFriendsFacebookExternal(int count) => Tell(provider => provider.OrvioTeamFriendsFacebookExternal(count));

    public void OrvioTeamRequestGot(ProductId product, int count, bool multi) =>
        Tell(provider => provider.OrvioTeamRequestGot(product, count, multi));

    public void OrvioTeamRequestsHave(ProductId product, int count) => Tell(provider => provider.OrvioTeamRequestsHave(product, count));

    public void MyProfileForced(MyProfileForcedStatus status, Level currentLevel) =>
        Tell(provider => provider.MyProfileForced(status, currentLevel));

    public void OrvioTeamIdentityType(OTIdentityType type, Level currentLevel) =>
        Tell(provider => provider.OrvioTeamIdentityType(type, currentLevel));

    public void OrvioTeamRequestMultiGot(ProductId product, int count) =>
        Tell(provider => provider.OrvioTeamRequestMultiGot(product, count));
}
