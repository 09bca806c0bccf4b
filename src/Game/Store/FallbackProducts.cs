namespace Noxa;

public static class FallbackProducts
{
    /// <summary>What the player gets in place of a reward that this version does not know.</summary>
    public static readonly RewardItem GenericReward = new(ProductId.Immortality, 10);
}
