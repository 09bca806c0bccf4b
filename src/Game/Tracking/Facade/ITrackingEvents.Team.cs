namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>Team news arrived from friends.</summary>
    void OrvioTeamFriendNewsGot(int newsCount, OrvioTeamNewsType newsType, OrvioTeamPlacement placement) { }

    /// <summary>The team button on the map was pressed.</summary>
    void OrvioTeamMapButtonClicked() { }

    /// <summary>The team popup was shown.</summary>
    void OrvioTeamPopupShown(OrvioTeamPlacement placement) { }

    /// <summary>The player asked the team for an item.</summary>
    void OrvioTeamAsksItem(ProductId id) { }

    /// <summary>The player sent an item to a team member.</summary>
    void OrvioTeamHelpsSent(ProductId id) { }

    /// <summary>The player received an item from the team.</summary>
    void OrvioTeamItemGot(ProductId id, int amount) { }

    void OrvioTeamFriendsFacebookExternal(int count) { }

    /// <summary>New item requests arrived from team members.</summary>
    void OrvioTeamRequestGot(ProductId product, int count, bool multi) { }

    /// <summary>The item requests from team members now open.</summary>
    void OrvioTeamRequestsHave(ProductId product, int count) { }

    /// <summary>A step of the forced profile screen.</summary>
    void MyProfileForced(MyProfileForcedStatus status, Level currentLevel) { }

    /// <summary>How the player is identified in the team.</summary>
    void OrvioTeamIdentityType(OTIdentityType type, Level currentLevel) { }

    /// <summary>A multiple item request arrived from the team.</summary>
    void OrvioTeamRequestMultiGot(ProductId product, int count) { }
}
