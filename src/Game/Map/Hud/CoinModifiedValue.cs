namespace Noxa;

/// <summary>Coins on the way to the event's next reward.</summary>
public sealed class CoinModifiedValue(bool showAsProgress) : ModifiedIntValue
{
    public override int GetBaseValue() => Coins.instance is { } coins ? coins.TotalAmount - coins.PrevRequirement() : 0;

    public override string StringFromValue(int value) =>
        showAsProgress ? $"{base.StringFromValue(value)} / {Coins.instance?.RelativeRequirement() ?? 0}" : base.StringFromValue(value);
}
