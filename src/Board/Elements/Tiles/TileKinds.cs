namespace Noxa.Switcher;

/// <summary>What lies on the floor.</summary>
internal static class TileKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
