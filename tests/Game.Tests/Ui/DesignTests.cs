/*
 * Covers four parts of the interface that decide what is seen or pressed: frames chosen by number
 * or name, a table of visibility per frame, themes, and windows cut into a veil. The tests build
 * small trees of scene objects, enter them, change a property and read the result from the
 * children. Frame numbers start at 1.
 */
using System.Numerics;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests;

public class DesignTests : GameTest
{
    [Fact]
    public void FramesAreChosenByNumberOrByName()
    {
        // The children are the frames in their order: Gold is 1, Silver 2, Bronze 3.
        var switcher = new SceneObject("Trophy").Containing(new SceneObject("Gold"), new SceneObject("Silver"), new SceneObject("Bronze"))
            .Enter().Add<FrameSwitcher>();
        string Shown() =>
            string.Join(" ", switcher.Transform.Children.Where(child => child.SceneObject.Active).Select(child => child.Name));

        Assert.Equal("Gold", Shown());
        // Names match regardless of case, and a number past the last frame has no name.
        switcher.CurrentLabel = "SILVER";
        switcher.UpdateVisibility();
        Assert.Equal(("Silver", 2, null), (Shown(), switcher.Current, switcher.GetFrameName(4)));
        // An unknown name leaves the frame at 2.
        switcher.CurrentLabel = "platinum";
        Assert.Equal(2, switcher.Current);
        // Frame 0 belongs to no child, so nothing shows.
        switcher.Current = 0;
        switcher.UpdateVisibility();
        Assert.Equal("", Shown());
    }

    [Fact]
    public void ATableSaysWhatShowsInWhichFrame()
    {
        var (price, time) = (new SceneObject("Price"), new SceneObject("Time"));
        // The flags stand for frames 1, 2 and 3. Time has just two of them, and the missing third
        // counts as hidden.
        var table = new SceneObject("Offer").Containing(price, time).Enter().Add<PopupFrameCustomizer>(it =>
            (it.TotalFrames, it.Customs) = (3, [new(price, true, true, false), new(time, false, true)]));
        var seen = new List<(int, bool, bool)>();
        for (int i = 0; i < 3; i++)
        {
            // Starting from frame 1 the steps lead to 2, 3 and round to 1; going back from there
            // lands on 3.
            table.NextFrame();
            seen.Add((table.Current, price.Active, time.Active));
        }
        table.PreviousFrame();
        Assert.Equal([(2, true, true), (3, false, false), (1, true, false)], seen);
        Assert.Equal(3, table.Current);
    }

    [Fact]
    public void AThemeDressesWhatItMentionsAndLeavesTheRestAsEver()
    {
        var ornament = Make<Image>("Ornament").With(new ThemeSelector { Category = "ornament" });
        var caption = Write("Sale", Lettering.Caption).With(new ThemeSelector { Category = "Caption" });
        var popup = Make<RectTransform>("Popup").Containing(ornament, caption).SceneObject.Enter().Add<PopupThemeSelector>();
        // Without a theme the ornament is off; the theme gives it a picture and turns it on, while
        // the caption keeps its colour.
        Assert.False(ornament.Enabled);
        popup.CurrentTheme = "HALLOWEEN";
        Assert.Equal(("items/pumpkin", true, Palette.Caption), (ornament.ShownSprite?.Name, ornament.Enabled, caption.Color));
    }

    [Fact]
    public void OnlyWindowsOfAVeilLetPressesThrough()
    {
        var filter = Make<Image>("Veil").Fill().SceneObject.Add<CanvasRaycastFilter>();
        var masks = Make<PopupMasks>("Masks").Fill();
        Canvas("Screen", filter.Containing(masks)).SceneObject.Enter();
        // A valid location means that the veil catches the press, which it does everywhere while
        // there is no window.
        Assert.True(filter.IsRaycastLocationValid(new Vector2(100, 100), null));
        masks.GenerateFromWorld(new Vector3(1, 0, 0), new Vector2(2, 1));
        Frames();
        bool Blocks(float x, float y) => filter.IsRaycastLocationValid(new Vector2(x, y), null);
        // The first two points lie in the window and pass through, the second one near its corner;
        // 355 is just too far left and 700 just too far along the other axis.
        Assert.Equal([false, false, true, true], [Blocks(460, 640), Blocks(360, 690), Blocks(355, 640), Blocks(460, 700)]);
        masks.Clear();
        Frames();
        Assert.True(Blocks(460, 640));
    }
}
