namespace Noxa;

/// <param name="isForSpending">Gold in the chest is the player's already, though the map has yet to show it.</param>
public sealed class GoldModifiedValue(bool isForSpending) : ModifiedIntValue
{
    public override int GetBaseValue() => Player.instance?.Gold ?? 0;

    public override int GetTargetValue() => isForSpending
        ? GetBaseValue() + Math.Min(0, GetModifiersValue() + (MapUiController.instance?.GoldInContainer ?? 0))
        : base.GetTargetValue();

    public override string StringFromValue(int value) => ScoreCounter.FormatScore(value);
}
