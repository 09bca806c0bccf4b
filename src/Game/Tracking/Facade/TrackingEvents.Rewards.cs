/*
 * Passes gains and uses of gold, lives, moves and boosters on to the tracking providers by way of
 * lambdas given to Tell. It changes no balance: the caller credits the reward and reports it
 * separately. Amounts are not checked, so zero or a negative number is forwarded too.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void GoldObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.GoldObtained(amount, source, productId));

    public void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.UnlimitedLivesObtained(amount, source, productId));

    public void LivesObtained(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.LivesObtained(amount, source, productId));

    /// <summary>
    /// The quantity is counted in moves, unlike the amounts of gold and lives.
    /// </summary>
    public void AmuletObtained(int moves, RewardSource source, ProductId productId) =>
        Tell(provider => provider.AmuletObtained(moves, source, productId));

    public void ExtraMovesObtained(int moves, RewardSource source, ProductId productId) =>
        Tell(provider => provider.ExtraMovesObtained(moves, source, productId));

    public void InventoryItemConsumed(ProductId id, ProductCategory category, string name) =>
        Tell(provider => provider.InventoryItemConsumed(id, category, name));

    public void BoostersObtained(string name, float value, RewardSource source, ProductId productId) =>
        Tell(provider => provider.BoostersObtained(name, value, source, productId));

    /// <summary>
    /// A level, not a change: after going from 3 lives to 4 the caller passes 4.
    /// </summary>
    public void LivesHave(int lives) => Tell(provider => provider.LivesHave(lives));
}
