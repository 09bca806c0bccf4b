namespace Noxa;

/// <summary>Coins on the way to the event's next reward. Who has all rewards sees the last step, full.</summary>
public sealed class CoinModifiedValue(bool showAsProgress) : ModifiedIntValue
{
    public override int GetBaseValue() =>
        Coins.instance is { } coins ? coins.RelativeAmount(coins.TotalAmount, coins.NextRequirement()) : 0;

    public override string StringFromValue(int value)
    {
        if (!showAsProgress || Coins.instance is not { } coins) return base.StringFromValue(value);
        // Coins whose gift is still to be handed out belong to its step.
        int step = coins.PendingRewards.Any() ? coins.CurrentEventRequirementRelative : coins.RelativeRequirement();
        return $"{base.StringFromValue(Math.Min(value, step))} / {step}";
    }
}
