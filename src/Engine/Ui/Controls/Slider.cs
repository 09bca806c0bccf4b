/*
 * Keeps a number between two ends and draws it by moving the horizontal anchors of two optional
 * rectangles. Presses and drags become a share of the width, which passes through NormalizedValue
 * to Value. That setter alone rounds, clamps, redraws and notifies, and changes to either end run
 * through it too.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>A value between two ends, shown by a filled part and a handle. Not interactable, it serves as a progress bar.</summary>
public sealed class Slider : Control, IPotentialDragHandler, IDragHandler
{
    private float min, max = 1, value;

    public Action<float>? OnValueChanged;

    /// <summary>Reaches from the left end to the value.</summary>
    public RectTransform? Fill;

    /// <summary>Stands at the value.</summary>
    public RectTransform? Handle;

    public bool WholeNumbers;

    public float MinValue
    {
        get => min;
        set
        {
            min = value;
            // Puts the stored number through the setter again to fit the new range. On a fresh
            // slider, MinValue = 5 while max is 1 gives the range 1 to 5, so 0 becomes 1.
            Value = this.value;
        }
    }

    public float MaxValue
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    public float Value
    {
        get => value;
        set
        {
            // Math.Clamp throws when its ends are reversed, hence the sorting.
            float next = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Math.Min(min, max), Math.Max(min, max));
            bool changed = next != this.value;
            this.value = next;
            // Redraws even when the value stayed, since a moved end changes its share.
            ShowValue();
            if (changed) OnValueChanged?.Invoke(next);
        }
    }

    /// <summary>From 0 to 1.</summary>
    [NotCopied]
    public float NormalizedValue
    {
        get => max == min ? 0 : (value - min) / (max - min);
        set => Value = min + value * (max - min);
    }

    /// <summary>
    /// Each press turns the threshold on again before this call, so it is cleared every time.
    /// </summary>
    public void OnPotentialDrag(PointerEventData eventData) => eventData.UseDragThreshold = false;

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        Follow(eventData);
    }

    public void OnDrag(PointerEventData eventData) => Follow(eventData);

    protected override void Awake() => ShowValue();

    private void Follow(PointerEventData eventData)
    {
        if (eventData.Button != 0 || !IsInteractable) return;
        var rect = RectTransform.Rect;
        // The minimum width of 1 prevents division by zero. With X −50 and width 200, a pointer at
        // 0 gives 0.25.
        NormalizedValue = Math.Clamp((eventData.In(RectTransform).X - rect.X) / Math.Max(1, rect.Width), 0, 1);
    }

    private void ShowValue()
    {
        if (Fill.IsAlive())
        {
            Fill.AnchorMin = new Vector2(0, Fill.AnchorMin.Y);
            Fill.AnchorMax = new Vector2(NormalizedValue, Fill.AnchorMax.Y);
        }
        if (Handle.IsAlive())
        {
            Handle.AnchorMin = new Vector2(NormalizedValue, Handle.AnchorMin.Y);
            Handle.AnchorMax = new Vector2(NormalizedValue, Handle.AnchorMax.Y);
        }
    }
}
