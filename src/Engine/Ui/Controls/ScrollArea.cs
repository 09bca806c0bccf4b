using System.Numerics;

namespace Noxa.Engine;

/// <summary>A window onto larger content, moved by dragging and by the wheel. Its own rectangle is the window.</summary>
public class ScrollArea : Component, IPointerArea, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    private const float WheelStep = 110, WheelPace = 14, SpringPace = 12, Stretch = 0.55f, SlowEnough = 3;

    /// <summary>Canvas units a second. A press only stops what still rolls faster from a throw, and means nothing in it.</summary>
    private const float Rolling = 180;

    private Vector2 pointerStart, contentStart, wheelLeft, former;

    public RectTransform? Content;

    public bool Vertical = true;

    public bool Horizontal;

    /// <summary>Goes on after the finger left it.</summary>
    public bool Inertia = true;

    /// <summary>What is left of the speed after a second.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>Gives way beyond the ends and springs back; otherwise it stops there.</summary>
    public bool Elastic = true;

    public Action<Vector2>? OnValueChanged;

    /// <summary>Canvas units a second.</summary>
    [NotCopied]
    public Vector2 Velocity { get; set; }

    [NotCopied]
    public bool IsDragging { get; private set; }

    public RectTransform Viewport => (RectTransform)Transform;

    /// <summary>From (0, 0), the content's lower left corner, to (1, 1), its upper right one.</summary>
    [NotCopied]
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set => (HorizontalNormalizedPosition, VerticalNormalizedPosition) = (value.X, value.Y);
    }

    /// <summary>0 shows the left end, 1 the right one.</summary>
    [NotCopied]
    public float HorizontalNormalizedPosition
    {
        get
        {
            var (view, content) = (Viewport.Rect, ContentArea);
            return content.Width <= view.Width ? 0 : (view.X - content.X) / (content.Width - view.Width);
        }
        set => Move(new Vector2(Viewport.Rect.X - value * (ContentArea.Width - Viewport.Rect.Width) - ContentArea.X, 0));
    }

    /// <summary>0 shows the lower end, 1 the upper one.</summary>
    [NotCopied]
    public float VerticalNormalizedPosition
    {
        get
        {
            var (view, content) = (Viewport.Rect, ContentArea);
            return content.Height <= view.Height ? 1 : (view.Y - content.Y) / (content.Height - view.Height);
        }
        set => Move(new Vector2(0, Viewport.Rect.Y - value * (ContentArea.Height - Viewport.Rect.Height) - ContentArea.Y));
    }

    /// <summary>The content's rectangle in the window's space.</summary>
    private Rect ContentArea => Content.IsAlive() ? Content.Rect.Transform(Content.WorldMatrix * Viewport.InverseMatrix) : Viewport.Rect;

    public bool Covers(Vector2 worldPoint) => Viewport.Contains(worldPoint);

    /// <summary>
    /// Moves the content unseen, as when an entry was taken from one of its ends to the other: a drag and a roll go on as if nothing had
    /// happened.
    /// </summary>
    public void Rebase(Vector2 way)
    {
        if (!Content.IsAlive()) return;
        Content.AnchoredPosition += way;
        (contentStart, former) = (contentStart + way, former + way);
    }

    public void StopMovement() => (Velocity, wheelLeft) = (Vector2.Zero, Vector2.Zero);

    public virtual void OnPotentialDrag(PointerEventData eventData)
    {
        // No spring brings it home faster than this; only what goes beyond that is a throw's.
        var spring = SpringPace * Overshoot(Vector2.Zero);
        var thrown = Velocity - Vector2.Clamp(Velocity, Vector2.Min(spring, Vector2.Zero), Vector2.Max(spring, Vector2.Zero));
        if (thrown.Length() > Rolling) eventData.EligibleForClick = false;
        StopMovement();
    }

    /// <summary>May be called again in the middle of a drag, after the content jumped: the drag goes on from there.</summary>
    public virtual void OnBeginDrag(PointerEventData eventData)
    {
        if (eventData.Button != 0 || !Content.IsAlive()) return;
        (pointerStart, contentStart) = (eventData.In(Viewport), Content.AnchoredPosition);
        wheelLeft = Vector2.Zero;
        IsDragging = true;
    }

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (!IsDragging || !Content.IsAlive()) return;
        var wanted = contentStart + Allowed(eventData.In(Viewport) - pointerStart);
        var beyond = Overshoot(wanted - Content.AnchoredPosition);
        var view = Viewport.Rect.Size;
        Content.AnchoredPosition =
            wanted + beyond - (Elastic ? new Vector2(GiveWay(beyond.X, view.X), GiveWay(beyond.Y, view.Y)) : Vector2.Zero);
    }

    public virtual void OnEndDrag(PointerEventData eventData)
    {
        // Where frames are long, a flick is over before the list has followed it.
        if (IsDragging && former == contentStart && SpeedOf(eventData) is var speed && speed.Length() > Rolling) Velocity = speed;
        IsDragging = false;
    }

    public virtual void OnScroll(PointerEventData eventData)
    {
        var turned = eventData.ScrollDelta;
        // The wheel of a plain mouse also moves what only goes sideways, and two fingers never go quite straight.
        if (Horizontal && !Vertical && Math.Abs(turned.Y) > Math.Abs(turned.X)) turned = new Vector2(-turned.Y, 0);
        // To the right and down is onwards, so the content comes the other way.
        wheelLeft -= Allowed(turned * WheelStep);
        Velocity = Vector2.Zero;
    }

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable()
    {
        IsDragging = false;
        StopMovement();
        UiChanges.NoteTree();
    }

    protected override void LateUpdate()
    {
        if (!Content.IsAlive()) return;
        float time = Time.UnscaledDeltaTime;
        if (time <= 0) return;
        if (IsDragging)
        {
            var speed = (Content.AnchoredPosition - former) / time;
            Velocity = Vector2.Lerp(Velocity, speed, Math.Min(1, time * 10));
        }
        else
        {
            TurnWheel(time);
            Coast(time);
        }
        if (former == Content.AnchoredPosition) return;
        former = Content.AnchoredPosition;
        OnValueChanged?.Invoke(NormalizedPosition);
    }

    /// <summary>How fast a hand has gone from its press to here. A list takes a tenth of a second to be as fast.</summary>
    private Vector2 SpeedOf(PointerEventData eventData) =>
        Allowed(eventData.In(Viewport) - UiSpace.FromStage(Viewport, eventData.PressPosition))
            / Math.Max(0.1f, (float)(Time.UnscaledNow - eventData.ClickTime));

    private void TurnWheel(float time)
    {
        if (wheelLeft == Vector2.Zero) return;
        var step = wheelLeft.LengthSquared() < 0.25f ? wheelLeft : wheelLeft * Math.Min(1, time * WheelPace);
        wheelLeft -= step;
        var beyond = Overshoot(step);
        if (beyond != Vector2.Zero) wheelLeft = Vector2.Zero;
        Move(step + beyond);
    }

    private void Coast(float time)
    {
        var beyond = Overshoot(Vector2.Zero);
        if (Velocity == Vector2.Zero && beyond == Vector2.Zero) return;
        var (x, speedX) = Coast(Velocity.X, beyond.X, time);
        var (y, speedY) = Coast(Velocity.Y, beyond.Y, time);
        Velocity = new Vector2(speedX, speedY);
        Move(new Vector2(x, y));
    }

    /// <summary>One axis for one frame: a spring back to the end, or inertia on the way there.</summary>
    private (float Way, float Speed) Coast(float speed, float home, float time)
    {
        if (home != 0 && Elastic)
        {
            // A spring that swings back without overshooting, solved for the whole frame, so that long frames stay calm.
            float pull = speed - SpringPace * home, fade = MathF.Exp(-SpringPace * time);
            float left = (-home + pull * time) * fade;
            float after = (speed - SpringPace * pull * time) * fade;
            return MathF.Abs(left) < 0.5f && MathF.Abs(after) < SlowEnough ? (home, 0) : (left + home, after);
        }
        if (home != 0) return (home, 0);
        if (!Inertia) return (0, 0);
        speed *= MathF.Pow(DecelerationRate, time);
        return MathF.Abs(speed) < SlowEnough ? (0, 0) : (speed * time, speed);
    }

    private void Move(Vector2 way)
    {
        way = Allowed(way);
        if (way != Vector2.Zero && Content.IsAlive()) Content.AnchoredPosition += way;
    }

    private Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>The way back to the nearest allowed place, were the content moved so far.</summary>
    private Vector2 Overshoot(Vector2 moved)
    {
        var (view, content) = (Viewport.Rect, ContentArea);
        float x = 0, y = 0;
        if (Horizontal)
        {
            float left = content.X + moved.X, right = content.Right + moved.X;
            if (left > view.X || content.Width <= view.Width) x = view.X - left;
            else if (right < view.Right) x = view.Right - right;
        }
        if (Vertical)
        {
            float bottom = content.Y + moved.Y, top = content.Top + moved.Y;
            if (top < view.Top || content.Height <= view.Height) y = view.Top - top;
            else if (bottom > view.Y) y = view.Y - bottom;
        }
        return new Vector2(x, y);
    }

    private static float GiveWay(float beyond, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * Stretch / view + 1)) * view * MathF.Sign(beyond);
}
