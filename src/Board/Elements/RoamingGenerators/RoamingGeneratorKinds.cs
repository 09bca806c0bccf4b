namespace Noxa.Switcher;

/// <summary>Generators that move, sit in cages or feed the refill.</summary>
internal static class RoamingGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
