/*
 * Checks how popups feel in use: buttons that answer at once, a veil that stays evenly dark while
 * popups change places, and frames that allocate next to nothing. Each test opens its popups on a
 * ScreenStage of its own and moves time on through the stage's host. The tests of the veil work
 * out how much light reaches the screen, because two veils may lie over each other during a
 * change.
 */
using System.Numerics;
using Noxa.Ui;

namespace Noxa.Tests;

public class PopupFeelTests
{
    /// <summary>
    /// Runs once before the first test, so the builders are known when a stage loads a scene by its
    /// name.
    /// </summary>
    static PopupFeelTests() => Builders.Register(typeof(Widgets).Assembly);

    [Fact]
    public void ButtonsWorkFromTheFirstFrame()
    {
        using var stage = new ScreenStage();
        var popup = stage.Open("PopupSettings");
        int clicks = 0;
        foreach (var button in popup.GetComponentsInChildren<Button>()) button.OnClick += () => clicks++;
        // Just one frame passes, so both clicks come while the popup is still opening.
        stage.Host.Step();
        stage.Host.Click("Close");
        stage.Host.Click("Help");
        Assert.Equal(2, clicks);
        // Escape must run a button's handler too, which makes it the third click.
        stage.Host.PressKey(KeyCode.Escape);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void LeavingTakesThePointerAtOnceAndTheObjectSoon()
    {
        using var stage = new ScreenStage();
        var popup = stage.Open("PopupSettings");
        var motion = popup.GetComponent<PopupMotion>()!;
        stage.Host.WaitUntil(() => motion.IsShown, atMostSeconds: 1);
        motion.Leave();
        // One frame after Leave nothing takes the pointer any more, though the object itself may
        // live on for up to 0.3 seconds.
        stage.Host.Step();
        Assert.Null(EventSystem.Hit(Screen.Stage.Center));
        stage.Host.Wait(0.3);
        Assert.False(popup.IsAlive());
    }

    [Theory]
    [InlineData(5120, 1440)]
    [InlineData(400, 2400)]
    public void AWindowOfAnyShapeIsDarkBehindAPopupAndFeelsNoPointer(int width, int height)
    {
        using var stage = new ScreenStage();
        var veil = stage.Open("PopupSettings").Find("Veil")!;
        try
        {
            // Fit changes the screen for the whole process, so the finally block sets it back for
            // the tests that follow.
            Screen.Fit(width, height);
            stage.Host.Step();
            var (dark, seen) = (UiSpace.OnStage((RectTransform)veil.Transform), Screen.Visible);
            // The two corners lie opposite each other, one unit inside what is seen. A rectangle
            // that holds both covers everything between them. The hit has to be the veil itself,
            // so nothing beneath it can feel the pointer.
            foreach (var corner in (Vector2[])[new(seen.X + 1, seen.Y + 1), new(seen.Right - 1, seen.Top - 1)])
                Assert.Equal((true, veil), (dark.Contains(corner), EventSystem.Hit(corner)));
        }
        finally
        {
            Screen.Fit(Screen.Width, Screen.Height);
        }
    }

    [Fact]
    public void TheScreenStaysDarkUntilTheNextPopupIsThere()
    {
        using var stage = new ScreenStage();
        var first = stage.Open("PopupSettings");
        var place = first.Transform.Parent!;
        stage.Host.Wait(1);
        first.GetComponent<PopupMotion>()!.Leave(isFollowed: true);
        // With a follower announced, a single veil keeps its full strength after the popup has
        // left. As nobody comes here, it must be gone a second later.
        for (double end = Time.Now + 0.3; Time.Now < end; stage.Host.Step()) Assert.Equal(Palette.Veil.A, Assert.Single(Veils()), 0.01f);
        stage.Host.Wait(1);
        Assert.Empty(Veils());

        (first, var second) = (stage.Open("PopupSettings"), stage.Open("PopupSettings"));
        // Each call of Open builds a canvas of its own, so both popups have to be moved to the
        // same place. The second sleeps until the first has left.
        first.Transform.SetParent(place, keepWorldPlace: false);
        second.Active = false;
        stage.Host.Wait(1);
        first.GetComponent<PopupMotion>()!.Leave(isFollowed: true);
        double usual = stage.Host.FrameTime;
        // One frame that lasts a whole second stands between the leaving and the arrival. The
        // waiting veil must not take this for the end of its time.
        stage.Host.FrameTime = 1;
        stage.Host.Step();
        stage.Host.FrameTime = usual;
        second.Transform.SetParent(place, keepWorldPlace: false);
        second.Active = true;
        // Light passes through veils one after the other, so their shares multiply: two veils of
        // 0.5 let 0.25 through and are 0.75 dark together. A little too dark is allowed here, but
        // hardly any lighter.
        for (double end = Time.Now + 0.3; Time.Now < end; stage.Host.Step())
            Assert.InRange(1 - Veils().Aggregate(1f, (light, veil) => light * (1 - veil)), Palette.Veil.A - 0.01f, Palette.Veil.A + 0.1f);

        IEnumerable<float> Veils() =>
            place.SceneObject.GetComponentsInChildren<Image>().Where(it => it.Name == "Veil").Select(it => it.Color.A);
    }

    [Fact]
    public void APopupStepsBackUnderTheOneThatOpensOverIt()
    {
        using var stage = new ScreenStage();
        var first = stage.Open("PopupSettings");
        var (place, look) = (first.Transform.Parent!, first.GetComponent<CanvasGroup>()!);
        stage.Host.Wait(1);
        var second = stage.Open("PopupSettings");
        // The second popup is taken out again, so that the routine can bring it in later in the
        // middle of a frame. Until then the first one is the only popup in this place, and so its
        // motion runs the routine.
        second.Transform.SetParent(null, keepWorldPlace: false);
        place.SceneObject.GetComponentInChildren<PopupMotion>()!.StartRoutine(MoveOver());
        StaysEvenlyDark();
        Assert.Equal(0, look.Alpha, 0.001f);
        second.GetComponent<PopupMotion>()!.Leave();
        StaysEvenlyDark();
        // Once the upper popup has gone, the lower one is back at full strength.
        Assert.Equal((1, false), (look.Alpha, second.IsAlive()));

        // As the game does it: in the middle of a frame, some frames after the popup has woken up.
        System.Collections.IEnumerator MoveOver()
        {
            yield return Wait.Seconds(0.1f);
            second.Transform.SetParent(place, keepWorldPlace: false);
        }

        void StaysEvenlyDark()
        {
            // Checks every frame for 0.7 seconds, as a flicker of a single frame would already be
            // seen.
            for (double end = Time.Now + 0.7; Time.Now < end;)
            {
                stage.Host.Step();
                float light = place.SceneObject.GetComponentsInChildren<PopupMotion>().Aggregate(1f, (passed, popup) => passed * LightThrough(popup));
                Assert.Equal(1 - Palette.Veil.A, light, 0.01f);
            }
        }

        // The popup's own fading weakens its veil: a veil of 0.8 in a popup at half strength lets
        // 1 - 0.8 * 0.5 = 0.6 through. A veil that doesn't reach the corner of the screen lets all
        // light pass.
        static float LightThrough(PopupMotion popup)
        {
            var veil = popup.SceneObject.Find("Veil")!.GetComponent<Image>()!;
            var (corner, covered) = (new Vector2(Screen.Visible.X + 1, Screen.Visible.Y + 1), UiSpace.OnStage(veil.RectTransform));
            return covered.Contains(corner) ? 1 - veil.Color.A * popup.GetComponent<CanvasGroup>()!.Alpha : 1;
        }
    }

    [Fact]
    public void ThePictureOfASettingSwitchesItToo()
    {
        using var stage = new ScreenStage();
        Options.instance = new Options(new PlayerPrefsWrapper());
        var popup = stage.Open("PopupSettings");
        var (picture, toggle) = (popup.GetComponentInChildren<SoundOptionController>()!, popup.GetComponentInChildren<Toggle>()!);
        Options.TriggerChanged();
        // The first round finds the sound on and switches it off by the picture, the second finds
        // it off and switches it on again. That is why it is enabled at the end.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal((i == 0, i == 1), (toggle.IsOn, picture.SceneObject.Find("Image/Disabled")!.Active));
            stage.Host.Click(picture.SceneObject);
        }
        Assert.True(Options.instance.IsSoundEnabled);
    }

    [Theory]
    [InlineData("PopupSettings")]
    [InlineData("StartScreen")]
    public void AScreenMakesNoGarbage(string name)
    {
        using var stage = new ScreenStage();
        stage.Open(name);
        stage.Host.Wait(5);
        // The wait before lets the opening play out, as only a resting screen is measured. Fewer
        // than 120 bytes in 120 frames is less than one byte a frame.
        long made = Garbage.Of(() => stage.Host.Step(120));
        Assert.True(made < 120, $"{made / 120.0:0} bytes a frame");
    }
}
