/*
 * Sets the value of a Slider from the inherited progress, with a linear blend between start and
 * end; without a Slider the time runs but nothing is shown.
 */
namespace Noxa.Animation;

/// <summary>Fills a bar, or moves a slider, from one value to another.</summary>
public sealed class SliderAnimator : BaseAnimator
{
    private Slider? Slider;
    private float startValue, endValue;

    public static SliderAnimator Assign(SceneObject where) => where.Add<SliderAnimator>().Object(where);

    public SliderAnimator Object(SceneObject slider)
    {
        Slider = slider.GetComponent<Slider>();
        return this;
    }

    public SliderAnimator From(float value)
    {
        startValue = value;
        return this;
    }

    public SliderAnimator To(float value)
    {
        endValue = value;
        return this;
    }

    public SliderAnimator Setup(float from, float to) => From(from).To(to);

    protected internal override void OnStart(SceneObject? instance) => Show(startValue);

    /// <summary>
    /// From 20 to 80, progress 0.25 gives 20 + 60 * 0.25 = 35.
    /// </summary>
    protected internal override void OnProgress(SceneObject? instance, float progress) =>
        Show(startValue + (endValue - startValue) * progress);

    /// <summary>
    /// Shows endValue even when StopAt cuts the progress short: from 20 to 80, stopped at 0.5, the
    /// value goes to 50 and then to 80.
    /// </summary>
    protected internal override void OnEnd(SceneObject? instance) => Show(endValue);

    private void Show(float value)
    {
        if (Slider.IsAlive()) Slider.Value = value;
    }
}
