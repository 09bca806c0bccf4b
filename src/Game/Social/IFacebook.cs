using Noxa.Backend;

namespace Noxa;

public delegate void FinishedCallback();

/// <summary>The player's login at a social network.</summary>
public partial interface IFacebook
{
    event FinishedCallback? OnLoggedIn;

    event FinishedCallback? OnLoggedOut;

    bool IsLoggedIn { get; }

    FacebookLoginData GetLoginData();

    /// <summary>Events that make sense only for those who are logged in there.</summary>
    IEnumerable<EventId> GetRelatedEvents();

    bool IsEventRelated(EventId id);

    /// <summary>Finds out which friends can be reached.</summary>
    void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds);
}
