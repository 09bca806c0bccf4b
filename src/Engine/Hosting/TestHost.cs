using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Runs the game without a window, as fast as the machine can: the test owns the clock and is the player. What it does goes through the
/// same input, hit-testing and layout as a real hand's doings.
/// </summary>
public sealed class TestHost : IDisposable
{
    private readonly InputQueue input = new();
    private readonly Window? window;
    private readonly GraphicsDevice? device;
    private readonly GameRun run;
    private Vector2 pointer;

    /// <param name="draws">Makes pictures possible, on the offscreen driver; needs no display.</param>
    /// <param name="pixelsPerUnit">Size of the pictures: 1 for 720 × 1280.</param>
    /// <param name="ears">Hears the game's sounds; none: they only take their time.</param>
    /// <param name="pixels">Size of the pictures when they shall show more than the stage.</param>
    public TestHost(bool draws = false, float pixelsPerUnit = 1, AudioRecorder? ears = null, (int Width, int Height)? pixels = null)
    {
        RunState.Clear();
        Machine.Clock = Clock;
        if (draws)
        {
            var (width, height) = pixels ?? ((int)(Screen.Width * pixelsPerUnit), (int)(Screen.Height * pixelsPerUnit));
            window = Window.InMemory(width, height);
            device = new GraphicsDevice(Window.FindFunction);
        }
        run = new GameRun(input, ears ?? (AudioOutput)new SilentOutput());
    }

    public TestClock Clock { get; } = new();

    /// <summary>Seconds from one frame to the next; longer ones get through a game sooner.</summary>
    public double FrameTime { get; set; } = 1 / 60.0;

    /// <summary>How long each frame waits for the web. With enough of it a server is as quick as the frames are.</summary>
    public TimeSpan WebPatience { get; set; }

    public World World => run.World;

    public bool IsOver => run.IsOver;

    private GraphicsDevice Device => device ?? throw new InvalidOperationException("This host draws nothing: make it with draws: true.");

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Clock.Advance(FrameTime);
            World.Step(FrameTime);
            // However fast the frames run, a file is there in the next one.
            ContentRequest.WaitForFiles();
            WebRequest.WaitForAnswers(WebPatience);
        }
    }

    /// <summary>Lets game time pass.</summary>
    public void Wait(double seconds) => Step((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Lets time pass until something is true.</summary>
    /// <exception cref="TimeoutException">It took longer than that.</exception>
    public void WaitUntil(Func<bool> condition, double atMostSeconds = 10)
    {
        for (double waited = 0; !condition(); waited += FrameTime)
        {
            if (waited > atMostSeconds) throw new TimeoutException($"Nothing came of it in {atMostSeconds} seconds.");
            Step();
        }
    }

    /// <summary>The first active object of that name or path, in all scenes.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public SceneObject Find(string path)
    {
        foreach (var root in Roots())
            if (Find(root, path) is { } found) return found;
        throw new InvalidOperationException($"No active object is named {path}.");
    }

    public T Find<T>() where T : class
    {
        foreach (var root in Roots())
            if (root.SceneObject.GetComponentInChildren<T>() is { } found) return found;
        throw new InvalidOperationException($"No active object has a {typeof(T).Name}.");
    }

    public void MoveTo(Vector2 place) => input.Add(InputEvent.PointerMove(pointer = place));

    public void Press(int button = 0) => input.Add(InputEvent.PointerPress(pointer, button));

    public void Release(int button = 0) => input.Add(InputEvent.PointerRelease(pointer, button));

    /// <summary>Clicks a place of the stage and lets the game answer.</summary>
    public void Click(Vector2 place)
    {
        MoveTo(place);
        Press();
        Step();
        Release();
        Step();
    }

    /// <summary>Puts a finger on something and keeps it there.</summary>
    public void PressOn(SceneObject target)
    {
        MoveTo(PlaceOf(target));
        Press();
        Step();
    }

    /// <summary>Clicks the middle of something on a canvas, as it is seen now; whatever covers it gets the click.</summary>
    public void Click(SceneObject target) => Click(PlaceOf(target));

    public void Click(string path) => Click(Find(path));

    /// <summary>Draws the finger over the stage; it moves on in each frame.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.25)
    {
        MoveTo(from);
        Press();
        Step();
        int frames = Math.Max(1, (int)(seconds / FrameTime));
        for (int i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(from, to, i / (float)frames));
            Step();
        }
        Release();
        Step();
    }

    /// <summary>
    /// Throws what lies under the finger. The hand has a pace of its own: where frames are long, all of its way may lie in a single one.
    /// </summary>
    /// <param name="from">Where the finger comes down.</param>
    /// <param name="to">Where it lifts.</param>
    /// <param name="seconds">From the one to the other.</param>
    /// <param name="late">How much of a frame is over when it comes down.</param>
    public void Flick(Vector2 from, Vector2 to, double seconds = 0.1, double late = 0)
    {
        const int Moves = 12;
        MoveTo(from);
        Press();
        int frames = 0;
        for (int i = 1; i <= Moves; i++)
        {
            for (; frames + 1 - late <= i * seconds / Moves / FrameTime; frames++) Step();
            MoveTo(Vector2.Lerp(from, to, i / (float)Moves));
        }
        Release();
        // The press has a frame of its own.
        Step(frames > 0 ? 1 : 2);
    }

    public void TurnWheel(Vector2 notches)
    {
        input.Add(InputEvent.Wheel(pointer, notches));
        Step();
    }

    public void Type(string text)
    {
        input.Add(InputEvent.TextTyped(text));
        Step();
    }

    public void PressKey(KeyCode key, KeyModifiers modifiers = KeyModifiers.None)
    {
        input.Add(InputEvent.KeyPress(key, modifiers));
        input.Add(InputEvent.KeyRelease(key, modifiers));
        Step(2);
    }

    /// <summary>Anything else that a window may report.</summary>
    public void Send(InputEvent happened)
    {
        input.Add(happened);
        Step();
    }

    /// <summary>The last frame as the player would see it.</summary>
    public Picture TakePicture()
    {
        Draw();
        return Device.ReadWindow();
    }

    /// <summary>Draws the last frame and waits until the driver is through with it.</summary>
    public void Draw()
    {
        Device.Draw(run.Scene.List, run.Scene.BackgroundColor);
        Device.Finish();
    }

    public void Dispose()
    {
        run.Dispose();
        device?.Dispose();
        window?.Dispose();
    }

    private static Vector2 PlaceOf(SceneObject target)
    {
        if (target.Transform is RectTransform rect) return UiSpace.OnStage(rect).Center;
        return Vector2.Transform(
            new Vector2(target.Transform.Position.X, target.Transform.Position.Y), Camera.Main?.ToStage ?? Camera.WithoutCamera);
    }

    private static SceneObject? Find(Transform at, string path)
    {
        if (!at.SceneObject.Active) return null;
        string first = path.Split('/')[0];
        if (at.Name == first
            && (first.Length == path.Length ? at.SceneObject : at.SceneObject.Find(path[(first.Length + 1)..]))
                is { ActiveInHierarchy: true } found)
            return found;
        foreach (var child in at.Children)
            if (Find(child, path) is { } below) return below;
        return null;
    }

    private IEnumerable<Transform> Roots() =>
        World.Scenes.Loaded.Append(World.Scenes.Active).Append(World.Scenes.Kept).Distinct().SelectMany(scene => scene.Roots);
}
