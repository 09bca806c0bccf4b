namespace Noxa.Switcher;

/// <summary>Plain blockers of several cells.</summary>
internal static class BigBlockerKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
