/*
 * Plays the whole game and handles the map as a player would, by finger, wheel and keys, and then
 * by wins that arrive while it is open. A test begins with ComeTo, which loads the levels and
 * opens the map, and then mostly compares BottomEdge, the lower edge of the view, before and after
 * an input. Time passes only through Host, so a test sets the length of its frames itself. Flow
 * tells whether a popup or a step is under way. Errors that a test provokes on purpose must be
 * cleared before it ends, as Dispose demands an empty list.
 */
using System.Numerics;
using System.Reflection;
using Noxa.StateFlow;

namespace Noxa.Tests.Map;

public sealed class MapTests : MapRun
{
    private static readonly Vector2 Beside = new(200, 640);

    [Fact]
    public void TheMapFollowsTheFingerGlidesOnAndStopsAtItsEnds()
    {
        ComeTo(30);
        float before = BottomEdge;
        Host.MoveTo(Beside);
        Host.Press();
        Host.Step();
        // A press without a movement leaves the map exactly where it was.
        Assert.Equal(before, BottomEdge);
        Host.MoveTo(Beside - new Vector2(0, 200));
        Host.Step();
        // 200 pixels of the finger are 2 units of the map, so 100 pixels make one unit. Moving to
        // a smaller y raises the edge.
        Assert.Equal(before + 2, BottomEdge, 0.05);
        Host.Release();
        Host.Wait(2);
        float rest = BottomEdge;
        // The hand accounts for 2 units; at least 2 more must come from gliding on after the
        // release.
        Assert.InRange(rest, before + 4, before + 40);
        Host.Step(5);
        Assert.Equal(rest, BottomEdge);
        Assert.False(Flow.instance!.IsBusy);

        for (int i = 0; i < 12; i++) Host.Drag(new Vector2(200, 100), new Vector2(200, 1100));
        Host.Wait(2);
        Assert.Equal(0, BottomEdge, 0.001);
        // One drag covers 1000 pixels, or 10 units, even without a glide, so 24 of them exceed the
        // height of the map by far.
        for (int i = 0; i < 24; i++) Host.Drag(new Vector2(200, 1100), new Vector2(200, 100));
        Host.Wait(2);
        // The upper edge has to reach the end of the third land, 3 * 20.48 = 61.44, and may go
        // only a little beyond it.
        Assert.InRange(BottomEdge + 2 * Map.HalfHeight, 61.44, 70);
        Assert.False(Map.IsBusy);
    }

    /// <summary>Click, flick and catch, at any pace of the frames. What is meant is one of them, and only that happens.</summary>
    [Fact]
    public void AnyHandIsUnderstood()
    {
        ComeTo(30);
        // The fixed seed repeats the same 60 rounds on each run. One more draw anywhere in the
        // loop changes the rounds that follow it.
        var random = new System.Random(7);
        int clicks = 0;
        MapController.OnMapClicked += _ => clicks++;
        for (int i = 0; i < 60; i++)
        {
            double rate = random.GetItems([60, 30, 15, 10], 1)[0];
            string doing = $"{i}, at {rate} frames a second";
            Host.FrameTime = 1 / rate;
            Map.Scroll(0);
            Map.ScrollToLevelImmediate(new Level(30));
            // The map settles before the place is noted and the clicks are set to 0, so nothing of
            // the last round counts in this one.
            Host.Wait(0.5);
            (float start, clicks) = (BottomEdge, 0);
            // About a third of the rounds are clicks by an unsteady hand: up to 6 pixels off on
            // each axis, held for less than 0.2 seconds. They must still count as exactly one
            // click.
            if (random.Next(3) == 0)
            {
                Flick(new Vector2(random.Next(-6, 7), random.Next(-6, 7)), random.NextDouble() / 5);
                Assert.True(clicks == 1, $"No click: {doing}");
                continue;
            }

            // The second factor is -1 or 1, so the flick goes 120 to 249 pixels up or down.
            int way = random.Next(120, 250) * (random.Next(2) * 2 - 1);
            Flick(new Vector2(0, way), 0.05 + random.NextDouble() / 14);
            Host.Wait(random.NextDouble() / 6);
            // It stands before a land that is still being loaded.
            if (!Map.OkToMove) continue;
            bool isCaught = random.Next(2) == 0;
            // A flick of no length is a press on the gliding map. It has to stop the map and must
            // not count as a click.
            if (isCaught) Flick(Vector2.Zero, random.NextDouble() / 5);
            float left = BottomEdge;
            Host.Wait(0.5);
            // The sign makes travel along the flick positive in both directions. With a way of
            // -200 and an edge that rises from 10 to 11, it is (10 - 11) * -1 = 1.
            float gone = (left - BottomEdge) * Math.Sign(way);
            Assert.True(clicks == 0, $"A click: {doing}");
            Assert.True(isCaught ? gone == 0 : gone > 0.2f, $"From {start} to {left} and by {gone}: {doing}");
        }

        void Flick(Vector2 way, double seconds) => Host.Flick(Beside, Beside + way, seconds, random.NextDouble());
    }

    [Fact]
    public void AThrowCarriesTheMapAsFarAtAnyPaceOfTheFrames()
    {
        ComeTo(30);
        var random = new System.Random(5);
        float usual = Throw(() => 1 / 60.0);
        // The hand alone moves the map by 600 * 0.5 = 300 pixels, or 3 units; what lies above that
        // is the glide.
        Assert.InRange(usual, 3, 5);
        foreach (double rate in new double[] { 10, 15, 30, 120, 144 }) Assert.Equal(usual, Throw(() => 1 / rate), 0.03 * usual);
        // Here each frame has its own length, between 1 and about 68 milliseconds.
        Assert.Equal(usual, Throw(() => 0.001 + random.NextDouble() / 15), 0.03 * usual);

        // A hand of an even pace, which lets go in full swing.
        float Throw(Func<double> frame)
        {
            const double speed = 600, end = 0.5;
            Map.Scroll(0);
            Map.ScrollToLevelImmediate(new Level(30));
            float start = BottomEdge;
            Host.MoveTo(Beside);
            Host.Press();
            Host.Step();
            for (double passed = 0; passed < end;)
            {
                // The last frame is cut so that the hand lets go after half a second at any rate:
                // at 15 frames a second, seven whole frames make 0.467 and the eighth lasts 0.033.
                // The tiny surplus lifts the sum over the end, so that rounding can't leave
                // another, minute frame.
                Host.FrameTime = Math.Min(frame(), end - passed + 1e-9);
                passed += Host.FrameTime;
                // The place follows from the time passed and not from the number of frames, which
                // keeps the hand at the same speed at each rate.
                Host.MoveTo(Beside - new Vector2(0, (float)(speed * passed)));
                Host.Step();
            }
            Host.Release();
            for (double rest = 0; rest < 2; rest += Host.FrameTime)
            {
                Host.FrameTime = frame();
                Host.Step();
            }
            return BottomEdge - start;
        }
    }

    [Fact]
    public void WhoHasDrawnTheMapIntoPlaceMayClickAtOnceAtAnyPaceOfTheFrames()
    {
        ComeTo(30);
        foreach (double rate in new double[] { 60, 30, 15 })
        {
            Host.FrameTime = 1 / rate;
            // This is a slow drag of 150 pixels a second. The click follows without a wait and
            // must open the pin, not be spent on catching a glide.
            Host.Drag(Beside, Beside + new Vector2(0, 120), seconds: 0.8);
            Host.Click(FindPin(28));
            Assert.True(Flow.instance!.IsBusy, $"No click at {rate} frames a second");
            ClosePopups();
        }
    }

    [Fact]
    public void AtItsFootTheMapTakesClicksHoweverQuicklyItGotThere()
    {
        ComeTo(6);
        Host.Flick(Beside, Beside + new Vector2(0, 400));
        // The click comes as soon as the edge is at 0. Unlike a press on a map in full glide, it
        // must get through to the pin.
        Host.WaitUntil(() => BottomEdge == 0);
        Host.Click(FindPin(3));
        Game.WaitForRest();
        Assert.Equal(3, Assert.IsType<LevelPopup>(Flow.instance!.CurrentAction).Level.ToInt());
    }

    [Theory]
    [InlineData(InputKind.FocusLost)]
    [InlineData(InputKind.Resized)]
    public void AWindowThatTakesTheMapOutOfTheHandOpensNothingAndTheNextDragDoesntLeap(InputKind kind)
    {
        ComeTo(30);
        float home = BottomEdge;
        // The press lies on an open pin, so a release that still counted as a click would open a
        // popup and show up in Flow.
        Host.MoveTo(OnStage(FindPin(30).Transform));
        Host.Press();
        Host.Step();
        Host.Send(new InputEvent(kind));
        Host.Release();
        Host.Wait(1);
        Assert.Equal((home, false), (BottomEdge, Flow.instance!.IsBusy));

        Host.MoveTo(Beside);
        Host.Press();
        // The new press is at another place than the old one. Had the map kept the old grip, it
        // would leap by the distance between them.
        Host.Step(3);
        Assert.Equal(home, BottomEdge);
    }

    /// <summary>A new land begins with a single level.</summary>
    [Theory]
    [InlineData(41)]
    [InlineData(59)]
    [InlineData(60)]
    public void TheWayEndsBehindTheLastLevelWhereverThatStands(int last)
    {
        // The player stands on the last level there is, since the content ends with the same
        // number.
        ComeTo(last, last);
        for (int i = 0; i < 24; i++) Host.Drag(new Vector2(200, 1100), new Vector2(200, 100));
        Host.Wait(2);
        float pin = Host.Find($"Level{last}Pin").Transform.Position.Y;
        Assert.InRange(BottomEdge + 2 * Map.HalfHeight - pin, 6, 11);
        // The next land stays where this one ends.
        Assert.Equal(20.48f * 3.5f, Host.Find("ComingSoon/Background").Transform.Position.Y, 0.001);
    }

    [Fact]
    public void WheelAndKeysTravelTooAndLeadBack()
    {
        ComeTo(30);
        float home = BottomEdge;
        Host.MoveTo(Beside);
        // One notch moves the map by MouseWheelSpeed pixels, which the division turns into units.
        Host.TurnWheel(new Vector2(0, 1));
        Assert.Equal(home + Map.MouseWheelSpeed / Sprite.PixelsPerUnit, BottomEdge, 0.01);
        Host.PressKey(KeyCode.PageUp);
        Host.Wait(2);
        Assert.InRange(BottomEdge - home, 8, 14);
        // Home leads back to the player's level, and Return then opens that level's popup.
        Host.PressKey(KeyCode.Home);
        Host.Wait(2);
        Assert.Equal(home, BottomEdge, 0.02);
        Host.PressKey(KeyCode.Return);
        Game.WaitForRest();
        Assert.Equal(30, Assert.IsType<LevelPopup>(Flow.instance!.CurrentAction).Level.ToInt());
    }

    [Fact]
    public void ALeapIntoALandThatIsNotThereYetArrivesWithTheGroundInView()
    {
        ComeTo(50);
        float goal = BottomEdge;
        Host.MoveTo(Beside);
        foreach (int notches in (int[])[-30, -30, 30])
        {
            Host.TurnWheel(new Vector2(0, notches));
            Host.Wait(4);
            // The goal is cut at the foot of the map, and the next leap is reckoned from the cut
            // value, not from a negative one.
            goal = Math.Max(goal + notches * Map.MouseWheelSpeed / Sprite.PixelsPerUnit, 0);
            Assert.Equal(goal, BottomEdge, 1f);
            var middle = new Vector2(0, BottomEdge + Map.HalfHeight);
            // Single also demands that exactly one land holds the middle of the view: neither a
            // gap nor an overlap would pass.
            var land = Map.GetComponentsInChildren<MapEpisodeAsyncLoader>().Single(it => it.Box.Contains(middle));
            Assert.Equal(MapEpisodeAsyncLoader.State.Loaded, land.CurrentState);
        }
    }

    [Fact]
    public void ATallWindowShowsTheLandsBetweenItsEdgesToo()
    {
        try
        {
            // The window is six times as high as it is wide, so the view reaches over three or
            // four lands at once.
            Screen.Fit(180, 1080);
            ComeTo(30);
            Host.Wait(2);
            var view = new Rect(0, BottomEdge, 1, 2 * Map.HalfHeight);
            var seen = Map.GetComponentsInChildren<MapEpisodeAsyncLoader>().Where(it => it.Box.Overlaps(view)).ToList();
            Assert.InRange(seen.Count, 3, 4);
            Assert.All(seen, land => Assert.True(land.IsLoaded));
        }
        finally
        {
            // Screen is static and outlives the test, so the usual size has to come back even
            // after a failure.
            Screen.Fit(Screen.Width, Screen.Height);
        }
    }

    [Fact]
    public void OpenPinsAndTheBeaconOfferTheirLevelsAndClosedOnesNothing()
    {
        ComeTo(12);
        // Level 14 lies ahead of the player at 12 and is still closed. Below, 9 is already won,
        // and the beacon stands for the current level.
        Host.Click(FindPin(14));
        Host.Wait(1);
        Assert.False(Flow.instance!.IsBusy);
        foreach (var (thing, level) in new[] { (FindPin(9), 9), (Host.Find("Map/Play"), 12) })
        {
            Host.Click(thing);
            Game.WaitForRest();
            Assert.Equal(level, Assert.IsType<LevelPopup>(Flow.instance.CurrentAction).Level.ToInt());
            ClosePopups();
        }
    }

    /// <summary>The card keeps copies down to a quarter of a picture; what is drawn much smaller still gets ragged edges.</summary>
    [Fact]
    public void NoPictureOfAPinIsFarTooLargeForIt()
    {
        ComeTo(12);
        var pictures = FindPin(9).GetComponentsInChildren<SpriteRenderer>(includeInactive: true);
        // Two points one unit apart, projected to the screen, give the pixels of a unit.
        float unit = Map.MapCamera.WorldToScreen(Vector3.UnitX).X - Map.MapCamera.WorldToScreen(Vector3.Zero).X;
        // The quotient is texture pixels for each pixel on the screen: below 1 the picture would
        // be enlarged, and 4 is the quarter named above.
        Assert.All(pictures, it => Assert.InRange(it.Sprite!.Texture.Width / (it.Bounds.Width * it.Sprite.Filled.Width * unit), 1, 4));
    }

    [Fact]
    public void ThePlayerMovesOnWhenTheGateOpensAndTheCloudsAreGone()
    {
        ComeTo(20);
        var gate = Host.Find<EpisodeLockConfigurator>();
        var clouds = Host.Find("Episode2").GetComponentInChildren<EpisodeCloudsConfigurator>()!;
        int count = clouds.Transform.ChildCount;
        Assert.True(count > 0);
        // Level 20 closes its episode. With an hour still to wait, the win leaves the player at
        // 20, with the gate shown and the clouds in place.
        Win(20, secondsToUnlock: 3600);
        Host.Wait(2);
        Assert.Equal((20, true, true), (Progress.CurrentLevel.ToInt(), gate.SceneObject.Active, gate.Arrow.Active));
        Assert.Equal(count, clouds.Transform.ChildCount);

        // The clock leaps over the whole hour; the 6 seconds are for the gate, the clouds and the
        // figure's walk.
        Host.Clock.UtcNow += TimeSpan.FromHours(1);
        Host.Wait(6);
        Assert.Equal(21, Progress.CurrentLevel.ToInt());
        Assert.False(gate.SceneObject.Active);
        Assert.Equal(0, clouds.Transform.ChildCount);
        // It makes room for the sign beside the pin, if there is one.
        var room = new Vector2(Map.GetHintSideOffset(new Level(21)).X * Sprite.PixelsPerUnit, 0);
        var (figure, pin) = (OnStage(Host.Find<MapAvatar>()), OnStage(FindPin(21).Transform));
        Assert.True(Vector2.Distance(figure, pin + room) < 1, $"The figure stands at {figure}, the pin at {pin}.");
        Assert.InRange(pin.Y, 200, 1080);
    }

    [Fact]
    public void NobodyWaitsForAStepThatFails()
    {
        ComeTo(12);
        var stumbler = new SceneObject("Stumbler").With<Stumbler>();
        // The stumbler hangs below the map, so the step of the map calls it as one of its movers.
        stumbler.Transform.SetParent(Map.Transform);
        Win(12);
        var step = new MapProgressAnimation();
        Flow.instance!.QueueAction(step);
        Host.WaitUntil(() => step.IsDone);
        Assert.Single(Game.Errors, error => error.Contains("stumbled"));
        // The expected error is taken out here, or Dispose would fail the test.
        Game.Errors.Clear();

        stumbler.Destroy();
        Win(13);
        Host.Wait(3);
        // The figure stands beside the pin by the hint's offset, given in units and so turned into
        // pixels before it is taken off.
        Assert.Equal(OnStage(FindPin(14).Transform).X,
            OnStage(Host.Find<MapAvatar>()).X - Map.GetHintSideOffset(new Level(14)).X * Sprite.PixelsPerUnit, 1.0);
    }

    [Fact]
    public void TheStepIsShownToItsEndWhateverIsSavedMeanwhile()
    {
        ComeTo(12);
        Win(12);
        var step = new MapProgressAnimation();
        Flow.instance!.QueueAction(step);
        Host.Wait(0.3);
        // The save falls into the middle of the running step, 0.3 seconds after it was queued.
        Progress.Save();
        Host.WaitUntil(() => step.IsDone);
        var figure = Host.Find<MapAvatar>();
        Assert.Equal((13, false), (figure.Level.ToInt(), figure.PendingAnimation));
    }

    [Fact]
    public void AwayFromTheMapNobodyWaitsForItAndItsTutorialHearsNoClicks()
    {
        ComeTo(12);
        // Reflection reaches the non-public field that holds the listeners; null means that nobody
        // listens any more.
        var clicks = typeof(MapController).GetField(nameof(MapController.OnUiButtonClicked), BindingFlags.Static | BindingFlags.NonPublic)!;
        Assert.NotNull(clicks.GetValue(null));
        Game.Click("Map/Play", "Panel/Play");
        Assert.Null(clicks.GetValue(null));

        // Without a map there is nothing to animate, so both actions must be over within five
        // frames instead of holding up the queue.
        Flow.instance!.QueueAction(new MapProgressAnimation());
        Flow.instance.QueueAction(new AnimateContainerContent());
        Host.Step(5);
        Assert.False(Flow.instance.IsBusy);
    }

    [Fact]
    public void AnArrowThatIsHeldMovesTheListOfEpisodesOnToItsEnd()
    {
        ComeTo(12);
        Game.Click("SafeArea/MiniMap");
        // The game's episodes all fit into the popup: a lower window needs the arrows.
        var popup = Host.Find<MiniMapPopupConfigurator>();
        var list = popup.MiniMapView.ScrollRect;
        Assert.False(popup.Arrows!.Active);
        popup.Arrows.Active = true;
        popup.Arrows.Transform.Parent!.Height(300);
        Host.Step(2);
        // 0 is the lower end of the list and 1 the upper.
        list.VerticalNormalizedPosition = 0;
        // An arrow that leads nowhere takes no press; this one learns in the next frame that it leads somewhere.
        Host.Step();

        Host.PressOn(Host.Find("Layers/Up"));
        Host.Step(2);
        // The first move takes a third of the way; holding the arrow on brings the list to 1,
        // where Up can no longer be pressed.
        Assert.Equal(1 / 3.0, list.VerticalNormalizedPosition, 0.01);
        Host.Wait(0.5);
        Assert.Equal(1, list.VerticalNormalizedPosition, 0.01);
        Assert.Equal((false, true), (CanBePressed("Up"), CanBePressed("Down")));

        bool CanBePressed(string arrow) => Host.Find($"Layers/{arrow}").GetComponent<Button>()!.Interactable;
    }

    [Fact]
    public void AWindowThatGrowsHigherShowsMoreOfTheRoadAndNothingBelowIt()
    {
        ComeTo(2);
        Assert.Equal(0, BottomEdge, 0.001);
        float before = Map.HalfHeight;
        Screen.Fit(720, 1600);
        try
        {
            Host.Wait(1);
            // The width stays and the height grows: 1600 is 1.25 times 1280.
            Assert.Equal(before * 1.25, Map.HalfHeight, 0.001);
            Assert.Equal(0, BottomEdge, 0.001);
            Assert.Equal(0, Map.MapCamera.VisibleWorld.Y, 0.001);
        }
        finally
        {
            Screen.Fit(Screen.Width, Screen.Height);
        }
    }

    [Fact]
    public void TheMapRestsWithoutGarbage()
    {
        ComeTo(30);
        Host.Wait(5);
        // The wait before lets the work of arriving pass, so the mean over 120 frames shows the
        // map at rest.
        Assert.InRange(Garbage.Of(() => Host.Step(120)) / 120, 0, 200);
    }

    /// <summary>
    /// Fails in UpdateLevel, to show that the step comes to its end although one mover throws.
    /// </summary>
    private sealed class Stumbler : MapProgressMover
    {
        public override void UpdateLevel() => throw new InvalidOperationException("It stumbled.");

        public override Vector3 GetTargetPosition(Level level) => Vector3.Zero;
    }
}
