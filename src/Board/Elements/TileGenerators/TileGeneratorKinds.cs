namespace Noxa.Switcher;

/// <summary>Generators of floor tiles.</summary>
internal static class TileGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
