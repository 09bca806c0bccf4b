/*
 * Opens screens in English and German and gathers everything a player couldn't read, reach or
 * leave as lines of text. Bare scenes are loaded on a ScreenStage and go through FindFaults.
 * Popups that the running game has filled go through FindCrowding as well, which looks for parts
 * that overlap or leave the stage. Both finders go on after a fault, so one run names them all.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Noxa.Gallery;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>Opens every screen and popup in every language and looks for what a player would stumble over.</summary>
public class ScreenTests
{
    /// <summary>Smaller letters than this share of their size are a text that doesn't fit its place.</summary>
    private const float SmallestShrink = 0.75f;

    /// <summary>
    /// Least width and height on the stage of what a finger has to hit, margin included.
    /// </summary>
    private const float SmallestTarget = 80;

    /// <summary>There is no way around these.</summary>
    private static readonly string[] MustBeAnswered = ["@Terms"];

    /// <summary>
    /// Runs before Screens is asked for its data, so the builders are registered before the names
    /// of the scenes are read.
    /// </summary>
    static ScreenTests() => Builders.Register(typeof(Widgets).Assembly);

    public static TheoryData<string, string> Screens()
    {
        var all = new TheoryData<string, string>();
        // These work in a data folder, which only a whole run has.
        foreach (string name in SceneManager.Names.Where(name => name is not (SceneNames.ElementPreviews or SceneNames.EpisodeEditor)))
            foreach (string language in (string[])["en", "de"]) all.Add(name, language);
        return all;
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void EveryTextFitsAndEveryControlCanBeHit(string name, string language)
    {
        using var stage = new ScreenStage(language);
        var root = stage.Open(name);
        // Places and sizes are only worth measuring when the opening motion is over.
        stage.Host.Wait(1.5);

        Assert.Empty(stage.Errors);
        // The level editor is exempt from the least size for fingers, but not from the other
        // checks.
        string faults = string.Join('\n', FindFaults(root, isForFingers: name != SceneNames.LevelEditor));
        Assert.True(faults == "", faults);
    }

    /// <summary>Only in the running game do popups have their numbers, names and lists.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    public void FilledPopupsHaveRoomForAllTheyHold(string language)
    {
        using var game = new Rehearsal(setup: Occasions.Setup);
        Occasions.Prepare(game, language);
        var faults = new List<string>();
        foreach (string name in Occasions.Names)
        {
            Occasions.Open(game, name);
            game.Host.Wait(1.5);
            var popup = game.Host.Find<PopupPanel>().Transform.Parent!.SceneObject;
            faults.AddRange(FindFaults(popup).Concat(FindCrowding(popup)).Select(fault => $"{name}: {fault}"));
            // Remembered before Escape is pressed. If the same action is still current two seconds
            // later, the key has done nothing.
            var action = Flow.instance!.CurrentAction;
            game.Host.PressKey(KeyCode.Escape);
            game.Host.Wait(2);
            if (Flow.instance.CurrentAction == action && !MustBeAnswered.Contains(name)) faults.Add($"{name}: Escape does nothing");
        }
        Assert.True(faults.Count + game.Errors.Count == 0, string.Join('\n', faults.Concat(game.Errors)));
    }

    private static IEnumerable<string> FindCrowding(SceneObject popup)
    {
        // What scrolls may well lie outside its window.
        var parts = popup.GetComponentsInChildren<Component>()
            .Where(part => part is Control or Text { Value.Length: > 0 } && part.GetComponentInParent<ScrollArea>() is null)
            .Select(part => (Part: part, Area: AreaOf(part))).ToArray();
        foreach (var (index, (part, area)) in parts.Index())
        {
            if (!Screen.Stage.Contains(new Vector2(area.X, area.Y)) || !Screen.Stage.Contains(new Vector2(area.Right, area.Top)))
                yield return $"{PathOf(part)}: leaves the stage";
            // Finds a bare key such as "shop.title", and an open brace as in "{0} left", where a
            // value should have been put in.
            if (part is Text text && Regex.IsMatch(text.Value, @"^[a-z_]+\.[a-z][\w.]+$|\{"))
                yield return $"{PathOf(part)}: \"{text.Value}\" is not filled in";
            // Starting behind the current part looks at each pair once. A part inside another is
            // meant to lie over it and is left out.
            foreach (var (other, its) in parts.Skip(index + 1))
                if (!other.Transform.IsInside(part.Transform) && area.Overlaps(its))
                    yield return $"{PathOf(part)}: overlaps {PathOf(other)}";
        }
    }

    /// <summary>Of a text only its letters, without the air that lines have above and below them.</summary>
    private static Rect AreaOf(Component part)
    {
        var rect = (RectTransform)part.Transform;
        // One unit less on each side, so that neighbours that merely touch don't count as
        // overlapping.
        if (part is not Text text) return UiSpace.OnStage(rect).Grow(-1);
        var letters = text.SetLetters();
        // The room left over is shared out by the alignment: letters 120 wide in a place of 200,
        // aligned at 0.5, begin 40 from its left edge.
        var corner = new Vector2(rect.Rect.X, rect.Rect.Y) + (rect.Size - letters.Extent) * text.Alignment;
        // Takes a quarter of the letter size off above and below, and one unit at the sides.
        var air = new Vector2(1, letters.Size / 4);
        var (from, to) = (UiSpace.OnStage(rect, corner + air), UiSpace.OnStage(rect, corner + letters.Extent - air));
        return Rect.FromEdges(from.X, from.Y, to.X, to.Y);
    }

    private static List<string> FindFaults(SceneObject root, bool isForFingers = true)
    {
        var faults = new List<string>();
        // Only texts that may shrink are asked. One styled at 40 is a fault when its letters come
        // out smaller than 30.
        foreach (var text in root.GetComponentsInChildren<Text>())
            if (text is { Style: { } style, Shrinks: true, Value.Length: > 0 } && text.SetLetters().Size < style.Size * SmallestShrink)
                faults.Add($"{PathOf(text)}: \"{text.Value}\" needs more room");
        var controls = root.GetComponentsInChildren<Control>();
        foreach (var control in controls)
        {
            if (control is Slider { Interactable: false }) continue; // Only shows progress.
            if (!control.Interactable && control.GetComponent<AvatarUI>() is not null) continue; // Only shows a person.
            bool isHeldDown = control.GetComponent<MiniMapScrollArrow>() is not null;
            // Only a plain button needs a handler. A derived type may act by itself, and the
            // arrows of the mini map work while they are held down.
            if (control is Button { OnClick: null } button && button.GetType() == typeof(Button) && !isHeldDown)
                faults.Add($"{PathOf(control)}: does nothing");
            // The margin belongs to the area a finger can hit, so a small picture may still pass.
            // Half a unit is allowed for rounding.
            var area = UiSpace.OnStage(control.RectTransform).Grow(control.TouchMargin);
            if (isForFingers && Math.Min(area.Width, area.Height) < SmallestTarget - 0.5f)
                faults.Add($"{PathOf(control)}: {area.Width:0} × {area.Height:0} is too small for a finger; give it a TouchMargin");
            // What has been scrolled out of its list can't be hit, so it is asked only if its
            // centre lies in the window.
            var window = control.GetComponentInParent<ScrollArea>() is { } list ? UiSpace.OnStage(list.Viewport) : Screen.Stage;
            if (window.Contains(area.Center) && control.IsInteractable && !IsHit(control, area.Center))
                faults.Add($"{PathOf(control)}: something covers it");
        }
        return faults;
    }

    /// <summary>
    /// A hit on a part inside the control counts as well, such as a picture on a button.
    /// </summary>
    private static bool IsHit(Control control, Vector2 place) =>
        EventSystem.Hit(place) is { } hit && hit.Transform.IsInside(control.Transform);

    /// <summary>
    /// Climbs to the root and joins the names on the way back, as in "Canvas/Panel/Close".
    /// </summary>
    private static string PathOf(Component part) => part.Transform.Parent is { } parent ? $"{PathOf(parent)}/{part.Name}" : part.Name;
}
