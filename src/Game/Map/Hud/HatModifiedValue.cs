namespace Noxa;

/// <summary>Levels that the player has won as nightmares. Each ten are rewarded.</summary>
public sealed class HatModifiedValue(bool showAsProgress) : ModifiedIntValue
{
    private const int HatsForReward = 10;

    public override int GetBaseValue() =>
        Player.instance is { } player && PlayerProfiles.instance?.GetHatCountForId(player.Id) is { } hats ? hats : 0;

    public override string StringFromValue(int value) =>
        showAsProgress ? $"{base.StringFromValue(value % HatsForReward)} / {HatsForReward}" : base.StringFromValue(value);
}
