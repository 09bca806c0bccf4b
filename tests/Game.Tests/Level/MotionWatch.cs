using System.Numerics;
using System.Text.RegularExpressions;
using Noxa.Engine;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>Looks at every view in every frame, as a player would, and names what leaps, snaps round or stops in mid-air.</summary>
internal sealed partial class MotionWatch
{
    private const float UsualFrame = 1 / 60f;

    /// <summary>From one such frame to the next, in times of its full size, in degrees and in board units.</summary>
    private const float LargestGrowth = 0.25f, LargestTurn = 20, LongestStep = 0.55f;

    /// <summary>Whoever acts is never hurried more.</summary>
    private const float Hurry = 3;

    private const float AtHome = 0.1f, AtPlace = 0.15f;
    private const int FramesToHang = 8;

    private readonly LevelStage stage;

    /// <summary>Who has set off towards a partner, and in which frame.</summary>
    private readonly Dictionary<SceneObject, int> swapped = [];

    private Dictionary<ElementView, Look> former = [];
    private Dictionary<ElementView, Look> present = [];
    private int frame;

    public MotionWatch(LevelStage stage)
    {
        this.stage = stage;
        stage.Host.World.OnPhase(FramePhase.Render, Watch);
        Elements.OnMovementStarted += WatchSwap;
        Elements.OnDelivered += WatchDelivery;
    }

    public List<string> Found { get; } = [];

    private GameBoardElements Elements => stage.Controller.Elements;

    [GeneratedRegex(@"(?<!stage)-\d+$")]
    private static partial Regex ThingToCount { get; }

    private void Watch()
    {
        frame++;
        (former, present) = (present, former);
        present.Clear();
        foreach (var view in Elements.GetElementViews().Values)
        {
            if (!view.SceneObject.ActiveInHierarchy || view.BaseElement is null) continue;
            if (view.GetComponentsInChildren<TextRenderer>(false).Any(text => text.Text == "0")) Tell(view, "shows 0");
            var body = (view as AnimatedElementView)?.Body;
            var look = new Look(
                view.BaseElement,
                Elements.Transform.InverseTransformPoint(view.Transform.Position) with { Z = 0 },
                (body?.Transform ?? view.Transform).WorldScale.X / Elements.Transform.WorldScale.X,
                body?.Transform.LocalRotation ?? 0);
            look = look with { Drawn = PlaceDrawn(view, look.Size) };
            bool isKnown = former.TryGetValue(view, out var last) && last.Element == look.Element;
            if (isKnown) look = Compare(view, last, look);
            look = WatchEdge(view, look);
            WatchFall(view, isKnown ? last : null, look);
            present[view] = look;
        }
        CompareFallers();
    }

    /// <summary>Only who has yet to come in may be hidden behind the board's edge; nobody flies or eats there.</summary>
    private Look WatchEdge(ElementView view, Look look)
    {
        var edge = Elements.ZMask!;
        var opening = edge.SceneObject.GetComponent<DepthMask>()!.Opening;
        var place = Elements.Transform.InverseTransformPoint(view.Transform.Position);
        var mouth = place + ((view as AnimatedElementView)?.Inlet ?? default);
        bool isSeen = place.Z < edge.LocalPosition.Z || opening.Contains(place.AsVector2()) && opening.Contains(mouth.AsVector2());
        if (look is { HasComeIn: true, IsSeen: true } && !isSeen) Tell(view, "vanishes behind the board's edge");
        return look with { HasComeIn = look.HasComeIn || isSeen, IsSeen = isSeen };
    }

    /// <summary>Two that trade places set off together, or one would slide under the other.</summary>
    private void WatchSwap(MoveData move)
    {
        if (move.DestinationObject is not { } partner) return;
        if (!swapped.Remove(partner, out int began)) swapped[move.MovingObject!] = frame;
        else if (began != frame) Tell(move.ElementView!, $"sets off {frame - began} frames after who comes the other way");
    }

    /// <summary>What hangs on a branch hangs where it has flown to.</summary>
    private void WatchDelivery(MoveData flight)
    {
        if (flight.DestinationObject?.GetComponent<ElementView>() is not (AnimatedElementView { Body: { } body } taker and ICollectingView))
            return;
        var things = body.Data!.Drawing.Data.Parts.Where(part => part.Hidden && ThingToCount.IsMatch(part.Id))
            .Select(part => body.FindPart(part.Id)!).ToList();
        if (taker.Inlet != default || things.Count == 0) return;
        var place = flight.To.AsVector2();
        if (!things.Exists(thing => thing.IsVisible == true && Vector2.Distance(thing.Middle.AsVector2(), place) < AtPlace))
            Tell(flight.ElementView!, $"lands where nothing appears on {taker.Name}");
    }

    private Look Compare(ElementView view, Look last, Look look)
    {
        float frames = (float)stage.Host.FrameTime / UsualFrame, pace = frames * Math.Clamp(Time.Pace, 1, Hurry);
        // What goes may go in haste.
        float growth = frames * Math.Max(1, Time.Pace) * LargestGrowth;
        if (Math.Abs(look.Size - last.Size) > growth) Tell(view, $"size {last.Size:F2} to {look.Size:F2}");
        float turn = Math.Abs(MathF.IEEERemainder(look.Turn - last.Turn, 360));
        // A link that becomes the end of its chain is drawn anew.
        if (turn > LargestTurn * pace && view is not ChainElementView) Tell(view, $"turn {last.Turn:F0} to {look.Turn:F0}");
        float way = Vector3.Distance(look.Place, last.Place);
        if (way > LongestStep * pace && view is not PillowView) Tell(view, $"way {way:F2}");
        var cell = Elements.BoardCoordinateTo3DPosition(Elements.Board3DPositionToCoordinate(look.Place.AsVector2())) with { Z = 0 };
        // Who fetches something hovers over it, and coins line up before they fly.
        bool mayHang = view.BaseElement is BigElement || view is ITwoStepMovement or ISpecialItem;
        bool hangs = way < 0.001f && !mayHang && Vector3.Distance(look.Place, cell) > AtHome;
        look = look with { Hangs = hangs ? last.Hangs + 1 : 0, HasComeIn = last.HasComeIn, IsSeen = last.IsSeen };
        if (look.Hangs == FramesToHang && !RestsOnSomebody(view)) Tell(view, $"hangs while {stage.Controller.DescribeWhatHoldsTheBoard()}");
        return look;
    }

    /// <summary>On the nose of who throws it, or over the glass that it is poured into.</summary>
    private bool RestsOnSomebody(ElementView view) => Elements.GetElementViews().Values.Any(other =>
        other != view && other is AnimatedElementView { Body: { } body } and not PillowView
        && body.Bounds.Grow(BoardSpace.CellHeight / 2).Contains(view.Transform.Position.AsVector2()));

    private void Tell(ElementView view, string what) => Found.Add($"{frame} {view.GetPoolKey().Type} {what}");

    private readonly record struct Look(Element Element, Vector3 Place, float Size, float Turn)
    {
        public Vector2 Drawn { get; init; }

        public int Hangs { get; init; }

        public bool HasComeIn { get; init; }

        public bool IsSeen { get; init; }
    }
}
