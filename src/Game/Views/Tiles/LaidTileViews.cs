using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A floor that is seen coming into being when a generator lays it.</summary>
public abstract class LaidTileView : AnimatedElementView
{
    /// <summary>It begins with nothing to be seen.</summary>
    protected abstract string Appearing { get; }

    /// <summary>Whoever lays it is still in the way for so long.</summary>
    protected virtual float Delay => 0;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        if (element.WasCreatedFromGenerator) PlayAnimation(Body!, Appearing, 1).Stop();
    }

    /// <summary>It is hidden until its generator is ready, and a hidden object runs no routine.</summary>
    protected override void Start()
    {
        if (BaseElement is { WasCreatedFromGenerator: true }) StartRoutine(Appear());
    }

    private IEnumerator Appear()
    {
        yield return ScaledWaitForSeconds(Delay);
        if (Body!.LastState.Name == Appearing) Body.LastState.Play();
    }
}

[ViewOf(ElementType.GlitterTile)]
public sealed class GlitterTileView : LaidTileView
{
    protected override string Appearing => "active";
}

/// <summary>Brushed on in the direction that the paint has run.</summary>
[ViewOf(ElementType.PaintTile)]
public sealed class PaintTileView : LaidTileView
{
    protected override Flights Flights => new() { Gather = Curve.HighArc, GatherScale = 0.3f, ScalesLate = true, LeavesAtOnce = true };

    protected override string Appearing => "temp";

    protected override float Delay => 0.6666f;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Body!.FindPart("centre")!.Turn = ((PaintTile)element).Direction.ToWay().ToDegrees();
    }
}
