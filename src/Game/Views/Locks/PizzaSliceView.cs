using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A pizza on its plate, or one slice of it on its way to the monster.</summary>
[ViewOf(ElementType.PizzaSlice, ElementType.PlateOnly)]
public sealed class PizzaSliceView : AnimatedElementView, IKeyView
{
    private const int Slices = 4;
    private const float OffCentre = 0.13f;

    public bool IsNotified { get; set; }

    /// <summary>Slices go against the clock from the upper left one; counted down from 4.</summary>
    private int Slice => Slices + 1 - ((BaseElement as PizzaSlice)?.NextSlice ?? Slices + 1);

    public bool IsUnlocked() => Slice == 0;

    /// <summary>It is drawn where it lay on the plate, and lands with its own middle in the mouth.</summary>
    public override Vector3 GetCollectorGatherEndOffset() => new Vector3(Slice > 2 ? 1 : -1, Slice is 2 or 3 ? 1 : -1, 0) * OffCentre;

    protected override bool IsElementReadyToRemove() => !IsBeingShaken;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        ShowSlices();
    }

    protected override void OnCloned(ElementView clone)
    {
        ShowSlices();
        ShakeOnce();
        (clone as PizzaSliceView)?.ShowSlices();
        clone.MadeVisible();
    }

    private void ShowSlices()
    {
        if (BaseElement is PizzaSlice { IsOnPlate: false }) Parts.ShowPortion(Slice);
        else Parts.ShowThings(Slice);
    }
}
