namespace Noxa.Switcher;

/// <summary>Which scene explains an element.</summary>
public enum TipKind
{
    /// <summary>A match beside it acts on it.</summary>
    Wiping,

    /// <summary>Gold acts on it.</summary>
    Gold,

    /// <summary>It takes elements in.</summary>
    Collecting,

    /// <summary>It holds elements.</summary>
    Intake,

    /// <summary>It is matched with others of its colour.</summary>
    Overlay,

    /// <summary>It wants to reach the lower edge.</summary>
    Falling,

    /// <summary>It is a floor, and a match on it acts on it.</summary>
    Tile,
}

internal static class TipKinds
{
    /// <returns>Null for an element that explains itself.</returns>
    public static TipKind? Of(Element element) => element switch
    {
        { Type: ElementType.Duck } => null,
        _ when element.ActivatedByGoldTile() => TipKind.Gold,
        _ when element.ActivatedByNeighbour() => TipKind.Wiping,
        ICollector => TipKind.Collecting,
        CageElement cage when cage.GetIntakeType() is not (ElementType.None or ElementType.Pillow) => TipKind.Intake,
        IMatchable matchable when matchable.CanBeMatched() && !Element.CanSwap(element) => TipKind.Overlay,
        ICustomTipSupporter custom when custom.ShouldUseFallingTip() => TipKind.Falling,
        _ => null,
    };
}
