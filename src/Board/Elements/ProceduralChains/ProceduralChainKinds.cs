namespace Noxa.Switcher;

/// <summary>Yoyos, lasers and the strings and beams they lay.</summary>
internal static class ProceduralChainKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
