using System.Numerics;

namespace Noxa.Design;

/// <summary>
/// Puts a balloon with an arrow beside the widget that it hangs on, within the screen. Its own rectangle is the widget's.
/// </summary>
public sealed class TooltipConfigurator : Component
{
    private const float WidestText = 380;
    private const float GrowTime = 0.12f;

    /// <summary>Hides the seam between arrow and balloon.</summary>
    private const float Overlap = 1;

    /// <summary>Where the balloon sits, seen from the widget.</summary>
    public enum Orientation
    {
        Left,
        Top,
        Bottom,
        Right,
    }

    public RectTransform Balloon = null!;

    /// <summary>Points downwards at rest.</summary>
    public RectTransform Arrow = null!;

    public Orientation BalloonPosition = Orientation.Top;

    /// <summary>Slides the balloon along the widget: at 1 and −1 its arrow is at an end, at 0 in the middle.</summary>
    public float ArrowPosition;

    /// <summary>Kept free at the edges of the screen.</summary>
    public float ScreenMargin = 10;

    private float time;
    private bool isMeasured;

    protected override void OnEnable()
    {
        time = 0;
        SoundController.Say(Assets.Sounds.Tooltip);
        isMeasured = false;
        Layout.RebuildNow((RectTransform)Transform);
        Arrange();
    }

    protected override void LateUpdate()
    {
        time += Time.UnscaledDeltaTime;
        if (!isMeasured) Measure();
        Arrange();
    }

    /// <summary>Not on waking: the texts below wake later, and only then have their words.</summary>
    private void Measure()
    {
        isMeasured = true;
        foreach (var text in GetComponentsInChildren<Text>())
            if (text.PreferredWidth > WidestText) text.Wrap().Width(WidestText);
        Layout.RebuildNow((RectTransform)Transform);
    }

    private void Arrange()
    {
        var (widget, size, arrow) = (((RectTransform)Transform).Rect, Balloon.Size, Arrow.Size);
        var side = FindSide(widget, size.Y + arrow.Y);
        var outwards = side switch
        {
            Orientation.Left => new Vector2(-1, 0),
            Orientation.Right => new Vector2(1, 0),
            Orientation.Bottom => new Vector2(0, -1),
            _ => new Vector2(0, 1),
        };
        var along = new Vector2(outwards.Y, outwards.X);
        along *= along;

        var edge = widget.Center + outwards * widget.Size / 2;
        var middle =
            edge + outwards * (new Vector2(arrow.Y - Overlap) + size / 2) - along * (size - new Vector2(arrow.X)) * ArrowPosition / 2;
        Place(Balloon, middle);
        Place(Arrow, edge + outwards * arrow.Y / 2);
        Arrow.LocalRotation = float.RadiansToDegrees(MathF.Atan2(-outwards.X, outwards.Y));
        KeepOnScreen(middle);
        float grown = PressMotion.IsCalm ? 1 : Math.Min(1, time / GrowTime);
        Balloon.Pose = new Pose(0.8f + 0.2f * grown);
    }

    /// <summary>A balloon that would leave the screen above or below changes sides.</summary>
    private Orientation FindSide(Rect widget, float height)
    {
        var rect = (RectTransform)Transform;
        float room = UiSpace.OnStage(rect, new Vector2(0, height)).Y - UiSpace.OnStage(rect, Vector2.Zero).Y;
        var seen = UiSpace.OnStage(rect);
        return BalloonPosition switch
        {
            Orientation.Top when seen.Top + room > Screen.Visible.Top && seen.Y - room > Screen.Visible.Y => Orientation.Bottom,
            Orientation.Bottom when seen.Y - room < Screen.Visible.Y && seen.Top + room < Screen.Visible.Top => Orientation.Top,
            var wanted => wanted,
        };
    }

    /// <summary>Only sideways: the arrow stays where it points.</summary>
    private void KeepOnScreen(Vector2 middle)
    {
        var seen = UiSpace.OnStage(Balloon);
        float left = Screen.Visible.X + ScreenMargin - seen.X, right = Screen.Visible.Right - ScreenMargin - seen.Right;
        float shift = left > 0 ? left : right < 0 ? right : 0;
        float scale = seen.Width / Math.Max(1, Balloon.Size.X);
        if (shift != 0 && scale > 0) Place(Balloon, middle + new Vector2(shift / scale, 0));
    }

    private void Place(RectTransform part, Vector2 middle) => part.LocalPosition = new Vector3(middle, 0);
}
