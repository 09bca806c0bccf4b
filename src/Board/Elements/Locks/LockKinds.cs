namespace Noxa.Switcher;

/// <summary>Keys and locks.</summary>
internal static class LockKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
