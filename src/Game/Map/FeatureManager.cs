/*
 * Answers feature checks from the current state of each manager, on every call; a feature whose
 * manager doesn't exist yet counts as inactive.
 */
namespace Noxa;

/// <summary>Tells which parts of the game the player has now.</summary>
public static class FeatureManager
{
    public static bool IsFeatureActive(Feature feature) => feature switch
    {
        Feature.None => true,
        Feature.Coins => Coins.instance?.IsEnabled == true,
        Feature.SpecialItems => SpecialItems.instance?.IsEnabled == true,
        Feature.SpecialBoosters => SpecialBoosters.instance?.IsEnabled == true,
        Feature.OrvioTeam => OrvioTeamManager.instance?.IsUnlocked() == true,
        Feature.NightmareMode => NightmareMode.instance?.IsActive() == true,
        _ => false,
    };

    /// <summary>
    /// Unknown asks only about the feature. A specific booster type can match only under
    /// SpecialBoosters, so Coins with such a type is false.
    /// </summary>
    public static bool IsFeatureActiveForProduct(Feature feature, SpecialBoosterType specialBoosterType) =>
        IsFeatureActive(feature) && (specialBoosterType == SpecialBoosterType.Unknown
            || feature == Feature.SpecialBoosters && SpecialBoosters.instance!.UnlockedBoosters.Any(it => it.Type == specialBoosterType));
}
