using Noxa.Backend;

namespace Noxa;

/// <summary>Nobody is logged in anywhere.</summary>
internal sealed class NoSocialNetwork : IFacebook
{
    public event FinishedCallback? OnLoggedIn
    {
        add { }
        remove { }
    }

    public event FinishedCallback? OnLoggedOut
    {
        add { }
        remove { }
    }

    public bool IsLoggedIn => false;

    public FacebookLoginData GetLoginData() => default;

    public IEnumerable<EventId> GetRelatedEvents() => [];

    public bool IsEventRelated(EventId id) => false;

    public void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds)
    {
    }
}
