using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// Hands out what a generator has made. The requests that wait together are one batch: one motion opens it, all set off at that motion's
/// gate, and the last of them closes it. A batch is as large as its requests, however many pieces the kind would make with more room.
/// </summary>
public sealed partial class Spawner(AnimatedElementView view)
{
    /// <summary>Made, and not asked for yet: the pieces of a line come one after the other.</summary>
    private int due;

    private int waiting;
    private int offsetsGiven;
    private int batch;
    private bool isCued;

    /// <summary>Queued with the first request; null where the view calls <see cref="Release"/> itself.</summary>
    public string? Motion { get; set; } = "spawn";

    /// <summary>When in that motion the pieces set off; its gate is called just before.</summary>
    public MotionStep Timing { get; init; } = MotionStep.Plain;

    /// <summary>Where the pieces of a batch appear, one after the other; the last one serves all further pieces.</summary>
    public Vector3[] Offsets { get; set; } = [];

    /// <summary>Ends with the first request.</summary>
    public ChargeSign? Sign { get; init; }

    /// <summary>A request waits for <see cref="Cue"/>, which may also come first.</summary>
    public bool WaitsForCue { get; init; }

    /// <summary>Throws pictures of floor tiles at the gate; the tiles themselves appear where these have landed.</summary>
    public Thrower? Thrower { get; init; }

    /// <summary>The first request has come; the motion is not queued yet.</summary>
    public System.Action? Opens { get; set; }

    /// <summary>Played when the last piece is out. Nobody waits for it.</summary>
    public string? Closing { get; set; }

    /// <summary>The last piece is out.</summary>
    public System.Action? Closed { get; set; }

    /// <summary>Pieces wait for it.</summary>
    public bool IsBusy => waiting > 0 || IsReleasing;

    public bool IsReleasing { get; private set; }

    public Vector3 NextOffset() => Offsets.Length == 0 ? default : Offsets[Math.Min(offsetsGiven++, Offsets.Length - 1)];

    public void Request()
    {
        made = null;
        due = Math.Max(0, due - 1);
        if (waiting++ > 0 || IsReleasing) return;
        if (WaitsForCue && !isCued) view.StartRoutine(OpenOnCue());
        else Open();
    }

    /// <summary>What sets it off has been seen to reach it.</summary>
    public void Cue() => isCued = true;

    /// <summary>Nothing will reach it any more.</summary>
    public void StopWaiting() => isCued |= IsBusy;

    public void Release()
    {
        if (!IsBusy || IsReleasing) return;
        IsReleasing = true;
        ShowComing(1);
        coming.Clear();
        if (view.SceneObject.ActiveInHierarchy) view.StartRoutine(CloseAnyway(batch));
    }

    /// <summary>A piece has set off.</summary>
    public void Finish()
    {
        view.Speak(Moment.Give);
        if (waiting > 0 && --waiting == 0 && due == 0) Close();
    }

    private IEnumerator OpenOnCue()
    {
        while (!isCued) yield return null;
        Open();
    }

    private void Open()
    {
        Sign?.End();
        view.Speak(Moment.Fill);
        Opens?.Invoke();
        if (Motion is not { } motion) return;
        float secondsToGate = Timing.SecondsToGate(view.AnimationDuration(motion));
        view.Steps[motion] = Timing with
        {
            Begins = Timing.Begins + (() => view.StartRoutine(Emerge(secondsToGate))),
            Gate = Timing.Gate + (Thrower is null ? Release : Throw),
        };
        view.Enqueue(motion);
    }

    private void Throw()
    {
        PlayClosing();
        view.StartRoutine(Thrower!.Throw(Release));
    }

    private void PlayClosing()
    {
        if (Closing is { } closing) view.PlayAnimation(closing);
    }

    /// <summary>A piece that was taken off the board while it waited never sets off.</summary>
    private IEnumerator CloseAnyway(int released)
    {
        while (due > 0 && batch == released) yield return null;
        yield return null;
        yield return null;
        if (batch == released) Close();
    }

    private void Close()
    {
        (waiting, offsetsGiven, IsReleasing, isCued) = (0, 0, false, false);
        batch++;
        coming.Clear();
        if (Thrower is null) PlayClosing();
        Closed?.Invoke();
    }
}
