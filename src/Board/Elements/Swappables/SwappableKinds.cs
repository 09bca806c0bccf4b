namespace Noxa.Switcher;

/// <summary>Elements that travel by trading places.</summary>
internal static class SwappableKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
