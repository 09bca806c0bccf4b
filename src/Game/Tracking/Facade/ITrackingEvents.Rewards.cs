/*
 * Reports what the player gains, holds and uses up. The bodies are empty defaults, so a provider
 * that leaves a report out ignores it, and a report added here with such a body does not break
 * existing providers.
 */
namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void GoldObtained(int amount, RewardSource source, ProductId productId) { }

    void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId) { }

    void LivesObtained(int amount, RewardSource source, ProductId productId) { }

    void AmuletObtained(int moves, RewardSource source, ProductId productId) { }

    void ExtraMovesObtained(int moves, RewardSource source, ProductId productId) { }

    void InventoryItemConsumed(ProductId id, ProductCategory category, string name) { }

    /// <summary>
    /// The booster is named by text and its size is a float, unlike the whole-number amounts of the
    /// other rewards.
    /// </summary>
    void BoostersObtained(string name, float value, RewardSource source, ProductId productId) { }

    /// <summary>The number of lives the player holds.</summary>
    void LivesHave(int lives) { }
}
