/*
 * Checks where Stack and Grid put their children, and how big a stack becomes that hugs its
 * content. The tests change sizes or activity and let a frame pass with Host.Step, or call
 * Layout.RebuildNow, before they read the places.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class LayoutTests : UiTest
{
    [Fact]
    public void A_row_gives_free_room_to_those_that_fill_it()
    {
        // Of the width of 500, padding leaves 460. Less 60, 80 and two gaps of 10, that leaves 300
        // for the middle one. The inactive child takes neither room nor a gap.
        var row = Add<Stack>(0, 0, 500, 100);
        (row.Gap, row.Padding) = (10, 20);
        var parent = (RectTransform)row.Transform;
        var left = Add(0, 0, 60, 40, parent);
        var middle = Add(0, 0, 1, 1, parent);
        (middle.Horizontal, middle.Vertical) = (Sizing.Fill, Sizing.Fill);
        var sleeping = Add(0, 0, 300, 40, parent);
        sleeping.SceneObject.Active = false;
        var right = Add(0, 0, 80, 60, parent);

        Host.Step();

        Assert.Equal(new Rect(20, 30, 60, 40), PlaceOf(left));
        Assert.Equal(new Rect(90, 20, 300, 60), PlaceOf(middle));
        Assert.Equal(new Rect(400, 20, 80, 60), PlaceOf(right));

        // Once active, the child costs 100 and one more gap: 460 - 60 - 100 - 80 - 30 = 190.
        sleeping.SceneObject.Active = true;
        sleeping.SizeDelta = new Vector2(100, 40);
        Host.Step();

        Assert.Equal(190, middle.Size.X, 0.01f);
    }

    [Fact]
    public void A_column_that_hugs_its_content_grows_with_it_through_all_floors()
    {
        var outer = Add<Stack>(0, 0, 300, 0);
        var outerRect = (RectTransform)outer.Transform;
        (outer.IsColumn, outer.Gap, outerRect.Vertical, outerRect.Pivot) = (true, 10, Sizing.Hug, new Vector2(0, 1));
        Add(0, 0, 100, 50, outerRect);
        var inner = Add<Stack>(0, 0, 300, 0, outerRect);
        var innerRect = (RectTransform)inner.Transform;
        (inner.Padding, innerRect.Horizontal, innerRect.Vertical) = (5, Sizing.Fill, Sizing.Hug);
        var item = Add(0, 0, 40, 30, innerRect);

        // The inner stack is 30 plus twice 5 of padding, so 40; the outer one is 50 + 10 + 40 =
        // 100. The inner size has to be settled before the outer one can be.
        Layout.RebuildNow(outerRect);
        Assert.Equal(new Vector2(300, 100), outerRect.Size);

        // Only the innermost item changes, yet the 100 it gains must reach both stacks within one
        // frame.
        item.SizeDelta = new Vector2(40, 130);
        Host.Step();

        Assert.Equal(new Vector2(300, 200), outerRect.Size);
        Assert.Equal(new Vector2(300, 140), innerRect.Size);
    }

    [Fact]
    public void A_grid_breaks_into_rows_and_centres_the_last_one()
    {
        // Three cells of 100 and two gaps of 10 fill the 320 exactly. The fourth item is alone in
        // its row and centred at (320 - 100) / 2 = 110, one cell and one gap lower, at 140 - 70 =
        // 70.
        var grid = Add<Grid>(0, 0, 320, 200);
        (grid.Columns, grid.Gap, grid.Cell) = (3, new Vector2(10, 10), new Vector2(100, 60));
        var items = Enumerable.Range(0, 4).Select(_ => Add(0, 0, 100, 60, (RectTransform)grid.Transform)).ToArray();

        Host.Step();

        Assert.Equal(new Rect(220, 140, 100, 60), PlaceOf(items[2]));
        Assert.Equal(new Rect(110, 70, 100, 60), PlaceOf(items[3]));
    }
}
