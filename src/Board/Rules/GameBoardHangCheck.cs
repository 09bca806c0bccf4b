namespace Noxa.Switcher;

public delegate void TrackLockCallback();

/// <summary>
/// Notices that a level seems stuck: the player taps while one busy state lasts too long, or nobody handles input although the board
/// waits for it. Reports once a level and changes nothing.
/// </summary>
public sealed class GameBoardHangCheck
{
    private const float LongestCountedFrame = 0.2f;
    private const float InputPatience = 6;

    private ControllerState previousState = ControllerState.Initializing;
    private bool trackedLock;
    private double? countEnd;
    private float lastInputAllowTime;

    public event TrackLockCallback? OnTrackLock;

    /// <param name="now">Real time in seconds.</param>
    /// <param name="frameTime">Real length of this frame.</param>
    /// <param name="tapped">The pointer went down or up in this frame.</param>
    public void Update(ControllerState state, double now, float frameTime, bool isPointerOverUI, bool tapped)
    {
        if (countEnd is { } end && HasLastedTo(state, now, end)) TrackLock();
        if (isPointerOverUI) return;
        lastInputAllowTime = state == ControllerState.WaitingForInput ? lastInputAllowTime + Math.Min(frameTime, LongestCountedFrame) : 0;
        if (lastInputAllowTime > InputPatience) TrackLock();
        if (!tapped) return;
        if (state != ControllerState.WaitingForInput && !trackedLock) countEnd ??= now + PatienceFor(state);
        previousState = state;
    }

    /// <summary>The level handled input.</summary>
    public void InputTrigger() => lastInputAllowTime = 0;

    /// <summary>The state lasts, but something goes on in it: a big harvest leaves piece by piece.</summary>
    public void ProgressTrigger() => (countEnd, lastInputAllowTime) = (null, 0);

    public void TrackLock()
    {
        if (trackedLock) return;
        OnTrackLock?.Invoke();
        trackedLock = true;
        countEnd = null;
    }

    private static float PatienceFor(ControllerState state) => state switch
    {
        ControllerState.ShootingAndEatingPillows or ControllerState.CollectionFinished => 6,
        ControllerState.AwaitingCollecting => 4,
        _ => 3,
    };

    private bool HasLastedTo(ControllerState state, double now, double end)
    {
        if (previousState == ControllerState.WaitingForInput) previousState = state;
        else if (state != previousState) countEnd = null;
        return countEnd is not null && end < now;
    }
}
