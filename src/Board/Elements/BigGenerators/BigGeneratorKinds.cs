namespace Noxa.Switcher;

/// <summary>Generators of several cells.</summary>
internal static class BigGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
