/*
 * Samples the player's input once per UpdateWrapper call and adds the frame to the open streams,
 * unless nothing changed since LastFrame. AddStream opens a stream by name; EndStream takes it
 * out, completes it and writes it to disk, and EndWrapper does so for those still open.
 * HoldStreams and ReleaseStreams pause sampling for the streams together, as they share StartTime,
 * LastFrame and isHeld. The setters add details to the level stream alone.
 */
namespace Noxa.Internal;

/// <summary>The player's input, written into all open streams on the way. All streams share one time.</summary>
public sealed class RecordingWrapper : DeviceWrapper
{
    private readonly Dictionary<string, RecordedInputStream> InputStreams = [];
    private InputFrame? LastFrame;
    private double StartTime;
    private bool isHeld;

    public override void UpdateWrapper()
    {
        if (InputStreams.Count == 0 || isHeld) return;
        var frame = ReadFrame();
        // Input that stays the same is stored once, which keeps idle time out of the recording.
        // Without a last frame there is nothing to compare with, and the frame is stored.
        if (LastFrame is not null && frame.IsSameAs(LastFrame)) return;
        // The streams share this one frame object, so it must not be altered afterwards.
        foreach (var stream in InputStreams.Values) stream.Add(frame);
        LastFrame = frame;
    }

    public override void EndWrapper()
    {
        // EndStream removes from the dictionary, so the loop runs over a copy of the names.
        foreach (string name in InputStreams.Keys.ToArray()) EndStream(name);
    }

    public override void AddStream(string name)
    {
        InputStreams[name] = RecordedInputStream.Begin(name);
        StartTime = Time.Now;
    }

    public override void EndStream(string name)
    {
        // Taken out before writing, so the stream is closed even if the disk fails, and a second
        // call for the same name just logs an error.
        if (!InputStreams.Remove(name, out var stream))
        {
            Logger.LogError($"Input stream '{name}' not found! Already ended?");
            return;
        }
        stream.Complete();
        string text = stream.ToJson();
        try
        {
            File.WriteAllText(RecordedInputStream.PathOf(name), text);
            Logger.Log($"Recorded {stream.Frames.Count} input frames. File size: {text.Length} bytes.");
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            Logger.LogException(error);
        }
    }

    public override void HoldStreams() => isHeld = true;

    public override void ReleaseStreams()
    {
        // Without a hold this does nothing, so the clock isn't restarted. Otherwise time counts
        // from zero again, and forgetting the last frame makes the next one stored even if
        // unchanged.
        if (isHeld) (isHeld, StartTime, LastFrame) = (false, Time.Now, null);
    }

    public override string? GetStreamPath(string name) => RecordedInputStream.PathOf(name);

    public override bool IsStreamActive(string name) => InputStreams.ContainsKey(name);

    public override void SetTutorials(string name, IEnumerable<string>? tutorialNames)
    {
        if (tutorialNames is not null) FindLevel(name)?.SetTutorials(tutorialNames);
    }

    public override void SetSpecialBoosters(string name, IEnumerable<(int Type, int Amount)>? specialBoosters)
    {
        if (specialBoosters is not null) FindLevel(name)?.SetSpecialBoosters(specialBoosters);
    }

    public override void SetCoinType(string name, string typeName)
    {
        if (FindLevel(name) is { } stream) stream.CoinType = typeName;
    }

    public override void SetSpecialItemType(string name, string typeName)
    {
        if (FindLevel(name) is { } stream) stream.SpecialItemType = typeName;
    }

    public override void SetNightmare(string name, bool nightmare)
    {
        if (FindLevel(name) is { } stream) stream.Nightmare = nightmare;
    }

    /// <summary>
    /// Null for other names and when the level stream isn't open; the setters then do nothing.
    /// </summary>
    private RecordedInputStream? FindLevel(string name) => name == InputHandler.LevelStream ? InputStreams.GetValueOrDefault(name) : null;

    private InputFrame ReadFrame()
    {
        var frame = new InputFrame
        {
            Time = (float)(Time.Now - StartTime),
            Position = mousePosition,
            Scroll = mouseScrollDelta,
            Touches = [.. touches.Select(touch => new TouchFrame(touch))],
            KeyCode = Flag(GetKey(KeyCode.Escape), KeyCode.Escape),
            KeyCodeUp = Flag(GetKeyUp(KeyCode.Escape), KeyCode.Escape),
            KeyCodeDown = Flag(GetKeyDown(KeyCode.Escape), KeyCode.Escape),
        };
        for (int button = 0; button < InputState.ButtonCount; button++)
        {
            frame.Buttons[button] = GetMouseButton(button) ? 1 : 0;
            frame.ButtonUp[button] = GetMouseButtonUp(button) ? 1 : 0;
            frame.ButtonDown[button] = GetMouseButtonDown(button) ? 1 : 0;
        }
        return frame;
    }

    private static int Flag(bool isSet, KeyCode key) => isSet ? (int)key : 0;
}
