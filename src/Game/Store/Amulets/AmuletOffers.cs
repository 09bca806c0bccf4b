namespace Noxa;

/// <summary>Keeps amulets that bring nothing out of what an ad pays for.</summary>
public static class AmuletOffers
{
    /// <summary>An amulet acts in the newest level alone, and who holds as good a one gets none. Anything else is always of use.</summary>
    /// <param name="next">What the player is about to play; invalid for a nightmare.</param>
    public static bool IsOfUse(RewardItem reward, Level next) =>
        AmuletBoosterManager.Instance is not { } amulets || !amulets.IsSpecial(reward.Item)
        || amulets.IsActiveOn(next) && amulets.WillGetItem(reward.Item, reward.Amount);
}
