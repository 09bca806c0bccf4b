namespace Noxa.Switcher;

/// <summary>Chains.</summary>
internal static class ChainKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
