namespace Noxa.Switcher;

/// <summary>Blockers and collectibles of one cell.</summary>
internal static class BlockerKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
