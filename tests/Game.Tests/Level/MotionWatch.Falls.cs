using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>Falls as they are drawn, gesture and edge included: only ever down, one after the other, and in from behind the edge.</summary>
internal sealed partial class MotionWatch
{
    /// <summary>In board units. Whoever lands bounces a little.</summary>
    private const float HighestHop = 0.08f, FurthestOut = 0.1f, ClosestFallers = 0.7f * BoardSpace.CellHeight;

    private readonly List<(ElementView View, Vector2 Place)> fallers = [];

    private static bool Falls(ElementView view) =>
        (view as AnimatedElementView)?.Body?.GetComponent<Animator>() is { Enabled: true, CurrentState.Name: "Falling" or "EndFall" }
        || view.Transform.Parent?.SceneObject.GetComponent<ElementView>() is { } carrier && Falls(carrier);

    /// <summary>The middle of the cell that it seems to be in.</summary>
    private Vector2 PlaceDrawn(ElementView view, float size)
    {
        if (view is not AnimatedElementView { Body: { } body }) return OnBoard(view.Transform.Position);
        var feet = new Vector2(body.Area.Center.X, body.Area.Y);
        var posed = Vector2.Transform(feet, body.FindPart("all")!.Place);
        return OnBoard(body.Transform.TransformPoint(new Vector3(posed, 0))) - feet * size;
    }

    private Vector2 OnBoard(Vector3 point) => Elements.Transform.InverseTransformPoint(point).AsVector2();

    private void WatchFall(ElementView view, Look? last, Look look)
    {
        if (!Falls(view)) return;
        if (last is { } former && look.Drawn.Y - former.Drawn.Y is > HighestHop and var rise) Tell(view, $"hops up by {rise:F2}");
        var edge = Elements.ZMask!;
        float top = edge.SceneObject.GetComponent<DepthMask>()!.Opening.Top;
        bool isCut = Elements.Transform.InverseTransformPoint(view.Transform.Position).Z > edge.LocalPosition.Z;
        if (!isCut && look.Drawn.Y + BoardSpace.CellHeight / 2 > top + FurthestOut) Tell(view, "falls over the board's edge");
        if (view.Transform.Parent == Elements.RootTransform) fallers.Add((view, look.Drawn));
    }

    private void CompareFallers()
    {
        for (int i = 0; i < fallers.Count; i++)
            for (int j = 0; j < i; j++)
            {
                var (one, other) = (fallers[i], fallers[j]);
                var way = Vector2.Abs(one.Place - other.Place);
                // Who comes round a corner may touch it.
                if (way.X < BoardSpace.CellWidth / 4 && way.Y < ClosestFallers)
                    Tell(one.View, $"falls over {other.View.GetPoolKey().Type}");
            }
        fallers.Clear();
    }
}
