/*
 * Drives toggles, a slider and a dropdown with simulated clicks, drags and keys, and checks their
 * values along with what their change handlers were told.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class ControlTests : UiTest
{
    [Fact]
    public void OfGroupedTogglesOneIsOn()
    {
        var group = Add<ToggleGroup>(0, 0, 720, 200);
        var heard = new List<string>();
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            // The toggles start at x 0, 100 and 200 and are 80 wide, so a click at 40 hits the
            // first and one at 140 the second.
            var toggle = Add<Toggle>(i * 100, 0, 80, 80, (RectTransform)group.Transform);
            toggle.Group = group;
            toggle.OnValueChanged = isOn => heard.Add($"{i} {isOn}");
            return toggle;
        }).ToArray();

        Host.Click(new Vector2(40, 40));
        Host.Click(new Vector2(140, 40));
        // In a group, a click on the toggle that is already on neither turns it off nor reports
        // anything.
        Host.Click(new Vector2(140, 40));

        Assert.Equal([false, true, false], toggles.Select(toggle => toggle.IsOn));
        // The old toggle reports that it is off before the new one reports that it is on.
        Assert.Equal(["0 True", "0 False", "1 True"], heard);
    }

    [Fact]
    public void ASliderFollowsTheFingerBeyondItsEnds()
    {
        var slider = Add<Slider>(100, 100, 400, 80);
        (slider.MinValue, slider.MaxValue, slider.WholeNumbers) = (10, 20, true);
        slider.Fill = Add(0, 0, 400, 80, slider.RectTransform);

        // The slider spans x from 100 to 500. Letting go at 304 gives 0.51 of the way, or 15.1,
        // rounded to 15; y 300 lies far above the slider and does not matter. The fill follows the
        // rounded value, so it ends at 0.5.
        Host.Drag(new Vector2(120, 140), new Vector2(304, 300));
        Assert.Equal(15, slider.Value);
        Assert.Equal(0.5f, slider.Fill.AnchorMax.X);
        // 700 is beyond the right end, so the value stops at the maximum.
        Host.Drag(new Vector2(304, 140), new Vector2(700, 140));
        Assert.Equal(20, slider.Value);
    }

    [Fact]
    public void ADropdownChoosesFromItsListOrNothing()
    {
        var dropdown = Add<Dropdown>(100, 600, 200, 80);
        var chosen = new List<int>();
        dropdown.OnValueChanged = chosen.Add;
        dropdown.SetOptions(["a", "b", "c"]);
        Action<int>? choose = null;
        // The list is replaced by an empty object, and its choice callback is kept so that the
        // test can choose without clicking an entry.
        dropdown.MakeList = (_, choice) =>
        {
            choose = choice;
            return new SceneObject("List", new RectTransform()).Enter();
        };

        Host.Click(new Vector2(200, 640));
        Assert.True(dropdown.IsOpen);
        choose!(2);
        Assert.False(dropdown.IsOpen);
        Host.Click(new Vector2(200, 640));
        // Minus one closes the list without choosing, as Escape does below; neither is reported.
        choose(-1);
        Host.Click(new Vector2(200, 640));
        Host.PressKey(KeyCode.Escape);
        Assert.False(dropdown.IsOpen);
        // Value 2 no longer exists among one option, so it falls back to 0 without a call to
        // OnValueChanged.
        dropdown.SetOptions(["a"]);

        Assert.Equal([2], chosen);
        Assert.Equal(0, dropdown.Value);
    }
}
