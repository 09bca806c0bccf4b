/*
 * Registers the elements without behaviour of their own. Three types share the bare Element class,
 * and the passing element adds a blocked position and a fixed colour and type of None.
 */
namespace Noxa.Switcher;

/// <summary>Plain pieces and blanks.</summary>
internal static class PieceKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Pillow, _ => new Element());
        catalog.Add(ElementType.None, _ => new Element());
        catalog.Add(ElementType.StrongStellarFieldStar, _ => new Element());
        catalog.Add(
            ElementType.PassingElement,
            _ => new PassingElement(),
            ElementTraits.BlocksPosition,
            fixedColor: ElementColor.None,
            fixedType: ElementType.None);
    }
}
