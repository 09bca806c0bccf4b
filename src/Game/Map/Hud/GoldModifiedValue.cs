/*
 * Reads the player's gold, or 0 without a player, formatted like scores.
 */
namespace Noxa;

public sealed class GoldModifiedValue : ModifiedIntValue
{
    public override int GetBaseValue() => Player.instance?.Gold ?? 0;

    public override string StringFromValue(int value) => ScoreCounter.FormatScore(value);
}
