using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Throws pictures to places on the board, all at once. They play "move" on their way, and go once they have landed.</summary>
public sealed class Thrower(AnimatedElementView view, string drawing)
{
    private readonly List<Vector3> targets = [];
    private readonly List<Puppet> thrown = [];

    /// <summary>Where they set off, from the view's middle.</summary>
    public Vector3 Hand { get; init; }

    /// <summary>Of the drawing, once it has landed.</summary>
    public Vector2 Size { get; init; } = new(ElementLook.Scale);

    /// <summary>The share of that size with which they set off.</summary>
    public float StartScale { get; init; } = 1;

    public float SecondsPerUnit { get; init; } = 100 * ElementView.MovementSpeed;

    /// <summary>Start, end and progress give the place.</summary>
    public required Func<Vector3, Vector3, float, Vector3> Way { get; init; }

    /// <summary>They are drawn flying to the right, and turned to where they fly.</summary>
    public bool FacesItsWay { get; init; }

    public string Landing { get; init; } = "moveEnd";

    /// <summary>What they stand for appears under them as they arrive, instead of in their place when they are gone.</summary>
    public bool Splashes { get; init; }

    /// <summary>The depth of the flight.</summary>
    public float Z { get; set; }

    public bool IsThrowing => thrown.Count > 0;

    /// <summary>Flings floor tiles on the high arc, much faster than pieces fly.</summary>
    public static Thrower OfTiles(AnimatedElementView view, ElementType tile, float height, float startScale) =>
        new(view, ElementLook.DrawingOf(new ElementKey(tile, ElementColor.None))!)
        {
            Hand = new Vector3(0, height, 0),
            Size = ElementLook.FloorScale * ElementLook.ToEdges,
            StartScale = startScale,
            SecondsPerUnit = 30 * ElementView.MovementSpeed,
            Way = (start, end, progress) => Curve.HighArc.At(start, end, progress),
        };

    /// <param name="target">In the board's own space.</param>
    public void Aim(Vector3 target) => targets.Add(target);

    /// <summary>Throws one to each place that was aimed at, and ends when all are gone.</summary>
    /// <param name="delivered">Called when what they stand for should be seen.</param>
    public IEnumerator Throw(System.Action delivered)
    {
        Vector3[] ends = [.. targets];
        targets.Clear();
        var start = view.Transform.LocalPosition + Hand;
        try
        {
            for (int i = 0; i < ends.Length; i++) thrown.Add(Make());
            for (float elapsed = 0; Fly(start, ends, elapsed); elapsed += Time.DeltaTime) yield return null;
            if (Splashes) delivered();
            float seconds = 0;
            foreach (var picture in thrown) seconds = view.PlayAnimation(Landing, animationController: picture);
            yield return Wait.Seconds(seconds);
            if (!Splashes) delivered();
            yield return null;
        }
        finally
        {
            foreach (var picture in thrown)
                if (picture.IsAlive()) picture.SceneObject.Destroy();
            thrown.Clear();
        }
    }

    private Puppet Make()
    {
        var picture = new SceneObject("Thrown").Add<Puppet>(it => (it.Drawing, it.SortingLayer) = (drawing, Layers.Collection));
        picture.Transform.SetParent(view.Transform.Parent, keepWorldPlace: false);
        AnimatedElementView.PlayAnimation(picture, "move", 0);
        return picture;
    }

    /// <returns>Whether any is still on its way.</returns>
    private bool Fly(Vector3 start, Vector3[] ends, float elapsed)
    {
        bool flies = false;
        for (int i = 0; i < ends.Length; i++)
        {
            float seconds = (ends[i] - start with { Z = ends[i].Z }).Length() * SecondsPerUnit;
            float progress = elapsed < seconds ? elapsed / seconds : 1;
            var (body, place) = (thrown[i].Transform, Way(start, ends[i], progress));
            bool isTurned = FacesItsWay && progress < 1;
            body.LocalRotation = isTurned ? TweenHelper.CalculateRotation(Way(start, ends[i], progress - 0.01f), place) : 0;
            body.LocalPosition = place with { Z = Z };
            body.LocalScale = new Vector3(Size * float.Lerp(StartScale, 1, progress), 1);
            flies |= progress < 1;
        }
        return flies;
    }
}
