namespace Noxa.Switcher;

/// <summary>Elements that move by themselves.</summary>
internal static class MoverKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
