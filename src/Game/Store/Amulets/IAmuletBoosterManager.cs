namespace Noxa;

/// <summary>Amulets are at stake in the player's newest level: a won level gives them back, a lost one keeps them.</summary>
public interface IAmuletBoosterManager
{
    event Action? OnLevelEnd;

    IAmuletBooster? GetBestByType(AmuletBoosterManager.AmuletBoosterType type);

    bool HasAnyAmuletBooster();

    void LevelEnd(LevelEndReason reason);

    void LevelStart();

    int GetAmount(ProductId productId);

    /// <summary>What a loss takes now.</summary>
    IAmuletBooster? GetLostItem();

    bool IsSpecial(ProductId productId);

    /// <summary>Amulets do not add up: the larger amount holds. False when the player has as much already.</summary>
    bool AddItem(ProductId productId, int amount);

    bool WillGetItem(ProductId productId, int amount);

    string GetName(ProductId productId, int amount);

    string GetName(IAmuletBooster amulet);

    bool IsActiveOn(Level level);
}
