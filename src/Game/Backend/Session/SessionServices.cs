/*
 * Bundles the services that a session and its synchronization work on, so that both get them
 * through one constructor argument and share the same state. Required members must be set in the
 * object initializer, or the code that builds it doesn't compile. None can be replaced later, as
 * they are init-only. Those that may be left out have a meaning when missing: Texts and Apple are
 * then null, and HasServer is true.
 */
using Noxa.Backend;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>All that a session reads and writes. A feature that the game lacks stays with a service that does nothing.</summary>
public sealed class SessionServices
{
    /// <summary>
    /// WebSession's constructor sets itself as this backend's response handler and manipulator, so
    /// answers find their way back to that session.
    /// </summary>
    public required IApiSession Backend { get; init; }

    /// <summary>False for a game that has nobody to talk to.</summary>
    public bool HasServer { get; init; } = true;

    /// <summary>
    /// Synchronization makes no call while this says that the internet is out of reach.
    /// </summary>
    public required IReachability Reachability { get; init; }

    public required IGameResources GameResources { get; init; }

    public required ITrackingEvents Tracking { get; init; }

    public required IStatePersistence StatePersistence { get; init; }

    public required IPlayerPrefs PlayerPrefs { get; init; }

    public required IPlayerState Player { get; init; }

    public required IPlayerProgressState Progress { get; init; }

    public required IPlayerInventoryState Inventory { get; init; }

    public required IPlayerProfilesState Profiles { get; init; }

    public required IUniverseState Universe { get; init; }

    public required ITutorialsState Tutorials { get; init; }

    public required INightmareMode NightmareMode { get; init; }

    public required IEventsState Events { get; init; }

    public required IABTestsState ABTests { get; init; }

    public required IProductsState Products { get; init; }

    public required IGoldProductsState GoldProducts { get; init; }

    /// <summary>
    /// Its Book keeps the reward codes that Synchronization sends, one with each call.
    /// </summary>
    public required IOfflineStore OfflineStore { get; init; }

    public required IAmuletBoosterManager Amulets { get; init; }

    public required IRewardTracker RewardTracker { get; init; }

    public required IDynamicVariableResolver DynamicVariables { get; init; }

    public required ISpeedController SpeedController { get; init; }

    /// <summary>Only the server of a browser build brings texts.</summary>
    public ITexts? Texts { get; init; }

    public required ICoinsState Coins { get; init; }

    public required ISpecialItemsState SpecialItems { get; init; }

    public required ISpecialBoostersState SpecialBoosters { get; init; }

    public required IGoldMineState GoldMine { get; init; }

    public required IToplistState Toplists { get; init; }

    public required IAds Ads { get; init; }

    public required IFacebook Facebook { get; init; }

    public required IOrvioTeamManager Team { get; init; }

    /// <summary>
    /// When null, Synchronization listens to no Apple logins and sends no Apple login data.
    /// </summary>
    public IAppleSignIn? Apple { get; init; }
}
