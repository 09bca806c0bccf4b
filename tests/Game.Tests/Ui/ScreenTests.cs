using System.Numerics;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>Opens every screen and popup in every language and looks for what a player would stumble over.</summary>
public class ScreenTests
{
    /// <summary>Smaller letters than this share of their size are a text that doesn't fit its place.</summary>
    private const float SmallestShrink = 0.75f;

    private const float SmallestTarget = 80;

    static ScreenTests() => Builders.Register(typeof(Widgets).Assembly);

    public static TheoryData<string, string> Screens()
    {
        var all = new TheoryData<string, string>();
        foreach (string name in SceneManager.Names)
            foreach (string language in (string[])["en", "de"]) all.Add(name, language);
        return all;
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void EveryTextFitsAndEveryControlCanBeHit(string name, string language)
    {
        using var stage = new ScreenStage(language);
        var root = stage.Open(name);
        stage.Host.Wait(1.5);

        var faults = new List<string>(stage.Errors);
        foreach (var text in root.GetComponentsInChildren<Text>())
            if (text is { Style: { } style, Shrinks: true, Value.Length: > 0 } && text.SetLetters().Size < style.Size * SmallestShrink)
                faults.Add($"{PathOf(text)}: \"{text.Value}\" needs more room");
        var controls = root.GetComponentsInChildren<Control>();
        foreach (var control in controls)
        {
            if (control is Slider { Interactable: false }) continue; // Only shows progress.
            bool isHeldDown = control.GetComponent<MiniMapScrollArrow>() is not null;
            if (control is Button { OnClick: null } button && button.GetType() == typeof(Button) && !isHeldDown) faults.Add($"{PathOf(control)}: does nothing");
            var area = UiSpace.OnStage(control.RectTransform).Grow(control.TouchMargin);
            if (Math.Min(area.Width, area.Height) < SmallestTarget - 0.5f) faults.Add($"{PathOf(control)}: {area.Width:0} × {area.Height:0} is too small for a finger; give it a TouchMargin");
            if (Screen.Stage.Contains(area.Center) && control.IsInteractable && !IsHit(control, area.Center)) faults.Add($"{PathOf(control)}: something covers it");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static bool IsHit(Control control, Vector2 place) => EventSystem.Hit(place) is { } hit && hit.Transform.IsInside(control.Transform);

    private static string PathOf(Component part) => part.Transform.Parent is { } parent ? $"{PathOf(parent)}/{part.Name}" : part.Name;
}
