/*
 * Owns the current input source and passes on to it whatever the game asks of streams. ChangeMode
 * swaps the source, LateUpdate drives it once a frame and OnDisable ends it. QueuedStream acts as
 * a gate: while a name is reserved, calls that change a stream under another name are dropped
 * without a message. Input reads through Wrapper, so a new source takes effect with the next
 * question.
 */
using Noxa.Internal;

namespace Noxa;

/// <summary>Holds the one source of the game's input, and the named streams that are recorded from it or played back into it.</summary>
public sealed partial class InputHandler : Component
{
    public enum MonkeyMode
    {
        Random,
        ClickableObjects,
    }

    public enum RecorderMode
    {
        Passthru,
        Record,
        Playback,
        Monkey,
    }

    public static class Config
    {
        public const string UploadUrl = "debug.quarvel.url";
        public const string UploadUrlWebGL = "debug.quarvel.url_webgl";
    }

    /// <summary>The stream that holds one level's play.</summary>
    public const string LevelStream = "Level";

    public static InputHandler? instance;

    /// <summary>
    /// Start passes this to ChangeMode, so a value set before then picks the first source; later
    /// only ChangeMode swaps the source.
    /// </summary>
    public RecorderMode Mode;
    public MonkeyMode Monkey = MonkeyMode.ClickableObjects;

    /// <summary>Reserved for the next stream: until it starts, only what names it is done.</summary>
    public string? QueuedStream;

    /// <summary>Base address of the server that exchanges recordings.</summary>
    public string RemoteUrl = "";

    /// <summary>−1 when no recording was sent.</summary>
    public int LastUploadedId = -1;

    /// <summary>
    /// Filled from the beginning, so input can be read before Start and ChangeMode has a source to
    /// end.
    /// </summary>
    private IInputWrapper InputWrapper = new PassthruWrapper();

    public IInputWrapper Wrapper => InputWrapper;

    public void SetRemoteUrl(string url) => RemoteUrl = url;

    public void ChangeMode(RecorderMode newMode)
    {
        // The old source is ended before the new one is made, so the two never run side by side.
        InputWrapper.EndWrapper();
        Mode = newMode;
        // The order of the cases counts: Monkey with Random is tried first, and the plain Monkey
        // case takes what is left.
        InputWrapper = newMode switch
        {
            RecorderMode.Record => new RecordingWrapper(),
            RecorderMode.Playback => new PlaybackWrapper(),
            RecorderMode.Monkey when Monkey == MonkeyMode.Random => new RandomMonkeyWrapper(),
            RecorderMode.Monkey => new ClickableObjectsMonkeyWrapper(),
            _ => new PassthruWrapper(),
        };
        InputWrapper.StartWrapper();
        CheckResolution();
    }

    public void QueueStream(string name) => QueuedStream = name;

    /// <summary>
    /// After QueueStream("A"), a start of "B" is ignored; a start of "A" goes through and lifts the
    /// reservation, so that other names are answered again.
    /// </summary>
    public void StartStream(string name)
    {
        if (!Answers(name)) return;
        LastUploadedId = -1;
        InputWrapper.AddStream(name);
        QueuedStream = null;
        // Has to follow AddStream, because playback knows the recording's screen only once the
        // stream is loaded.
        CheckResolution();
    }

    public void EndStream(string name)
    {
        if (Answers(name)) InputWrapper.EndStream(name);
    }

    public string? GetStreamPath(string name) => InputWrapper.GetStreamPath(name);

    public bool IsStreamActive(string name) => InputWrapper.IsStreamActive(name);

    public void SetTutorials(string name, IEnumerable<string>? tutorialNames)
    {
        if (Answers(name)) InputWrapper.SetTutorials(name, tutorialNames);
    }

    public void SetSpecialBoosters(string name, IEnumerable<(int Type, int Amount)>? specialBoosters)
    {
        if (Answers(name)) InputWrapper.SetSpecialBoosters(name, specialBoosters);
    }

    public void SetCoinType(string name, string typeName)
    {
        if (Answers(name)) InputWrapper.SetCoinType(name, typeName);
    }

    public void SetSpecialItemType(string name, string typeName)
    {
        if (Answers(name)) InputWrapper.SetSpecialItemType(name, typeName);
    }

    public void SetNightmare(string name, bool nightmare)
    {
        if (Answers(name)) InputWrapper.SetNightmare(name, nightmare);
    }

    protected override void Awake() => this.Claim(ref instance);

    protected override void Start()
    {
        LastUploadedId = -1;
        ChangeMode(Mode);
    }

    /// <summary>
    /// Runs after the updates of the frame, so that all of them see the same input and none sees it
    /// change halfway.
    /// </summary>
    protected override void LateUpdate() => InputWrapper.UpdateWrapper();

    protected override void OnDisable()
    {
        try
        {
            InputWrapper.EndWrapper();
        }
        catch (InvalidOperationException)
        {
            // A recording can't be finished any more while the game ends.
        }
    }

    /// <summary>
    /// With nothing queued every name is answered. Queries for the path or activity of a stream
    /// don't pass through here.
    /// </summary>
    private bool Answers(string name) => QueuedStream is null || QueuedStream == name;

    private void CheckResolution()
    {
        var wanted = InputWrapper.WantedResolution;
        int width = (int)wanted.X, height = (int)wanted.Y;
        // A zero side means that the source wants no particular screen. A mismatch is only logged,
        // and playback goes on.
        if (width == 0 || height == 0 || width == Screen.Width || height == Screen.Height) return;
        Logger.LogError($"Recorded input playback resolution mismatch. Current resolution: {Screen.Width}x{Screen.Height}, "
            + $"input recorded on: {width}x{height}!");
    }
}
