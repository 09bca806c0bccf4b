/*
 * Checks dragging, throwing, catching and wheel scrolling of a ScrollArea, and that a button
 * inside it is clicked only when a click was meant. The constructor builds the list that all tests
 * share: a viewport of 400 by 600 with content 2000 high and one button that raises "clicks". The
 * tests move a simulated hand through Host, let time pass and read the content's position and the
 * area's velocity. The last test calls the drag handlers directly.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class ScrollTests : UiTest
{
    private readonly ScrollArea area;
    private readonly RectTransform content;
    private int clicks;

    public ScrollTests()
    {
        area = Add<ScrollArea>(100, 100, 400, 600);
        content = Add(0, 0, 400, 2000, area.Viewport);
        // Anchored and pivoted at its top left, the content has an AnchoredPosition.Y equal to the
        // distance scrolled: 0 at the top, 2000 - 600 = 1400 at the end.
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
        content.AnchoredPosition = Vector2.Zero;
        area.Content = content;
        // With the list at its top the button covers x from 150 to 450 and y from 400 to 600 on
        // the stage. The drags and clicks below aim at it.
        Add<Button>(50, 1700, 300, 200, content).OnClick = () => clicks++;
        Host.Step();
    }

    [Fact]
    public void A_drag_moves_the_list_goes_on_by_itself_and_presses_no_button()
    {
        Assert.Equal(1, area.VerticalNormalizedPosition, 0.001f);
        // The hand starts and ends on the button, and still the drag must not press it.
        Host.Drag(new Vector2(300, 450), new Vector2(300, 600));
        Assert.Equal(0, clicks);
        float dropped = content.AnchoredPosition.Y;
        Assert.InRange(dropped, 130, 160);
        Assert.True(area.Velocity.Y > 100);

        // The throw must carry the list at least 50 further, run out before the end at 1400 and
        // come to a full stop.
        Host.Wait(5);
        Assert.InRange(content.AnchoredPosition.Y, dropped + 50, 1400);
        Assert.Equal(Vector2.Zero, area.Velocity);
    }

    [Fact]
    public void Beyond_the_end_it_gives_way_and_springs_back()
    {
        // The list is at its top and is pulled down by 300. It follows only in part, at most 200,
        // and then returns to 0.
        Host.Drag(new Vector2(300, 600), new Vector2(300, 300));
        Assert.InRange(content.AnchoredPosition.Y, -200, -60);
        Host.Wait(2);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);
    }

    /// <summary>A throw is stopped, also beyond the end. The way back is no throw: whoever presses then has chosen something.</summary>
    [Fact]
    public void A_press_beyond_the_end_stops_a_throw_but_clicks_on_the_way_back()
    {
        Host.Drag(new Vector2(300, 600), new Vector2(300, 300));
        Host.Wait(0.1);
        // The position is below 0 and the speed positive, so the list is on its way back. A click
        // then counts, although the list moves fast.
        Assert.True(area.Velocity.Y > 300);
        Host.Click(new Vector2(300, 500));
        Assert.Equal(1, clicks);

        // 0.8 means 280 from the top. The flick throws the list past that end, where its speed
        // still points outwards, so this press only stops it and the count stays at 1.
        area.VerticalNormalizedPosition = 0.8f;
        Host.Flick(new Vector2(300, 600), new Vector2(300, 400));
        Host.WaitUntil(() => content.AnchoredPosition.Y < 0);
        Assert.True(area.Velocity.Y < -300);
        Host.Click(new Vector2(300, 500));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_wheel_moves_it_and_stops_at_the_end()
    {
        Host.MoveTo(new Vector2(300, 300));
        Host.TurnWheel(new Vector2(0, -2));
        Host.Wait(1);
        Assert.InRange(content.AnchoredPosition.Y, 150, 300);
        // Far more than what is left to scroll. The wheel does not push beyond the end as a finger
        // can.
        Host.TurnWheel(new Vector2(0, -100));
        Host.Wait(2);
        Assert.Equal(0, area.VerticalNormalizedPosition, 0.001f);
        Assert.Equal(1400, content.AnchoredPosition.Y, 0.5f);
    }

    [Theory]
    [InlineData(0, 1, -1)]
    [InlineData(0, -1, 1)]
    [InlineData(0.2f, -1, 1)]
    [InlineData(1, 0, 1)]
    [InlineData(-1, 0.2f, -1)]
    public void A_row_follows_the_wheel_like_a_column_and_fingers_that_slant(float x, float y, int onwards)
    {
        (area.Horizontal, area.Vertical) = (true, false);
        content.SizeDelta = new Vector2(2000, 600);
        // Starting in the middle leaves room in both directions.
        area.HorizontalNormalizedPosition = 0.5f;
        Host.MoveTo(new Vector2(300, 300));
        Host.TurnWheel(new Vector2(x, y));
        Host.Wait(1);
        // Rounding to two decimals takes a shift of less than about 0.005, or 8 of the 1600 units,
        // for none, so a mere tremor would fail.
        Assert.Equal(onwards, Math.Sign(MathF.Round(area.HorizontalNormalizedPosition - 0.5f, 2)));
    }

    /// <summary>A hand feels pixels, however small the stage is in them.</summary>
    [Theory]
    [InlineData(360, 640, 1)]
    [InlineData(720, 1280, 1)]
    [InlineData(1440, 2560, 1)]
    [InlineData(860, 1530, 2)]
    public void A_click_in_a_list_may_tremble(int width, int height, float fineness)
    {
        Screen.Fit(width, height, fineness);
        try
        {
            var place = new Vector2(300, 500);
            Host.MoveTo(place);
            Host.Press();
            Host.Step();
            // The tremble is 9.5 pixels, or 19 at a fineness of 2. Density converts it into the
            // units of the stage.
            Host.MoveTo(place + new Vector2(0, 9.5f * fineness / Screen.Density));
            Host.Step();
            Host.Release();
            Host.Step();
            Assert.Equal(1, clicks);
        }
        finally
        {
            // Screen is shared beyond this test, so it is fitted again even when the assertion
            // fails.
            Screen.Fit(Screen.Width, Screen.Height);
        }
    }

    /// <summary>Click, flick and catch, at any pace of the frames. What is meant is one of them, and only that happens.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Any_hand_is_understood(int walk)
    {
        // The walk number is the seed, so a failed walk can be repeated step by step.
        var random = new System.Random(walk);
        var place = new Vector2(300, 450);
        // Twenty buttons of 100 cover the whole 2000 of the content. Wherever the list stands, a
        // click that slips through is counted.
        for (int i = 0; i < 20; i++) Add<Button>(0, i * 100, 400, 100, content).OnClick = () => clicks++;
        for (int i = 0; i < 40; i++)
        {
            double rate = random.GetItems([60, 30, 15, 10], 1)[0];
            string doing = $"{i} of walk {walk}, at {rate} frames a second";
            Host.FrameTime = 1 / rate;
            // What is left of the last throw is stopped first, then the list is set to the middle,
            // 700 from either end, so that no throw of this round runs into one.
            area.StopMovement();
            area.VerticalNormalizedPosition = 0.5f;
            Host.Wait(1);
            (float start, clicks) = (content.AnchoredPosition.Y, 0);
            if (random.Next(3) == 0)
            {
                // A click that trembles by up to 6 units each way and lasts up to 0.2 seconds. It
                // must count once and leave the list exactly where it was.
                Flick(new Vector2(random.Next(-6, 7), random.Next(-6, 7)), random.NextDouble() / 5);
                Assert.True((clicks, content.AnchoredPosition.Y) == (1, start), $"No click: {doing}");
                continue;
            }

            // 120 to 249 units, up or down with equal chance.
            int way = random.Next(120, 250) * (random.Next(2) * 2 - 1);
            Flick(new Vector2(0, way), 0.05 + random.NextDouble() / 14);
            Host.Wait(random.NextDouble() / 6);
            bool isCaught = random.Next(2) == 0;
            // A press without any way, made while the list is still running, is the catch.
            if (isCaught) Flick(Vector2.Zero, random.NextDouble() / 5);
            float left = content.AnchoredPosition.Y;
            Host.Wait(0.5);
            // The sign makes movement onwards in the direction of the throw positive. A caught
            // list must not move at all, a free one has to go on by more than 30 in half a second.
            float gone = (content.AnchoredPosition.Y - left) * Math.Sign(way);
            Assert.True(clicks == 0, $"A click: {doing}");
            Assert.True(isCaught ? gone == 0 : gone > 30, $"From {start} to {left} and by {gone}: {doing}");
        }

        void Flick(Vector2 way, double seconds) => Host.Flick(place, place + way, seconds, random.NextDouble());
    }

    [Fact]
    public void A_drag_can_begin_again_after_the_content_jumped()
    {
        var drag = new PointerEventData { Position = new Vector2(300, 400) };
        area.OnBeginDrag(drag);
        drag.Position = new Vector2(300, 500);
        area.OnDrag(drag);
        Assert.Equal(100, content.AnchoredPosition.Y, 0.01f);

        // The content jumps from 100 to 400 without the drag knowing. Beginning anew must take 400
        // as its base, so 20 more of the pointer give 420; with the first start still in use it
        // would be 120.
        content.AnchoredPosition += new Vector2(0, 300);
        area.OnBeginDrag(drag);
        drag.Position = new Vector2(300, 520);
        area.OnDrag(drag);
        Assert.Equal(420, content.AnchoredPosition.Y, 0.01f);
    }
}
