using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Holds on to a string whose other end stays where it is on the board, so the string gets shorter as it moves along.</summary>
public abstract class TetheredView : AnimatedElementView
{
    private Vector3 end;

    protected StretchedLine Line { get; private set; } = null!;

    /// <summary>From where it begins to the other end; asked once the board has laid its string.</summary>
    protected abstract Vector2 Reach { get; }

    protected virtual Color Yarn => Color.Parse("#FFE2AE");

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Line = StretchedLine.AddTo(this, 0.11f);
        // Under the knots in its cells, and under whatever crosses it.
        (Line.Color, Line.Layer, Line.FromPart) = (Yarn, Layers.GameGUI, Body!.FindPart("string"));
    }

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override bool IsShrinkingAllowed() => false;

    protected override void Start()
    {
        // A picture of it hangs on nothing.
        if (BaseElement is null || Reach == default) return;
        end = Transform.LocalPosition + new Vector3(Reach, 0);
        Line.Share = 1;
        Update();
    }

    protected override void Update()
    {
        if (Line.Share > 0 && Transform.Parent is { } board) Line.To = board.TransformPoint(end);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        Line.Share = 0;
        base.OnWillBeRemoved(removalType);
    }
}
