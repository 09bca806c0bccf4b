namespace Noxa.Switcher;

/// <summary>Elements that take new colours in play.</summary>
internal static class ColorChangerKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
