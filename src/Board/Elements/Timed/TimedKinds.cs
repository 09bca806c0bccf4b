namespace Noxa.Switcher;

/// <summary>Elements with a countdown.</summary>
internal static class TimedKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
