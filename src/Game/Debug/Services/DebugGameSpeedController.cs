/*
 * Changes the game's time scale with a slider and step buttons. The buttons only move the slider,
 * whose handler sets the speed and renews the label, so the three agree.
 */
using System.Globalization;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugGameSpeedController : Component, IDebugSection
{
    private const float Slowest = 0.1f, Fastest = 60;

    private static readonly float[] Steps = [-1, -0.1f, 0.1f, 1];

    private readonly Slider slider = Widgets.Bar(48);
    private readonly Text Label = Note();

    public Node[] Furnish()
    {
        (slider.MaxValue, slider.MinValue, slider.Value, slider.Interactable) = (Fastest, Slowest, Time.TimeScale, true);
        // Attached after the slider has its first value, so filling it in doesn't set the speed.
        slider.OnValueChanged = SetGameSpeed;
        ShowSpeed();
        var steps = Steps.Select(step => (Node)Deed(step.ToString("+0.#;-0.#", CultureInfo.InvariantCulture), () => ChangeValue(step)));
        return [Label, slider, Grid(5, 10, [.. steps, Deed("Normal", () => slider.Value = 1)])];
    }

    public void SetGameSpeed(float value)
    {
        // A step of -1 from 0.5 ends at 0.1, not below zero.
        Time.TimeScale = MathF.Round(Math.Clamp(value, Slowest, Fastest), 2);
        ShowSpeed();
    }

    public void ChangeValue(float value) => slider.Value += value;

    private void ShowSpeed() => Label.Value = Time.TimeScale.ToString("F3", CultureInfo.InvariantCulture);
}
