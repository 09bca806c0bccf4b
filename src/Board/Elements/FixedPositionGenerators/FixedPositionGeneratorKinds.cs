namespace Noxa.Switcher;

/// <summary>Generators that look to certain cells or lines.</summary>
internal static class FixedPositionGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
