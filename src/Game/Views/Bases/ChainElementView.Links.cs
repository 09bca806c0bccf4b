using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// How links join their neighbours. Chains are drawn as a column with the head on top, tracks run to the right, and every curve joins
/// right and bottom.
/// </summary>
public partial class ChainElementView
{
    private static readonly string[] Links = ["single", "head", "body", "tail", "straight", "end", "curve"];

    private bool isLookDue, isAlone;

    /// <summary>It takes the look of the place that it now has in its chain, once the views of this frame stand in their cells.</summary>
    protected void RenewLook() => isLookDue = !isAlone;

    /// <summary>Takes the look of a layout without any neighbours, for a picture of it.</summary>
    public void ShowAlone(ChainElement.ChainLayout layout, ChainElement.ChainType part)
    {
        Vector2 up = Vector2.UnitY, right = Vector2.UnitX;
        var (faces, back, on) = layout switch
        {
            ChainElement.ChainLayout.Down => (-up, up, right),
            ChainElement.ChainLayout.Left => (-right, -up, right),
            ChainElement.ChainLayout.Up => (up, -up, -right),
            ChainElement.ChainLayout.Right => (right, up, -right),
            ChainElement.ChainLayout.UpDown => (up, up, -up),
            ChainElement.ChainLayout.DownUp => (-up, -up, up),
            ChainElement.ChainLayout.RightLeft => (right, right, -right),
            _ => (-right, -right, right),
        };
        (isLookDue, isAlone) = (false, true);
        if (part == ChainElement.ChainType.Body) Join(back, on);
        else if (part == ChainElement.ChainType.Head) Join(default, -faces);
        else Join(-faces, default);
    }

    protected override void LateUpdate()
    {
        Grow();
        if (!isLookDue || IsAboutToGo(Previous) || IsAboutToGo(Next)) return;
        // One that has left its chain keeps its look until it is gone.
        if (BaseElement is not ChainElement { ChainRoot: { } root } link || !root.HasChain(link)) return;
        isLookDue = false;
        Join(WayTo(Previous, root.GetPrevious(link)).ToWay(), WayTo(Next, root.GetNext(link)).ToWay());
    }

    /// <summary>Until it bursts it is seen to belong to the chain.</summary>
    protected static bool IsAboutToGo(ChainElementView? neighbour) =>
        neighbour.IsAlive() && neighbour is { HasSetOff: false, SceneObject.ActiveInHierarchy: true }
        && (neighbour.IsLeaving || neighbour.IsDropped);

    private Direction WayTo(ChainElementView? view, ChainElement? link) =>
        link is not null && view.IsAlive() && view.BaseElement == link
            ? (view.Transform.LocalPosition - Transform.LocalPosition).ToDirection()
            : Direction.None;

    /// <param name="back">Towards the head; nothing for the head itself.</param>
    /// <param name="on">Towards the tail.</param>
    protected virtual void Join(Vector2 back, Vector2 on)
    {
        bool hasBack = back != default, hasOn = on != default, isTrack = BaseElement is PathTile;
        var along = hasOn ? on : -back;
        if (hasBack && hasOn && back != -on) ShowLink("curve", (back + on).ToDegrees() + 45);
        else if (!hasBack && !hasOn) ShowLink(isTrack ? "straight" : "single", 0);
        else if (isTrack) ShowLink(hasBack && hasOn ? "straight" : "end", (hasOn ? on : back).ToDegrees());
        else ShowLink(!hasBack ? "head" : hasOn ? "body" : "tail", along.ToDegrees() + 90);
    }

    /// <summary>Loose things such as carrots have no links, and stay as they are drawn.</summary>
    protected void ShowLink(string link, float turn)
    {
        if (Body!.FindPart(link) is null) return;
        foreach (string part in Links)
            if (Body.FindPart(part) is { } drawn) drawn.IsVisible = part == link;
        Body.Transform.LocalRotation = MathF.Round(turn);
        // Links reach to the edges of their cells, and these are wider than high.
        var size = ElementLook.FloorScale * ElementLook.ToEdges;
        if (MathF.Round(turn) % 180 != 0) size = new Vector2(size.Y, size.X);
        Body.Transform.LocalScale = new Vector3(link == "single" ? new Vector2(ElementLook.Scale) : size, 1);
        BeginToGrow(link);
    }
}
