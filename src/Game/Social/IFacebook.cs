using System.Collections;
using Noxa.Backend;

namespace Noxa;

public delegate void FinishedCallback();

/// <summary>The player's login at a social network.</summary>
public partial interface IFacebook
{
    event FinishedCallback? OnLoggedIn;

    event FinishedCallback? OnLoggedOut;

    /// <summary>The network can be used.</summary>
    event FinishedCallback? OnFBInitialized;

    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>The player's id there; empty for none.</summary>
    string Id { get; }

    /// <summary>Gold for logging in.</summary>
    int BenefitsReward { get; }

    /// <summary>Friends have sent or asked for something.</summary>
    bool HasAppRequests { get; }

    /// <summary>A player who has reached this level may be told what logging in brings.</summary>
    bool CanShowBenefits(Level level);

    /// <summary>A stepped routine that ends when the network is ready, or will not be.</summary>
    IEnumerator Init();

    /// <summary>Called every frame.</summary>
    void Update();

    /// <summary>Raises <see cref="OnLoggedOut"/> when it is done.</summary>
    void Logout();

    /// <summary>Goes on as if the network had reported that it is ready.</summary>
    void ForceInitFinish();

    /// <summary>Seconds that are left for the network to get ready.</summary>
    float GetInitTime();

    FacebookLoginData GetLoginData();

    /// <summary>Events that make sense only for those who are logged in there.</summary>
    IEnumerable<EventId> GetRelatedEvents();

    bool IsEventRelated(EventId id);

    /// <summary>The game may point to its page for fans here.</summary>
    bool DoSuggestFanpage(Level currentLevel, string place);

    /// <summary>Finds out which friends can be reached.</summary>
    void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds);
}

/// <summary>Holds the login of the run.</summary>
public sealed partial class Facebook
{
    public static IFacebook? instance;
}
