using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>The game's window with its drawing context. Without a display, SDL_VIDEO_DRIVER=offscreen keeps it in memory.</summary>
public sealed unsafe class Window : IDisposable
{
    private const double Air = 0.94;
    private readonly SDL_Window* handle;
    private readonly SDL_GLContextState* context;
    private readonly WindowEvents events;
    private readonly DesktopLine? desktop;
    private bool takesText;

    /// <param name="title">Stands in the title bar.</param>
    /// <param name="size">Size in pixels; without it, the largest stage that fits the desktop with some air.</param>
    /// <param name="isWide">Without a size, it has the shape of a stage that lies on its side.</param>
    public Window(string title, (int Width, int Height)? size = null, bool isWide = false) : this(title, size, 0, isWide)
    {
    }

    private Window(string title, (int Width, int Height)? size, SDL_WindowFlags flags, bool isWide = false)
    {
        bool isSeen = title != "";
        if (isSeen)
        {
            // The desktop heads the game's notifications with it.
            SDL_SetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING, title);
            // Else a Mac opens the window of a plain program, which is no bundle, behind all others.
            SDL_SetHint(SDL_HINT_MAC_BACKGROUND_APP, "0"u8);
        }
        // Whoever hasn't touched anything for minutes is gone: the screen may go dark and lock, however long the game stays open.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw Refusal(DisplayMissing, isSeen);
        events = new WindowEvents(this);
        desktop = DesktopLine.Find();
        using var errors = new XErrors();
        try
        {
            RequestOpenGl();
            // The click that brings the window to the front is meant for what it hits.
            SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
            // Else whoever closes the window also quits, and can't be told from a desktop that ends.
            SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
            var shape = isWide ? (Screen.Height, Screen.Width) : (Screen.Width, Screen.Height);
            var (width, height) = size ?? Largest(shape, default);
            // It shows itself when it has found its place.
            if (isSeen) flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
            handle = SDL_CreateWindow(title, width, height, flags |
                SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
            if (handle is null) throw Refusal(PlatformException.DriverMissing, isSeen);
            context = SDL_GL_CreateContext(handle);
            if (context is null) throw Refusal(PlatformException.DriverMissing, isSeen);
            SDL_SetWindowMinimumSize(handle, Screen.Width / 4, Screen.Height / 4);
            SDL_GL_SetSwapInterval(1);
            SDL_StopTextInput(handle);
            if (isSeen)
            {
                PlaceFrame(size is null ? shape : null);
                SDL_ShowWindow(handle);
            }
            MeasurePixels();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>A window that nobody sees, for pictures and tests; needs no display where the driver allows that.</summary>
    public static Window InMemory(int width, int height)
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        PlatformException reason;
        try
        {
            return new Window("", (width, height));
        }
        catch (PlatformException fault)
        {
            reason = fault;
        }
        finally
        {
            SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        }
        try
        {
            return new Window("", (width, height), SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        }
        catch (PlatformException)
        {
            // A missing display is no news to whoever wants none.
            throw reason;
        }
    }

    /// <summary>The player holds the window's frame, so <see cref="Pump"/> doesn't return, and the next frame is due.</summary>
    public event Action? Held;

    /// <summary>What happened since the last frame, in order.</summary>
    public InputQueue Input { get; } = new();

    /// <summary>The player wants to leave.</summary>
    public bool IsClosing { get; internal set; }

    /// <summary>Asked when the player closes the window: false keeps it open.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>What was shown is lost: the window was resized or uncovered.</summary>
    public bool NeedsPicture { get; internal set; } = true;

    public bool HasFocus { get; internal set; } = true;

    public bool IsHidden => (SDL_GetWindowFlags(handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0;

    /// <summary>Other windows hide all of it, so that drawing is in vain; the game goes on.</summary>
    public bool IsCovered => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0;

    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(handle, value);
    }

    /// <summary>While it is on, typed characters arrive as text, composed as the player's keyboard wants it.</summary>
    public bool TakesText
    {
        get => takesText;
        set
        {
            if (takesText == value) return;
            takesText = value;
            if (value) SDL_StartTextInput(handle);
            else SDL_StopTextInput(handle);
        }
    }

    /// <summary>Frames a second that the display shows; 0 when it doesn't say.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
            return mode is null ? 0 : mode->refresh_rate;
        }
    }

    internal float PixelDensity => SDL_GetWindowPixelDensity(handle);

    private bool HasLostDesktop => desktop is { IsBroken: true };

    /// <summary>Shown beside the title and wherever the desktop lists its windows.</summary>
    public void SetIcon(Picture picture)
    {
        // Windows takes it from the program's file, which has it drawn for each size.
        if (OperatingSystem.IsWindows()) return;
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (IntPtr)pixels, picture.Width * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>As if the player had closed it. May be called from any thread.</summary>
    public void Close() => IsClosing = true;

    /// <summary>Brings it before the player's eyes, as far as the desktop allows.</summary>
    public void Raise()
    {
        if (IsHidden) SDL_RestoreWindow(handle);
        // Wayland may only tell the player that it is there. Hidden and shown again it would come forward, but on some desktops it is then
        // empty, or deaf to the mouse.
        SDL_RaiseWindow(handle);
    }

    /// <summary>Fills <see cref="Input"/>.</summary>
    public void Pump()
    {
        if (HasLostDesktop) Close();
        else events.Pump();
    }

    /// <summary>Sleeps until something happens, at most for the given time.</summary>
    public void WaitForEvent(TimeSpan atMost) => SDL_WaitEventTimeout(null, (int)atMost.TotalMilliseconds);

    /// <summary>Shows what was drawn.</summary>
    public void Present()
    {
        if (!HasLostDesktop) SDL_GL_SwapWindow(handle);
        NeedsPicture = false;
    }

    public static IntPtr FindFunction(string name) => SDL_GL_GetProcAddress(name);

    public void Dispose()
    {
        events.Dispose();
        if (context is not null) SDL_GL_DestroyContext(context);
        if (handle is not null) SDL_DestroyWindow(handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        desktop?.Dispose();
        Screen.Fit(Screen.Width, Screen.Height);
    }

    /// <summary>No frame comes any more, but there may be much to save.</summary>
    internal void LetSave() => desktop?.LetSave();

    internal void MeasurePixels()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(handle, &width, &height);
        Screen.Fit(width, height, SDL_GetWindowDisplayScale(handle));
    }

    internal void RunHeldFrame()
    {
        MeasurePixels();
        NeedsPicture = true;
        Held?.Invoke();
    }

    private static void RequestOpenGl()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    private static string DisplayMissing => PlainWords.Say(
        "No display was found, so no window can be opened.",
        "Es wurde kein Bildschirm gefunden, also lässt sich kein Fenster öffnen.");

    private static PlatformException Refusal(string reason, bool isSeen)
    {
        Logger.Log($"No window can be opened: {SDL_GetError()}");
        return new PlatformException(LinuxPackages.FindRemedy(isSeen) ?? reason);
    }

    /// <summary>
    /// Keeps the title bar on the desktop: a scaled one is high, and comes on top of the window's size. Where the desktop adds it only to
    /// a window that is seen, it also finds the place.
    /// </summary>
    /// <param name="shape">The window may become as large as there is room; without it, it keeps its size.</param>
    private void PlaceFrame((int, int)? shape)
    {
        int top, left, bottom, right, width, height;
        SDL_Rect desktop;
        if (!SDL_GetWindowBordersSize(handle, &top, &left, &bottom, &right) || top == 0) return;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop)) return;
        SDL_GetWindowSize(handle, &width, &height);
        if (shape is { } free)
        {
            (width, height) = Largest(free, (left + right, top + bottom));
            SDL_SetWindowSize(handle, width, height);
        }
        SDL_SetWindowPosition(handle,
            desktop.x + left + Math.Max(0, desktop.w - left - width - right) / 2,
            desktop.y + top + Math.Max(0, desktop.h - top - height - bottom) / 2);
    }

    /// <param name="shape">What the window is to look like.</param>
    /// <param name="frame">What the desktop puts around it.</param>
    private static (int Width, int Height) Largest((int Width, int Height) shape, (int Width, int Height) frame)
    {
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop)) return shape;
        double across = (desktop.w - frame.Width) / (double)shape.Width, down = (desktop.h - frame.Height) / (double)shape.Height;
        double scale = Air * Math.Min(across, down);
        return ((int)(shape.Width * scale), (int)(shape.Height * scale));
    }
}
