namespace Noxa.Switcher;

/// <summary>Gold tiles and what lays them.</summary>
internal static class GoldTileKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
