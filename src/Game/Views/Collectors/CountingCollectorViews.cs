using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.BasketballBasket)]
public sealed class BasketballBasketView : CollectorView
{
    protected override Manners Manners => new() { Taking = "gatherEnd" };
}

[ViewOf(ElementType.CanOfPaint)]
public sealed class CanOfPaintView : CollectorView
{
    protected override Manners Manners => new() { Taking = "gather" };
}

[ViewOf(ElementType.VintageVacuum)]
public sealed class VintageVacuumView : CollectorView, ICollector
{
    protected override Manners Manners => new() { Opening = "active", Taking = "gather" };

    public bool IsDoneCollecting() => Collecting.Left == 0;
}

/// <summary>The coconuts are poured out over what is in it already.</summary>
[ViewOf(ElementType.CoconutDrink)]
public sealed class CoconutDrinkView : CollectorView, ICollectorWithGatherOffset
{
    private const float FillHeight = 0.2f, AboveBrim = 0.55f;

    protected override Manners Manners => new() { Taking = "gatherComplete", Fills = true };

    public Vector3 GetCollectorGatherOffset() => new(0, AboveBrim - FillHeight * Collecting.Left / Math.Max(1, Collecting.Whole), 0);
}

/// <summary>Built up from the ground, and alive once it has its hat.</summary>
[ViewOf(ElementType.SnowMan)]
public sealed class SnowManView : CollectorView
{
    protected override Manners Manners => new() { Taking = "gather", Finale = "active2", Fills = true };
}

/// <summary>Water rises in it with each cannon ball, until it falls apart and the squid comes out.</summary>
[ViewOf(ElementType.SandCastle)]
public sealed class SandCastleView : CollectorView
{
    protected override Manners Manners => new() { Taking = "gather", Finale = "spawn", Fills = true };

    public override bool IsReadyToReplace() => Collecting.AskToLeave();

    public override bool ShouldScaleToDeathOnRemoval() => false;
}
