/*
 * Answers as a network that is neither initialized nor logged in, before and after Init alike. Its
 * events keep no handlers and are never raised, so nothing may wait for one of them to go on.
 * Logout, Update and the queue of friends do nothing.
 */
using System.Collections;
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

    public event FinishedCallback? OnFBInitialized
    {
        add { }
        remove { }
    }

    public bool IsInitialized => false;

    public bool IsLoggedIn => false;

    public string Id => "";

    public int BenefitsReward => 0;

    public bool HasAppRequests => false;

    public bool CanShowBenefits(Level level) => false;

    /// <summary>
    /// An iterator that ends at its first step: a routine that waits for it goes on, but
    /// IsInitialized is still false then.
    /// </summary>
    public IEnumerator Init()
    {
        yield break;
    }

    public void Update()
    {
    }

    public void Logout()
    {
    }

    public void ForceInitFinish()
    {
    }

    public float GetInitTime() => 0;

    public FacebookLoginData GetLoginData() => default;

    public IEnumerable<EventId> GetRelatedEvents() => [];

    public bool IsEventRelated(EventId id) => false;

    public bool DoSuggestFanpage(Level currentLevel, string place) => false;

    public void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds)
    {
    }
}
