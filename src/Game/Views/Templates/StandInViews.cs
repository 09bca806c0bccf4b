namespace Noxa.Switcher.View;

/// <summary>Picks the view of a kind that has no class of its own by what the element can do.</summary>
internal static class StandInViews
{
    public static Type For(ElementType type) => type <= 0 ? typeof(AnimatedElementView) : Sample(type) switch
    {
        BonusElement => typeof(BonusView),
        CageElement => typeof(CageElementView),
        ChainElement => typeof(ChainElementView),
        _ => typeof(AnimatedElementView),
    };

    private static Element Sample(ElementType type) => Element.Create(type, ElementColor.Blue, 0, 0, Direction.Right, ElementType.None, ElementColor.None);
}
