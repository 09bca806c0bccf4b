namespace Noxa.Switcher.View;

/// <summary>How much faster views play their motions than these are written.</summary>
public static class ViewAnimationScales
{
    public const float GlobalScale = 1.2f;
    public const float StellarFieldScale = 1.5f;
    public const float ColorFeathersScale = 1.5f;
    public const float StellarCircleScale = 1.5f;
    public const float MeteorCircleScale = 1.5f;
}
