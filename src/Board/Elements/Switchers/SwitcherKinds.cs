namespace Noxa.Switcher;

/// <summary>Switchers.</summary>
internal static class SwitcherKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
