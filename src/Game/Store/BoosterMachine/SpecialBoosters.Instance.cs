namespace Noxa;

public sealed partial class SpecialBoosters
{
    public static ISpecialBoostersState? instance;

    /// <summary>The player can move it on the board like any other piece.</summary>
    public static bool IsBoosterSwappable(SpecialBoosterType type) =>
        type is SpecialBoosterType.MagicTornado or SpecialBoosterType.StarBall or SpecialBoosterType.Dynamite or SpecialBoosterType.Bomb;
}
