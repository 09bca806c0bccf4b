/*
 * Answers questions about input from the current frame of a loaded recording, and from the devices
 * whenever CurrentFrame is null. AddStream loads the file and sets the clock, and UpdateWrapper
 * then moves through the frames by game time. HoldStreams and ReleaseStreams can stop it at the
 * start and begin the clock anew, for instance when loading takes time. At the end or on Escape
 * both stream and frame become null, which gives control back to the player.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>Plays a recorded stream in place of the player, who takes over again at its end or with Escape.</summary>
public sealed class PlaybackWrapper : DeviceWrapper
{
    private RecordedInputStream? InputStream;
    private InputFrame? CurrentFrame;
    private int CurrentIndex;
    /// <summary>
    /// Game time at which the stream's own time is 0; frames are due by their Time counted from
    /// here.
    /// </summary>
    private double StartTime;
    private string? LoadedStream;
    private bool isHeld;

    public override Vector2 mousePosition => CurrentFrame?.Position ?? base.mousePosition;

    public override Vector2 mouseScrollDelta => CurrentFrame?.Scroll ?? base.mouseScrollDelta;

    public override int touchCount => CurrentFrame?.Touches.Length ?? base.touchCount;

    public override Touch[] touches => CurrentFrame is { } frame ? [.. frame.Touches.Select(touch => touch.ToTouch())] : base.touches;

    public override Vector2 WantedResolution => InputStream?.ScreenResolution ?? Vector2.Zero;

    public override Touch GetTouch(int index) => CurrentFrame?.Touches[index].ToTouch() ?? base.GetTouch(index);

    public override bool GetMouseButton(int button) => CurrentFrame is { } frame ? frame.Buttons[button] != 0 : base.GetMouseButton(button);

    public override bool GetMouseButtonDown(int button) =>
        CurrentFrame is { } frame ? frame.ButtonDown[button] != 0 : base.GetMouseButtonDown(button);

    public override bool GetMouseButtonUp(int button) =>
        CurrentFrame is { } frame ? frame.ButtonUp[button] != 0 : base.GetMouseButtonUp(button);

    public override bool GetKey(KeyCode key) => CurrentFrame is { } frame ? frame.KeyCode == (int)key : base.GetKey(key);

    public override bool GetKeyUp(KeyCode key) => CurrentFrame is { } frame ? frame.KeyCodeUp == (int)key : base.GetKeyUp(key);

    public override bool GetKeyDown(KeyCode key) => CurrentFrame is { } frame ? frame.KeyCodeDown == (int)key : base.GetKeyDown(key);

    public override string? GetStreamPath(string name) => RecordedInputStream.PathOf(name);

    public override bool IsStreamActive(string name) => name == LoadedStream;

    public override void AddStream(string name)
    {
        // One stream at a time: a second is ignored until the first has ended.
        if (InputStream is not null) return;
        if (Load(name) is not { } stream)
        {
            Logger.LogError("No recorded input to playback or file failed to load.");
            return;
        }
        string platform = Platform.Name.ToLowerInvariant();
        if (stream.Platform.ToLowerInvariant() != platform)
            Logger.LogError($"Recorded input platform mismatch. Current platform: {platform}, "
                + $"input recorded on: {stream.Platform}. Results will likely differ!");
        Logger.Log($"Loaded {stream.Frames.Count} recorded input frames");
        (InputStream, CurrentFrame, CurrentIndex, LoadedStream) = (stream, stream.Frames[0], 0, name);
        // The stream's time begins one frame later, so an update still to come in this frame sees
        // a negative time and moves nothing on.
        StartTime = Time.Now + Time.DeltaTime;
        // The seed is handed over only here, so the level must already be known when its stream
        // starts.
        if (name == InputHandler.LevelStream && RecordedInputStream.PlayedLevel is { } level) level.RandomSeed = stream.RandomSeed;
    }

    public override void HoldStreams()
    {
        // A fresh frame with the position alone: the pointer rests where the recording stands,
        // with no button down, and the stream's own frame stays unchanged.
        if (CurrentFrame is { } first) (isHeld, CurrentFrame) = (true, new InputFrame { Position = first.Position });
    }

    /// <summary>A frame is taken up at the end of the one before its own; half a frame more keeps rounding from making it late.</summary>
    public override void ReleaseStreams()
    {
        // Index −1 makes the first frame the next one to be taken. With frames of 0.02 s the clock
        // stands at 0.03 at once, so a frame stamped 0.02 is taken now and one stamped 0.04 in the
        // next update, at 0.05.
        if (isHeld) (isHeld, CurrentIndex, StartTime) = (false, -1, Time.Now - Time.DeltaTime * 1.5f);
    }

    public override void UpdateWrapper()
    {
        if (InputStream is not { } stream || isHeld) return;
        double time = Time.Now - StartTime;
        // Escape is asked of the base, as the override here would answer from the recording. The
        // last frame is kept until an update after it was taken, so it still counts for one frame.
        // Otherwise an update moves on by one frame at most: after a slow frame the recording
        // catches up step by step and skips no press.
        if (base.GetKeyDown(KeyCode.Escape) || CurrentIndex == stream.Frames.Count - 1 && time >= stream.Frames[CurrentIndex].Time)
        {
            CurrentIndex = stream.Frames.Count;
            (InputStream, CurrentFrame) = (null, null);
        }
        else if (CurrentIndex < stream.Frames.Count - 1 && time >= stream.Frames[CurrentIndex + 1].Time)
            CurrentFrame = stream.Frames[++CurrentIndex];
        else if (CurrentFrame is { } frame)
        {
            // Presses, releases and touches count only in the frame in which they come.
            Array.Clear(frame.ButtonDown);
            // This empties the stream's own frame, so playing it again needs a new load. Position
            // and held buttons stay until the next frame is due.
            Array.Clear(frame.ButtonUp);
            frame.Touches = [];
        }
    }

    /// <summary>
    /// A missing file gives null without a read; a read that yields null goes on as empty text, and
    /// TryRead decides.
    /// </summary>
    private static RecordedInputStream? Load(string name) => RecordedInputStream.PathOf(name) is var path && File.Exists(path)
        ? RecordedInputStream.TryRead(Attempt.Disk(() => File.ReadAllText(path)) ?? "")
        : null;
}
