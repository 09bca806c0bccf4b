/*
 * Covers what keys do to the interface: walking with Tab, shortcuts on buttons, and typing into an
 * input field. Buttons made with AddButton write their name into the shared list "pressed", so the
 * tests read from it which buttons reacted and in which order. Except for one test that feeds
 * InputState directly, keys go through Host like those of a player.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class KeyboardTests : UiTest
{
    private readonly List<string> pressed = [];

    [Fact]
    public void Tab_walks_in_reading_order_and_Enter_presses()
    {
        // Y grows upwards. "first" and "second" differ by only 10 in height and count as one row,
        // read from the left, although "first" was added last.
        AddButton("second", 300, 800);
        AddButton("third", 100, 400);
        AddButton("first", 100, 810);

        Host.PressKey(KeyCode.Tab);
        Host.PressKey(KeyCode.Return);
        Host.PressKey(KeyCode.Tab);
        Host.PressKey(KeyCode.Return);
        // From "second", the first step back reaches "first" and the next one wraps round to
        // "third", which Space then presses.
        Host.PressKey(KeyCode.Tab, KeyModifiers.Shift);
        Host.PressKey(KeyCode.Tab, KeyModifiers.Shift);
        Host.PressKey(KeyCode.Space);

        Assert.Equal(["first", "second", "third"], pressed);
    }

    [Fact]
    public void Shortcuts_press_what_the_player_could_click()
    {
        AddButton("map", 100, 400).Shortcut = KeyCode.Return;
        Host.PressKey(KeyCode.Return);
        // The image covers the whole stage and takes the pointer, so "map" could no longer be
        // clicked and its shortcut stays silent. The buttons added after it lie above it and work.
        Add<Image>(0, 0, 720, 1280).RaycastTarget = true;
        Host.PressKey(KeyCode.Return);
        AddButton("popup", 100, 400).Shortcut = KeyCode.Return;
        AddButton("close", 600, 900).Shortcut = KeyCode.Escape;
        Host.PressKey(KeyCode.Return);
        Host.PressKey(KeyCode.Escape);

        Assert.Equal(["map", "popup", "close"], pressed);
    }

    /// <summary>
    /// Closing the sheet uncovers "give up", which has the same shortcut but is final. A second
    /// Escape after 0.3 is too early for it, one after 0.5 counts. In the held case the sheet goes
    /// while the key is down, and the release must not press what has come to light.
    /// </summary>
    [Theory]
    [InlineData(0.3, false, "close")]
    [InlineData(0.5, false, "close, give up")]
    [InlineData(0.5, true, "")]
    public void Escape_gives_nothing_up_unless_it_went_down_on_it_after_a_rest(double rest, bool isHeld, string expected)
    {
        var lower = AddButton("give up", 100, 400);
        (lower.Shortcut, lower.IsFinal) = (KeyCode.Escape, true);
        var sheet = Add<Image>(0, 0, 720, 1280);
        sheet.RaycastTarget = true;
        var close = AddButton("close", 600, 900);
        close.Shortcut = KeyCode.Escape;
        // Added to the handler that AddButton set, so the name is still written down before the
        // sheet goes.
        close.OnClick += CloseSheet;

        Host.Send(InputEvent.KeyPress(KeyCode.Escape));
        if (isHeld) CloseSheet();
        Host.Wait(0.1);
        Host.Send(InputEvent.KeyRelease(KeyCode.Escape));
        if (!isHeld)
        {
            Host.Wait(rest);
            Host.PressKey(KeyCode.Escape);
        }
        Assert.Equal(expected, string.Join(", ", pressed));

        void CloseSheet()
        {
            sheet.SceneObject.Destroy();
            close.SceneObject.Destroy();
        }
    }

    /// <summary>The desktop lets go of all keys before it tells that the focus is lost.</summary>
    [Fact]
    public void Another_window_that_comes_up_presses_no_Escape()
    {
        var (devices, queue) = (new InputState(), new InputQueue());
        queue.Add(InputEvent.KeyPress(KeyCode.Escape));
        devices.Advance(queue);
        queue.Add(InputEvent.KeyRelease(KeyCode.Escape));
        // Release and loss of focus arrive in the same Advance. The key must end up neither held
        // nor released, or the release would look like a real one.
        queue.Add(new InputEvent(InputKind.FocusLost));
        devices.Advance(queue);
        Assert.Equal((false, false), (devices.IsHeld(KeyCode.Escape), devices.WasReleased(KeyCode.Escape)));
    }

    [Fact]
    public void A_field_takes_typing_until_Enter()
    {
        var field = Add<InputField>(100, 600, 300, 60);
        var ended = new List<string>();
        (field.OnEndEdit, field.CharacterLimit) = (ended.Add, 12);
        AddButton("main", 100, 400).Shortcut = KeyCode.Return;

        // The field has no focus before the click, so this text goes nowhere.
        Host.Type("lost");
        Host.Click(new Vector2(200, 630));
        Host.Type("Anna Maria");
        // Control and Backspace take the last word and leave "Anna ". Then H replaces the selected
        // A, and the copied "Hnna " is pasted at the end, which makes 10 of the 12 characters
        // allowed.
        Host.PressKey(KeyCode.Backspace, KeyModifiers.Control);
        Host.PressKey(KeyCode.Home);
        Host.PressKey(KeyCode.Right, KeyModifiers.Shift);
        Host.Type("H");
        Host.PressKey(KeyCode.A, KeyModifiers.Control);
        Host.PressKey(KeyCode.C, KeyModifiers.Control);
        Host.PressKey(KeyCode.End);
        Host.PressKey(KeyCode.V, KeyModifiers.Control);
        Assert.Equal("Hnna Hnna ", field.Value);
        // The emoji takes five UTF-16 units and only two are free. It is not cut apart, and the x
        // behind it is not let in either.
        Host.Type("👩‍👧x");
        Assert.Equal("Hnna Hnna ", field.Value);
        // While the field is being edited Return belongs to it, so the "main" button with the same
        // shortcut is not pressed.
        Host.PressKey(KeyCode.Return);

        Assert.Equal(["Hnna Hnna "], ended);
        Assert.Empty(pressed);

        AddButton("close", 600, 900).Shortcut = KeyCode.Escape;
        Host.Click(new Vector2(200, 630));
        Host.Type("!");
        // The first Escape ends the editing and takes back the "!"; only the second one reaches
        // the "close" button.
        Host.PressKey(KeyCode.Escape);
        Assert.Equal("Hnna Hnna ", field.Value);
        Assert.Empty(pressed);
        Host.PressKey(KeyCode.Escape);
        Assert.Equal(["close"], pressed);
    }

    [Fact]
    public void What_is_pasted_is_cut_to_the_fields_length()
    {
        var field = Add<InputField>(100, 600, 300, 60);
        Host.Click(new Vector2(200, 630));
        // No limit is set in this test, so the field's default one has to cut the text.
        Clipboard.Text = new string('x', 3_000_000);
        Host.PressKey(KeyCode.V, KeyModifiers.Control);
        Assert.Equal(field.CharacterLimit, field.Value.Length);
    }

    private Button AddButton(string name, float x, float y)
    {
        var button = Add<Button>(x, y, 100, 60, name: name);
        button.OnClick = () => pressed.Add(name);
        return button;
    }
}
