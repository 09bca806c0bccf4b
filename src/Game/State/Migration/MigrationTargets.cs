using Noxa.Backend;

namespace Noxa;

/// <summary>Where the earlier edition's data goes.</summary>
/// <param name="ShippedLimit">The last level that this edition has a file for.</param>
public sealed record MigrationTargets(
    SystemFingerprint Fingerprint, IApiSession Backend, Player Player, IPlayerProgressState Progress, IPlayerProfilesState Profiles,
    IPlayerInventoryState Inventory, ITutorialsState Tutorials, ICoinsState Coins, Level ShippedLimit);
