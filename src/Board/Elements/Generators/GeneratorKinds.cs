namespace Noxa.Switcher;

/// <summary>Generators of one cell.</summary>
internal static class GeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
