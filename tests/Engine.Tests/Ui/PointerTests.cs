/*
 * Checks which control the pointer reaches, and when a press and a release make a click. Each test
 * lays out controls, plays moves, presses and releases through Host, and compares the counter
 * "clicks", which the buttons from AddButton raise. Input is handled as frames pass, so the tests
 * step or wait between events where the order of frames matters. Two small components at the end
 * serve as a raycast filter and as a counter of entering and leaving.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class PointerTests : UiTest
{
    private int clicks;

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button()
    {
        AddButton(100, 100, 200, 80);
        Host.Click(new Vector2(150, 140));
        Assert.Equal(1, clicks);

        // The press lands on the button, but the release comes in empty space, so the count stays
        // as it was.
        Host.MoveTo(new Vector2(150, 140));
        Host.Press();
        Host.Step();
        Host.MoveTo(new Vector2(500, 500));
        Host.Release();
        Host.Step(3);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_click_shorter_than_a_frame_counts()
    {
        AddButton(100, 100, 200, 80);
        Host.MoveTo(new Vector2(150, 140));
        // No frame passes between press, release and the move away. The click must count at the
        // place where it was made, not where the pointer is when the frame comes.
        Host.Press();
        Host.Release();
        Host.MoveTo(new Vector2(600, 900));
        Host.Step(3);
        Assert.Equal(1, clicks);
    }

    /// <summary>Another window has come up, or the stage has another place on the screen.</summary>
    [Theory]
    [InlineData(InputKind.FocusLost)]
    [InlineData(InputKind.Resized)]
    public void What_the_window_takes_out_of_the_hand_is_neither_clicked_nor_dragged_on(InputKind kind)
    {
        var button = AddButton(100, 100, 200, 80);
        var slider = Add<Slider>(100, 400, 400, 80);
        var place = new Vector2(150, 140);
        Host.Click(place);
        // The click is already complete, so the event must not take it back.
        Host.Send(new InputEvent(kind));
        Assert.Equal(1, clicks);

        // The pause keeps the next press from counting as the second half of a double click.
        Host.Wait(1);
        Host.Press();
        Host.Step();
        // The event comes while the button is held down. It ends the press and the touch at once,
        // so the later release finds nothing to click.
        Host.Send(new InputEvent(kind));
        Assert.Equal((1, false, 0), (clicks, button.IsPressed, InputState.Current.TouchCount));
        Host.Release();
        Host.Step();
        Assert.Equal(1, clicks);

        Host.MoveTo(new Vector2(300, 440));
        Host.Press();
        Host.Step();
        float before = slider.Value;
        // The same during a drag: the slider keeps its value although the pointer moves on with
        // the button still down.
        Host.Send(new InputEvent(kind));
        Host.MoveTo(new Vector2(450, 440));
        Host.Step();
        Assert.Equal(before, slider.Value);
        Host.Release();
        // A fresh click works again, so nothing of the interrupted press has stayed behind.
        Host.Click(place);
        Assert.Equal(2, clicks);
    }

    /// <summary>A popup may open under the hand, or leave something else there.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(30, 1)]
    public void The_second_half_of_a_double_click_never_hits_what_has_just_come_there(int pause, int hits)
    {
        int strays = 0;
        var place = new Vector2(150, 140);
        AddButton(100, 100, 200, 80);
        Host.Click(place);
        // The new button is added later and lies exactly above the one just clicked. After 2
        // frames a press there is swallowed, after 30 frames it counts.
        Add<Button>(100, 100, 200, 80).OnClick = () => strays++;
        Host.Step(pause);
        Host.MoveTo(place);
        Host.Press();
        Host.Step();
        // Even a press that will be swallowed is over the interface, so the game behind must not
        // take it for its own.
        Assert.True(EventSystem.Current!.IsPointerOverUi());
        Host.Release();
        Host.Step();
        Assert.Equal((1, hits), (clicks, strays));
    }

    [Fact]
    public void What_lies_above_takes_the_pointer()
    {
        AddButton(100, 100, 200, 80);
        // An image is no raycast target unless told so, and therefore lets this first click
        // through.
        var cover = Add<Image>(0, 0, 720, 1280);
        var place = new Vector2(150, 140);
        Host.Click(place);
        Assert.Equal(1, clicks);

        cover.RaycastTarget = true;
        Host.Click(place);
        Assert.Equal(1, clicks);

        // The group overrules the image's own RaycastTarget, so the button below is reached again.
        cover.SceneObject.Add<CanvasGroup>().BlocksRaycasts = false;
        Host.Click(place);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_canvas_of_a_higher_layer_comes_first_and_its_receiver_can_be_switched_off()
    {
        SortingLayers.Define("Default", "Popups");
        int above = 0;
        // This canvas is added before the plain button and would lie below it by order alone; its
        // sorting layer brings it to the front.
        var inner = Add<Canvas>(0, 0, 720, 1280);
        (inner.OverrideSorting, inner.SortingLayer) = (true, "Popups");
        Add<Button>(100, 100, 200, 80, (RectTransform)inner.Transform).OnClick = () => above++;
        AddButton(100, 100, 200, 80);
        var place = new Vector2(150, 140);

        Host.Click(place);
        Assert.Equal((0, 1), (clicks, above));

        var receiver = inner.SceneObject.Add<PointerReceiver>();
        // With its receiver off, the whole inner canvas is passed over and the click falls to the
        // button beneath.
        receiver.Enabled = false;
        // Or it would be a double click.
        Host.Wait(0.5);
        Host.Click(place);
        Assert.Equal((1, 1), (clicks, above));
    }

    [Fact]
    public void Masks_and_filters_cut_holes()
    {
        // The mask shows x from 100 to 300, while the button inside reaches to 500. A click at 350
        // hits the button's rectangle but not the visible part.
        var window = Add<Mask>(100, 100, 200, 100);
        var button = Add<Button>(0, 0, 400, 100, (RectTransform)window.Transform);
        button.OnClick = () => clicks++;
        Host.Click(new Vector2(350, 150));
        Assert.Equal(0, clicks);
        Host.Click(new Vector2(250, 150));
        Assert.Equal(1, clicks);

        // The filter narrows the mask's area further: 250 is now refused and 150 still goes
        // through.
        window.SceneObject.Add<LeftHalfOnly>();
        Host.Click(new Vector2(250, 150));
        Assert.Equal(1, clicks);
        Host.Click(new Vector2(150, 150));
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_button_in_a_group_that_is_switched_off_does_nothing_but_still_covers()
    {
        AddButton(100, 100, 200, 80);
        var group = Add<CanvasGroup>(0, 0, 720, 1280);
        var above = Add<Button>(100, 100, 200, 80, (RectTransform)group.Transform);
        above.OnClick = () => Assert.Fail("It is switched off.");
        // The button above still catches the pointer, so the click is lost rather than handed to
        // the one below.
        group.Interactable = false;
        Host.Click(new Vector2(150, 140));
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_faulty_handler_stops_nobody()
    {
        var button = AddButton(100, 100, 200, 80);
        // The exception must not come out of Host.Click, nor leave the button in a state in which
        // the next click fails.
        button.OnClick = () => throw new InvalidOperationException("broken");
        Host.Click(new Vector2(150, 140));
        button.OnClick = () => clicks++;
        Host.Click(new Vector2(150, 140));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Entering_and_leaving_are_told_once_to_all_above()
    {
        // On the stage "inner" spans x from 150 to 250 and "aside" from 270 to 370, both inside
        // the outer rectangle. Going from one to the other is no leaving for the outer one, so it
        // counts a single entry.
        var outer = Add<HoverCounter>(100, 100, 300, 300);
        var inner = AddButton(50, 50, 100, 100, (RectTransform)outer.Transform);
        var aside = AddButton(170, 50, 100, 100, (RectTransform)outer.Transform);

        Host.MoveTo(new Vector2(200, 200));
        Host.Step(2);
        Assert.True(inner.IsHovered);
        Host.MoveTo(new Vector2(300, 200));
        Host.Step(2);
        Assert.Equal((false, true, 1, 0), (inner.IsHovered, aside.IsHovered, outer.Entered, outer.Left));
        Host.MoveTo(Vector2.Zero);
        Host.Step();
        Assert.Equal((1, 1), (outer.Entered, outer.Left));
    }

    [Fact]
    public void The_held_left_button_is_also_a_finger_that_is_over_the_interface()
    {
        AddButton(100, 100, 200, 80);
        Host.MoveTo(new Vector2(150, 140));
        Host.Step();
        // A mouse that only hovers is no finger, so there is no touch and finger 0 is over
        // nothing.
        Assert.Equal(0, InputState.Current.TouchCount);
        Assert.False(EventSystem.Current!.IsPointerOverUi(0));

        Host.Press();
        Host.Step();
        Assert.Equal(TouchPhase.Began, InputState.Current.Touches[0].Phase);
        Assert.True(EventSystem.Current.IsPointerOverUi(0));

        Host.Release();
        Host.Step();
        Assert.Equal(TouchPhase.Ended, InputState.Current.Touches[0].Phase);
        Assert.Equal(1, clicks);
        // The ended touch is reported for one frame and gone in the next.
        Host.Step();
        Assert.Equal(0, InputState.Current.TouchCount);
    }

    /// <summary>
    /// With a parent, x and y count from the parent's lower left corner.
    /// </summary>
    private Button AddButton(float x, float y, float width, float height, RectTransform? parent = null)
    {
        var button = Add<Button>(x, y, width, height, parent);
        button.OnClick = () => clicks++;
        return button;
    }

    private sealed class LeftHalfOnly : Component, IRaycastFilter
    {
        /// <summary>
        /// Screen x 200 is the middle of the mask that the test puts at 100 to 300.
        /// </summary>
        public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera) => screenPoint.X < 200;
    }

    private sealed class HoverCounter : Component, IPointerEnterHandler, IPointerExitHandler
    {
        public int Entered { get; private set; }

        public int Left { get; private set; }

        public void OnPointerEnter(PointerEventData eventData) => Entered++;

        public void OnPointerExit(PointerEventData eventData) => Left++;
    }
}
