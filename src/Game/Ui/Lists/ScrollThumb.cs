/*
 * Ties a thumb to a ScrollArea both ways: pointer events turn a place on the track into a scroll
 * position, and LateUpdate turns the position back into the thumb's place. Both reckon with Way
 * and must stay each other's inverse.
 */
using System.Numerics;

namespace Noxa.Ui;

/// <summary>Shows how much more there is in a scroll area, and moves it when dragged. Its own rectangle is the track.</summary>
public sealed class ScrollThumb : Component, IPointerArea, IPointerDownHandler, IDragHandler
{
    private const float Shortest = 56;

    public ScrollArea Area = null!;
    public Image Thumb = null!;

    /// <summary>From the pointer to the thumb's middle.</summary>
    private float grip;

    private RectTransform Track => (RectTransform)Transform;

    private float SeenShare => Area.Viewport.Size.Y / Math.Max(1, Area.Content!.Size.Y);

    private float Length => Math.Max(Shortest, Track.Size.Y * SeenShare);

    /// <summary>
    /// How far the thumb's middle can go: a track of 400 with a quarter in view has a thumb of 100
    /// and a way of 300. At least 1, since OnDrag divides by it.
    /// </summary>
    private float Way => Math.Max(1, Track.Size.Y - Length);

    public bool Covers(Vector2 worldPoint) => SeenShare < 1 && Track.Contains(worldPoint);

    public void OnPointerDown(PointerEventData eventData)
    {
        float offset = Thumb.Transform.LocalPosition.Y - eventData.In(Track).Y;
        // Grabbed on the thumb, it keeps its distance to the pointer; elsewhere on the track its
        // middle jumps to the pointer.
        grip = Math.Abs(offset) <= Length / 2 ? offset : 0;
        OnDrag(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        Area.StopMovement();
        Area.VerticalNormalizedPosition = Math.Clamp((eventData.In(Track).Y + grip - Track.Rect.Center.Y) / Way + 0.5f, 0, 1);
    }

    protected override void LateUpdate()
    {
        Thumb.Enabled = SeenShare < 1;
        if (!Thumb.Enabled) return;
        var thumb = Thumb.RectTransform;
        thumb.Size = thumb.Size with { Y = Length };
        thumb.AnchoredPosition = new Vector2(0, Way * (Math.Clamp(Area.VerticalNormalizedPosition, 0, 1) - 0.5f));
    }
}
