namespace Noxa.GoldMineFeature;

/// <summary>Holds the gold mine of the run.</summary>
public sealed partial class GoldMine
{
    public static IGoldMine? instance;
}
