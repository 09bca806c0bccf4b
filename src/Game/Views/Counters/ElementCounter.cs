/*
 * Writes a number at the marked spot of a puppet's drawing and can make it swell briefly when it
 * is updated. PutOn has to come first, as it builds the text that the other methods use.
 * UpdateDisplayCount then writes the number and, if asked, starts the pulse, which scales the
 * counter's own transform.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Noxa.Switcher.View;
using Noxa.Ui;

namespace Noxa.Switcher;

/// <summary>The number on an element: pieces still wanted, hits still needed.</summary>
public sealed class ElementCounter : Component
{
    public TextRenderer Counter = null!;

    private const string Mark = "counter";

    private const float RestingScale = 0.85f;
    private const float Growth = 0.4f;
    private const float HalfPulse = 0.2f;

    private Routine? pulse;

    /// <summary>Writes on a drawing where its mark says so; null for one without a mark.</summary>
    public static ElementCounter? PutOn(Puppet body)
    {
        if (body.FindPart(Mark) is not { } mark) return null;
        // The puppet moves the holder along with its parts, the counter pulses within.
        var holder = new SceneObject("Counter");
        var number = new SceneObject("Number");
        var counter = number.Add<ElementCounter>();
        // RestingScale and the body's own scale both act on the letters, so the least size is
        // divided by both: with a body scale of 0.5, by 0.425.
        float least = ElementBadge.LeastLetters / (RestingScale * body.Transform.LocalScale.Y);
        float size = Math.Max(mark.Radius * ElementBadge.LetterHeight, least);
        counter.Counter = number.Add<TextRenderer>(it => it.Style = Lettering.OnViolet with { Size = size });
        number.Transform.LocalScale = new Vector3(RestingScale, RestingScale, 1);
        mark.Show(holder.Containing(number));
        return counter;
    }

    public void UpdateDisplayCount(int newDisplayCount, bool withAnimation)
    {
        Counter.Text = newDisplayCount.ToString(CultureInfo.InvariantCulture);
        if (!withAnimation) return;
        // A pulse still running would go on writing the same scale, so it ends before the new one
        // starts from RestingScale.
        pulse?.Stop();
        pulse = StartRoutine(Pulse());
    }

    public void Show() => Counter.SceneObject.Active = true;

    public void Hide() => Counter.SceneObject.Active = false;

    private IEnumerator Pulse()
    {
        // Grows from 0.85 towards 1.25 in 0.2 seconds; the second loop takes as long to go back.
        for (float elapsed = 0; elapsed < HalfPulse; elapsed += Time.DeltaTime)
        {
            SetScale(RestingScale + Growth * elapsed / HalfPulse);
            yield return null;
        }
        for (float elapsed = 0; elapsed < HalfPulse; elapsed += Time.DeltaTime)
        {
            SetScale(RestingScale + Growth - Growth * elapsed / HalfPulse);
            yield return null;
        }
        SetScale(RestingScale);
    }

    private void SetScale(float scale) => Transform.LocalScale = new Vector3(scale, scale, 1);
}
