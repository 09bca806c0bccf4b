using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// How links without a view class of their own join their neighbours. Chains are drawn as a column with the head on top, trains and tracks
/// run to the right, and every curve joins right and bottom.
/// </summary>
public partial class ChainElementView
{
    private static readonly string[] Links = ["single", "head", "body", "tail", "straight", "end", "curve"];

    private (Direction Back, Direction On)? joined;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        joined = null;
    }

    protected override void LateUpdate()
    {
        // One that has left its chain keeps its look until it is gone.
        if (!SpeaksForItself || BaseElement is not ChainElement { ChainRoot: { } root } link || !root.HasChain(link)) return;
        var ways = (WayTo(Previous, root.GetPrevious(link)), WayTo(Next, root.GetNext(link)));
        if (ways == joined) return;
        joined = ways;
        Join(ways.Item1.ToWay(), ways.Item2.ToWay());
    }

    private Direction WayTo(ChainElementView? view, ChainElement? link) =>
        link is not null && view.IsAlive() && view.BaseElement == link ? (view.Transform.LocalPosition - Transform.LocalPosition).ToDirection() : Direction.None;

    /// <param name="back">Towards the head; nothing for the head itself.</param>
    /// <param name="on">Towards the tail.</param>
    private void Join(Vector2 back, Vector2 on)
    {
        bool hasBack = back != default, hasOn = on != default, isTrack = BaseElement is PathTile;
        var along = hasOn ? on : -back;
        if (BaseElement is LocomotiveChain)
        {
            if (hasBack || hasOn) Body!.Transform.LocalRotation = (hasBack ? back : -on).ToDegrees();
        }
        else if (hasBack && hasOn && back != -on) Show("curve", (back + on).ToDegrees() + 45);
        else if (!hasBack && !hasOn) Show(isTrack ? "straight" : "single", 0);
        else if (isTrack) Show(hasBack && hasOn ? "straight" : "end", (hasOn ? on : back).ToDegrees());
        else Show(!hasBack ? "head" : hasOn ? "body" : "tail", along.ToDegrees() + 90);
    }

    /// <summary>Loose things such as carrots have no links, and stay as they are drawn.</summary>
    private void Show(string link, float turn)
    {
        if (Body!.FindPart(link) is null) return;
        foreach (string part in Links)
            if (Body.FindPart(part) is { } drawn) drawn.IsVisible = part == link;
        Body.Transform.LocalRotation = MathF.Round(turn);
        // Links reach to the edges of their cells, and these are wider than high.
        var size = ElementLook.FloorScale * ElementLook.ToEdges;
        if (link != "single") Body.Transform.LocalScale = MathF.Round(turn) % 180 == 0 ? new Vector3(size, 1) : new Vector3(size.Y, size.X, 1);
        else Body.Transform.LocalScale = new Vector3(ElementLook.Scale, ElementLook.Scale, 1);
    }
}
