using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>
/// A tongue, arm, thread or beam: a picture that is stretched from a view to a point in the world and drawn in the view's layer. Its ends
/// keep their shape where the picture has borders.
/// </summary>
public sealed class StretchedLine : Component
{
    private Puppet body = null!;
    private SpriteRenderer line = null!;
    private SpriteRenderer? tip;
    private float width;

    /// <summary>Where it begins, in the view's own space.</summary>
    public Vector2 From { get; set; }

    /// <summary>A part of the view's puppet at whose joint it begins instead.</summary>
    public PuppetPart? FromPart { get; set; }

    /// <summary>What it reaches for, in the world.</summary>
    public Vector3 To { get; set; }

    /// <summary>Keeps <see cref="To"/> on something that moves, for as long as that is there.</summary>
    public Transform? Follows { get; set; }

    /// <summary>How much of the way it covers; at 0 it isn't seen.</summary>
    public float Share { get; set; }

    /// <summary>Added to the order of the view's puppet.</summary>
    public int Order { get; set; } = -1;

    /// <summary>Null for that of the view's puppet.</summary>
    public string? Layer { get; set; }

    public Color Color
    {
        get => line.Color;
        set => line.Color = value;
    }

    /// <summary>Where it ends now, in the world.</summary>
    public Vector3 End => Vector3.Lerp(Beginning, To, Share);

    private Vector3 Beginning => FromPart?.Position ?? Transform.TransformPoint(new Vector3(From, 0));

    /// <param name="width">In board units.</param>
    /// <param name="picture">Runs to the right; the plain one is white and takes any colour.</param>
    public static StretchedLine AddTo(AnimatedElementView view, float width, string picture = Pictures.Board.Cord)
    {
        var holder = new SceneObject("Line");
        var made = holder.Add<StretchedLine>(it => (it.body, it.width) = (view.Body!, width));
        made.line = made.AddPicture(picture);
        view.SceneObject.Containing(holder);
        return made;
    }

    /// <summary>Puts a picture that faces right on its end.</summary>
    /// <param name="size">Its height in board units.</param>
    public SpriteRenderer AddTip(string picture, float size)
    {
        tip = AddPicture(picture);
        float scale = size / tip.Sprite!.Size.Y;
        tip.Transform.LocalScale = new Vector3(scale, scale, 1);
        return tip;
    }

    /// <summary>Shoots out or draws back.</summary>
    /// <param name="seconds">Before the view speed.</param>
    public IEnumerator Reach(float share, float seconds)
    {
        float start = Share;
        for (float elapsed = 0; elapsed < seconds; elapsed += AnimatedElementView.ScaledDeltaTime())
        {
            Share = float.Lerp(start, share, TweenHelper.EaseOutSine(elapsed / seconds));
            yield return null;
        }
        Share = share;
    }

    protected override void LateUpdate()
    {
        line.Enabled = Share > 0;
        tip?.Enabled = Share > 0;
        if (Share <= 0) return;
        if (Follows.IsAlive() && Follows.SceneObject.Active) To = Follows.Position;
        var (from, to) = (Transform.InverseTransformPoint(Beginning) with { Z = 0 }, Transform.InverseTransformPoint(End) with { Z = 0 });
        var way = new Vector2(to.X - from.X, to.Y - from.Y);
        float height = line.Sprite!.Size.Y, scale = width / height;
        line.Size = new Vector2((way.Length() + width) / scale, height);
        line.Transform.LocalScale = new Vector3(scale, scale, 1);
        Place(line, (from + to) / 2, way, Order);
        if (tip is not null) Place(tip, to, way, Order + 1);
    }

    private void Place(SpriteRenderer picture, Vector3 at, Vector2 way, int order)
    {
        (picture.Transform.LocalPosition, picture.Transform.LocalRotation) = (at, way.ToDegrees());
        (picture.SortingLayer, picture.SortingOrder) = (Layer ?? body.SortingLayer, body.SortingOrder + order);
    }

    private SpriteRenderer AddPicture(string picture)
    {
        var made = new SceneObject(picture).Add<SpriteRenderer>(it => (it.Sprite, it.Enabled) = (Art.Find(picture), false));
        SceneObject.Containing(made.SceneObject);
        return made;
    }
}
