namespace Noxa.Switcher;

/// <summary>Boosters that stand on the board.</summary>
internal static class BoosterKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
