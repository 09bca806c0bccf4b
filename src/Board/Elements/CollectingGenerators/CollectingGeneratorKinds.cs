namespace Noxa.Switcher;

/// <summary>Generators that collect first.</summary>
internal static class CollectingGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
