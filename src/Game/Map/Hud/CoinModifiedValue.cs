namespace Noxa;

/// <summary>Coins on the way to the event's next reward. Who has all rewards sees the last step, full.</summary>
public sealed class CoinModifiedValue(bool showAsProgress) : ModifiedIntValue
{
    public override int GetBaseValue() =>
        Coins.instance is { } coins ? coins.RelativeAmount(coins.TotalAmount, coins.NextRequirement()) : 0;

    public override string StringFromValue(int value) =>
        showAsProgress ? $"{base.StringFromValue(value)} / {Coins.instance?.RelativeRequirement() ?? 0}" : base.StringFromValue(value);
}
