namespace Noxa.Switcher;

/// <summary>Cages and those who jump between them.</summary>
internal static class CageKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.GrainTile, _ => new GrainTile());
    }
}
