namespace Noxa.Switcher;

/// <summary>Collectors and eaters.</summary>
internal static class CollectorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
