using System.Globalization;
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>
/// Tells what a drawing can't and the player needs to plan: a number, and an arrow for its way. They stay upright however the drawing
/// turns, and go when their element leaves.
/// </summary>
public sealed partial class ElementBadge : Component
{
    /// <summary>In board units; smaller digits can't be read.</summary>
    private const float LeastLetters = 0.24f;

    /// <summary>Letters are a little higher than the radius of their room.</summary>
    private const float LetterHeight = 1.5f;

    private const float BadgeWidth = 0.3f, WideBadge = 1.25f, ArrowWidth = 0.24f;

    /// <summary>Above all pieces of the puppet, and under the next view.</summary>
    private const int Order = 7;

    private const float PulseSeconds = 0.3f, PulseGrowth = 0.35f;

    private AnimatedElementView view = null!;
    private PuppetPart? mark, feet;
    private float badgeWidth;
    private TextRenderer? digits;
    private SpriteRenderer? badge, arrow;
    private Vector2 way, half;
    private double pulseEnds;

    public int Number { get; private set; }

    /// <summary>A collector is told of its end while its last pieces are on their way, and counts those down first.</summary>
    private bool IsOver => view.IsLeaving && view is not IIntakeView { Intake.IsBusy: true };

    private Puppet Body => view.Body!;

    /// <summary>From the middle of the element to the corner of its cells.</summary>
    private Vector2 Half => new Vector2(BoardSpace.CellWidth, BoardSpace.CellHeight) / 2
        * ((view.BaseElement as BigElement)?.GetShape() is { } shape ? new Vector2(shape.GetLength(0), shape.GetLength(1)) : Vector2.One);

    internal static ElementBadge PinOn(AnimatedElementView view)
    {
        var badge = view.SceneObject.Add<ElementBadge>(it => it.view = view);
        badge.half = badge.Half;
        return badge;
    }

    /// <param name="number">0 for none.</param>
    public void Write(int number)
    {
        if (number == Number || IsOver) return;
        if (digits is not null) pulseEnds = Time.Now + PulseSeconds;
        Number = number;
        digits ??= MakeNumber();
        digits.Text = number.ToString(CultureInfo.InvariantCulture);
        digits.SceneObject.Active = number > 0;
        badgeWidth = number < 10 ? BadgeWidth : BadgeWidth * WideBadge;
        if (badge is not null) SetWidth(badge, badgeWidth);
        Follow();
    }

    public void Point(Direction direction)
    {
        way = direction.ToWay();
        if (way != default) arrow ??= MakePicture(Pictures.Board.Signpost, ArrowWidth, Transform);
        if (arrow is null) return;
        arrow.SceneObject.Active = way != default;
        arrow.Transform.LocalRotation = way.ToDegrees();
        Follow();
    }

    public void Remove()
    {
        digits?.SceneObject.Destroy();
        arrow?.SceneObject.Destroy();
        (digits, badge, arrow, feet, Number) = (null, null, null, null, 0);
    }

    protected override void LateUpdate()
    {
        // A copy for a tip has no view of its own to follow.
        if (view is null) return;
        if (IsOver) Remove();
        else Follow();
    }

    /// <summary>They go where the puppet leaps and falls to, and are drawn in its layer.</summary>
    private void Follow()
    {
        if (digits is null && arrow is null) return;
        feet ??= Body.FindPart("all")!;
        var lift = view.Lag;
        if (Body.Transform.LocalRotation == 0) lift.Y += feet.Place.Translation.Y * Body.Transform.LocalScale.Y;
        if (digits is not null)
        {
            var corner = new Vector2(half.X - badgeWidth / 2, badgeWidth / 2 - half.Y);
            if (mark is null) digits.Transform.LocalPosition = new Vector3(corner + lift, 0);
            else digits.Transform.Position = mark.Position;
            float scale = 1 + PulseGrowth * MathF.Sin(MathF.PI * (float)Math.Max(0, pulseEnds - Time.Now) / PulseSeconds);
            digits.Transform.LocalScale = new Vector3(scale, scale, 1);
            digits.Color = Color.White.WithAlpha(Alpha);
            badge?.Color = digits.Color;
            Sort(badge, Order);
            Sort(digits, Order + 1);
        }
        if (arrow is null) return;
        arrow.Transform.LocalPosition = new Vector3(way * (half - new Vector2(ArrowWidth / 4)) + lift, 0);
        Sort(arrow, Order - 1);
    }

    private static SpriteRenderer MakePicture(string picture, float width, Transform parent)
    {
        var sprite = Art.Find(picture);
        var made = new SceneObject(picture).Add<SpriteRenderer>(it => it.Sprite = sprite);
        SetWidth(made, width);
        made.Transform.SetParent(parent, keepWorldPlace: false);
        return made;
    }

    private static void SetWidth(SpriteRenderer picture, float width)
    {
        float scale = width / picture.Sprite!.Area.Width;
        picture.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>Where the drawing leaves too little room for it, the number brings its own ground.</summary>
    private TextRenderer MakeNumber()
    {
        mark = Body.FindPart("counter");
        float room = (mark?.Radius ?? 0) * Body.Transform.LocalScale.Y * LetterHeight;
        var style = Lettering.OnViolet with { Size = Math.Max(room, LeastLetters) };
        var text = new SceneObject("Number").Add<TextRenderer>(it => it.Style = style);
        if (room < LeastLetters) badge = MakePicture(Pictures.Board.Badge, BadgeWidth, text.Transform);
        text.Transform.SetParent(Transform, keepWorldPlace: false);
        return text;
    }

    private void Sort(Renderer? sign, int order)
    {
        if (sign is not null) (sign.SortingLayer, sign.SortingOrder) = (Body.SortingLayer, Body.SortingOrder + order);
    }
}
