/*
 * Checks how the window, the screen mapping and the input filters deal with what the system sends.
 * Events are mostly pushed into SDL's process-wide queue and reach the game when Pump is called,
 * so a test pushes, pumps and then looks at the window's state or its Input. The click filter and
 * the frame pacer need no window and are fed with made-up times.
 */
using System.Net.Sockets;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Noxa.Engine;
using SDL;
using static SDL.SDL3;

namespace Noxa.Tests;

public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// The theory sets odd sizes on the static Screen, and xUnit disposes the test object after
    /// each case, so no size leaks into another test.
    /// </summary>
    public void Dispose() => Screen.Fit(Screen.Width, Screen.Height);

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1920, 1080)]
    [InlineData(500, 3000)]
    [InlineData(1, 1)]
    public void TheStageStaysWholeAndCentred(int width, int height)
    {
        Screen.Fit(width, height);
        Assert.True(Screen.Visible.Grow(0.01f).Contains(Screen.Stage));
        Assert.InRange(Vector2.Distance(Screen.Visible.Center, Screen.Stage.Center), 0, 0.01f);
        Assert.Equal(width / (float)height, Screen.Visible.Width / Screen.Visible.Height, 0.001f);
        Assert.InRange(Vector2.Distance(Screen.Stage.Center, Screen.FromPixel(new Vector2(width, height) / 2)), 0, 0.01f);
        Assert.Equal(Screen.Visible.Top, Screen.FromPixel(Vector2.Zero).Y);
    }

    [DrawingFact]
    public void AWindowThatIsGoneLeavesNoTrace()
    {
        Window.InMemory(16, 16).Dispose();
        Assert.Equal((Screen.Width, Screen.Height), (Screen.PixelWidth, Screen.PixelHeight));
    }

    [DrawingFact]
    public void AnOpenGameLetsTheScreenRest()
    {
        using var window = Window.InMemory(16, 16);
        new DesktopApplication().SetUpScreen(mayRotate: false, maySleep: false, 60);
        // The saver has to stay enabled although maySleep is false.
        Assert.True(SDL_ScreenSaverEnabled());
    }

    [DrawingFact]
    public void OnlyAPlayerIsAskedWhetherTheWindowMayClose()
    {
        using var window = Window.InMemory(16, 16);
        int questions = 0;
        // The first question is answered no and the second yes, so the count also tells whether a
        // quit was asked about or simply obeyed.
        window.MayClose = () => ++questions > 1;

        Push(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED } });
        window.Pump();
        Assert.Equal((1, false), (questions, window.IsClosing));
        // On Linux this is the desktop's own end; elsewhere the player can quit without closing the window.
        Push(new SDL_Event { quit = new SDL_QuitEvent { type = SDL_EventType.SDL_EVENT_QUIT } });
        window.Pump();
        Assert.Equal((OperatingSystem.IsLinux() ? 1 : 2, true), (questions, window.IsClosing));
    }

    /// <summary>A desktop that talks Wayland can't be had everywhere; its line can.</summary>
    [DrawingFact]
    public void AWindowWhoseDesktopIsGoneCloses()
    {
        if (!OperatingSystem.IsLinux()) return;
        // A leading zero character gives a Linux socket name outside the file system, and the new
        // Guid keeps runs from colliding.
        var place = new UnixDomainSocketEndPoint($"\0{Guid.NewGuid()}");
        using var door = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        using var line = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        door.Bind(place);
        door.Listen();
        line.Connect(place);
        var desktop = door.Accept();
        Show(ConnectTo((int)line.Handle));
        try
        {
            using var window = Window.InMemory(16, 16);
            // On a slow machine the end of the desktop would otherwise end the tests before the window has gone.
            window.LetSave();
            // Data waiting on the line must not be taken for its end; the window may close once
            // the other socket is closed.
            desktop.Send(new byte[8]);
            window.Pump();
            Assert.False(window.IsClosing);
            desktop.Dispose();
            window.Pump();
            Assert.True(window.IsClosing);
        }
        finally
        {
            // The property holds for the whole process, and later windows would otherwise find a
            // dead display.
            Show(0);
        }

        static void Show(nint display) =>
            SDL_SetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, display);
    }

    [DllImport("libwayland-client.so.0", EntryPoint = "wl_display_connect_to_fd")]
    private static extern nint ConnectTo(int line);

    [DrawingFact]
    public void APressOutsideTheWindowIsNoneInTheGame()
    {
        using var window = Window.InMemory(16, 16);
        window.Pump();
        // Opening a window may bring events of its own; they are taken out so that the count of 0
        // speaks for the press.
        while (window.Input.TryTake(out _)) { }
        var left = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true };
        Push(new SDL_Event { button = left });
        window.Pump();
        Assert.Equal(0, window.Input.Count);
        Push(new SDL_Event { button = left with { windowID = (SDL_WindowID)1 } });
        window.Pump();
        Assert.True(window.Input.TryTake(out var press) && press.Kind == InputKind.PointerPressed);
    }

    [DrawingFact]
    public unsafe void TheGameGoesOnWhileThePlayerHoldsTheWindow()
    {
        using var window = Window.InMemory(16, 16);
        int frames = 0;
        bool fails = false;
        window.Held += () =>
        {
            frames++;
            // What a frame does may make the system ask for another one: never within the first.
            AskForFrame();
            if (fails) throw new InvalidOperationException("The frame's own fault");
        };

        AskForFrame();
        Assert.Equal(0, frames);
        Hold();
        Assert.Equal(1, frames);
        Hold();
        Assert.Equal(2, frames);
        fails = true;
        // The handler runs beneath native code, which a managed exception cannot cross, so the
        // fault has to be carried over and thrown again from Pump.
        Assert.Throws<InvalidOperationException>(Hold);

        // The system's own code runs within the look for events, as while a window is held.
        void Hold()
        {
            // SDL runs the callback at once when asked on the main thread, so another thread asks.
            // It does not wait for the result, or Join would hang before Pump could run it.
            var asking = new Thread(() => SDL_RunOnMainThread(&AskFromWithin, 0, false));
            asking.Start();
            asking.Join();
            window.Pump();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void AskFromWithin(nint nothing) => AskForFrame();

    private static void AskForFrame() =>
        Push(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } });

    /// <summary>
    /// SDL copies the event into its queue, so the address of a parameter is good enough.
    /// </summary>
    private static unsafe void Push(SDL_Event happened) => SDL_PushEvent(&happened);

    /// <summary>Whether the wheel pulls the page or the view is the player's choice, and the system has made it already.</summary>
    [DrawingFact]
    public unsafe void TheWheelGoesAsTheSystemSays()
    {
        using var window = Window.InMemory(16, 16);
        var turned = new SDL_Event
        {
            wheel = new SDL_MouseWheelEvent
            {
                type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, x = 1, y = -2, direction = SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED,
            },
        };
        SDL_PushEvent(&turned);
        window.Pump();
        InputEvent happened;
        // Other events may come first; if no wheel event is there, the failing assertion ends the
        // loop.
        do Assert.True(window.Input.TryTake(out happened));
        while (happened.Kind != InputKind.Wheel);
        // The direction says flipped, yet the values must pass as they came and not turn into (-1,
        // 2).
        Assert.Equal(new Vector2(1, -2), happened.Scroll);
    }

    [Fact]
    public void AClickThatArrivesTwiceCountsOnce()
    {
        const ulong millisecond = 1_000_000;
        // A press a third of a millisecond after the release is dropped together with its own
        // release. The other button is judged by itself, and after a longer gap the first one
        // counts again until the press at 63, two milliseconds after the release at 61.
        var filter = new ClickFilter();
        (int Button, bool Down, ulong Time, float X, bool Counts)[] happened =
        [
            (0, true, 0, 50, true), (0, false, 1, 50, true), (0, true, 1 + millisecond / 3, 50, false), (0, false, millisecond, 50, false),
            (1, true, 2 * millisecond, 50, true), (0, true, 60 * millisecond, 50, true), (0, false, 61 * millisecond, 90, true),
            (0, true, 63 * millisecond, 93, false), (0, false, 64 * millisecond, 93, false), // a worn button at the end of a drag
        ];
        foreach (var (button, down, time, x, counts) in happened)
            Assert.Equal(counts, filter.Accepts(button, down, time + 1, new Vector2(x, 50)));
    }

    /// <summary>X11 dates what a long frame has kept waiting to the moment in which it is fetched.</summary>
    [DrawingFact]
    public void TwoTapsOfOneLongFrameAreTwo()
    {
        using var window = Window.InMemory(180, 320);
        window.Pump();
        while (window.Input.TryTake(out _)) { }
        // The taps have next to no time between them but lie 80 units apart, as 20 and 40 in a
        // window 180 wide become 80 and 160.
        foreach (float x in (float[])[20, 40])
            foreach (bool down in (bool[])[true, false])
            {
                var type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP;
                Push(new SDL_Event
                {
                    button = new SDL_MouseButtonEvent { type = type, button = 1, down = down, windowID = (SDL_WindowID)1, x = x, y = 80 },
                });
            }
        window.Pump();
        var taps = new List<(InputKind, float)>();
        while (window.Input.TryTake(out var happened)) taps.Add((happened.Kind, happened.Position.X));
        Assert.Equal(
            [
                (InputKind.PointerPressed, 80), (InputKind.PointerReleased, 80),
                (InputKind.PointerPressed, 160), (InputKind.PointerReleased, 160),
            ],
            taps);
    }

    [Theory]
    [InlineData(0, 0.001, 60)]
    [InlineData(144, 0.001, 60)]
    [InlineData(60, 0.001, 66)] // the display sets the beat: the pacer only keeps below it
    [InlineData(144, 0.025, 40)] // a slow machine gets all the time there is
    public void FramesComeAtAnEvenPace(double refreshRate, double work, double expectedRate)
    {
        double now = 0;
        // Waiting just moves the made-up clock on, so no real time passes. With 0.025 seconds of
        // work a frame already lasts longer than a sixtieth, so the pacer adds nothing and 1 /
        // 0.025 gives 40.
        var pacer = new FramePacer(() => now, seconds => now += seconds);
        double passed = 0;
        for (int frame = 0; frame < 600; frame++)
        {
            passed += pacer.Next(refreshRate);
            now += work;
        }
        Assert.Equal(expectedRate, 600 / passed, 1.0);
        now += 1000;
        // Without the restart the pause of 1000 seconds could be counted into the next frame.
        pacer.Restart();
        Assert.InRange(pacer.Next(refreshRate), 0, 0.02);
    }
}
