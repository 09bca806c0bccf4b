using System.Numerics;

namespace Noxa.Engine;

/// <summary>Finds what the pointer meets, from the last drawn canvas down.</summary>
internal static class CanvasHits
{
    public static Component? Find(Vector2 stagePoint)
    {
        Component? found = null;
        (float, int, int, float) highest = default;
        foreach (var canvas in World.Current.Track<Canvas>())
        {
            if (!canvas.IsSeparate || !Listens(canvas)) continue;
            var rank = (
                canvas.WorldCamera?.Depth ?? 0, SortingLayers.IndexOf(canvas.SortingLayer), canvas.SortingOrder,
                -canvas.Transform.Position.Z);
            // Equal canvases are drawn in the order of the list, so the later one lies on top.
            if (found is not null && rank.CompareTo(highest) < 0) continue;
            if (canvas.Content.Hit(stagePoint) is { } hit) (found, highest) = (hit, rank);
        }
        return found;
    }

    private static bool Listens(Canvas canvas) => canvas.GetComponentInParent<PointerReceiver>() is not { Enabled: false };
}
