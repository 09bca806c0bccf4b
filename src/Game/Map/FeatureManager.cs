namespace Noxa;

/// <summary>Tells which parts of the game the player has now. One whose service does not exist is nobody's.</summary>
public static class FeatureManager
{
    public static bool IsFeatureActive(Feature feature) => feature switch
    {
        Feature.None => true,
        Feature.NightmareMode => NightmareMode.instance?.IsActive() == true,
        _ => false,
    };

    public static bool IsFeatureActiveForProduct(Feature feature, SpecialBoosterType specialBoosterType) =>
        specialBoosterType == SpecialBoosterType.Unknown && IsFeatureActive(feature);
}
