using Noxa.Backend;

namespace Noxa;

/// <summary>What an event of collecting reads and writes.</summary>
public sealed record CollectingServices(
    IConfig Config, IStatePersistence Persistence, IPlayerProgressState Progress, ITime Time, IReachability Reachability,
    IAmuletBoosterManager Amulets, ITrackingEvents Tracking, IPlayerInventoryState Inventory, IProducts Products);
