/*
 * Draws the selection mark and the blinking cursor of one InputField from that field's Selection
 * and CursorIndex, so it keeps no place of its own. Under creates it as a sibling of the field's
 * Text. The field then calls Restart whenever it shows its cursor anew, and Draw measures the
 * Text's letters and fills its bars in the Text's own space.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>The blinking cursor of an input field and the mark behind selected letters.</summary>
internal sealed class CaretGraphic : Graphic
{
    private const double Blink = 0.53;
    private const float Width = 3;

    private InputField? field;
    private Text? text;
    private double since;

    public static CaretGraphic Under(InputField field, Text text)
    {
        var place = new SceneObject(
            "Caret", new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, SizeDelta = Vector2.Zero, IsFree = true });
        var caret = place.Add<CaretGraphic>();
        (caret.field, caret.text) = (field, text);
        place.Transform.SetParent(text.Transform.Parent, keepWorldPlace: false);
        place.Transform.SiblingIndex = text.Transform.SiblingIndex;
        return caret;
    }

    /// <summary>Shown at once after each key.</summary>
    public void Restart() => since = Time.UnscaledNow;

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (!field.IsAlive() || !text.IsAlive() || !field.IsWriting || text.Style is not { } style) return;
        var letters = text.SetLetters();
        var place = text.RectTransform.WorldMatrix;
        // With a style size of 40, low is -10 and height 48: the bars reach from 10 below the
        // cursor's Y to 38 above it.
        float low = style.Size * -0.25f, height = style.Size * 1.2f;
        var (start, end) = field.Selection;
        if (start < end)
        {
            var from = letters.FindCursor(start);
            var mark = new Rect(from.X, from.Y + low, letters.FindCursor(end).X - from.X, height);
            list.Fill(mark, place, look with { Tint = text.Color.WithAlpha(0.25f * look.Tint.A) });
        }
        // One round takes 1.06 seconds and shows the cursor for the first 0.53; Restart sets the
        // remainder to 0, the start of the visible half.
        if ((Time.UnscaledNow - since) % (2 * Blink) >= Blink) return;
        var cursor = letters.FindCursor(field.CursorIndex);
        list.Fill(
            new Rect(cursor.X - Width / 2, cursor.Y + low, Width, height), place, look with { Tint = text.Color.WithAlpha(look.Tint.A) });
    }
}
