namespace Noxa.Switcher;

/// <summary>Generators that work along lines, around themselves or by jumping.</summary>
internal static class LineGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
    }
}
