using System.Numerics;
using static Noxa.Switcher.ChainElement;

namespace Noxa.Switcher.View;

/// <summary>How links without a view class of their own join. Chains are drawn as a column with the head on top, trains and tracks run to the right.</summary>
public partial class ChainElementView
{
    private static readonly string[] Links = ["single", "head", "body", "tail"];
    private static readonly string[] Tracks = ["straight", "curve", "end"];

    private string shownLink = "";

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        shownLink = "";
        if (SpeaksForItself && element is PathTile tile) LayTrack(tile);
    }

    protected override void LateUpdate()
    {
        // One that has left its chain keeps its look until it is gone.
        if (SpeaksForItself && BaseElement is ChainElement { ChainRoot: { } root } link and not PathTile && root.HasChain(link)) Join(link, root);
    }

    private static bool IsShowing(ChainElementView? view, ChainElement? link) => link is not null && view.IsAlive() && view.BaseElement == link;

    private static float AngleOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));

    private void Join(ChainElement link, ChainRoot root)
    {
        var place = Transform.LocalPosition;
        bool hasPrevious = IsShowing(Previous, root.GetPrevious(link)), hasNext = IsShowing(Next, root.GetNext(link));
        Show((hasPrevious, hasNext) switch
        {
            (false, false) => "single",
            (false, true) => "head",
            (true, true) => "body",
            _ => "tail",
        });
        bool isDrawnDownwards = Body!.FindPart("head") is not null;
        if (!hasPrevious && !hasNext || !isDrawnDownwards && link is not LocomotiveChain) return;

        // At a corner it lies between both ways.
        var down = Vector3.Zero;
        if (hasNext) down += Next!.Transform.LocalPosition - place;
        if (hasPrevious) down += place - Previous!.Transform.LocalPosition;
        float turn = AngleOf(down) + (isDrawnDownwards ? 90 : 180);
        if (MathF.Abs(turn - Body.Transform.LocalRotation) > 0.1f) Body.Transform.LocalRotation = turn;
    }

    private void Show(string link)
    {
        if (shownLink == link) return;
        shownLink = link;
        if (Body!.FindPart(link) is null) return;
        foreach (string part in Links)
            if (Body.FindPart(part) is { } drawn) drawn.IsVisible = part == link;
    }

    private void LayTrack(PathTile tile)
    {
        bool isCurved = tile.Layout is not (ChainLayout.UpDown or ChainLayout.RightLeft);
        var (part, turn) = (tile.IsBody(), tile.Layout) switch
        {
            (_, ChainLayout.UpDown) => ("straight", 90),
            (true, ChainLayout.Down) => ("curve", 90),
            (true, ChainLayout.Right) => ("curve", 180),
            (true, ChainLayout.Up) => ("curve", 270),
            (false, ChainLayout.Right) => ("end", 90),
            (false, ChainLayout.Up) => ("end", 180),
            (false, ChainLayout.Left) => ("end", 270),
            _ => (!isCurved ? "straight" : tile.IsBody() ? "curve" : "end", 0),
        };
        foreach (string name in Tracks)
            if (Body!.FindPart(name) is { } drawn) drawn.IsVisible = name == part;
        var scale = Body!.Transform.LocalScale;
        // Cells are wider than high: what lies across is stretched the other way.
        if (turn % 180 != 0 && scale.X > scale.Y) Body.Transform.LocalScale = new Vector3(scale.Y, scale.X, 1);
        Body.Transform.LocalRotation = turn;
    }
}
