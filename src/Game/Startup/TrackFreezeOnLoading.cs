using System.Collections;
using System.Globalization;

namespace Noxa;

/// <summary>Reports a screen that should not stay up long when it does. Time spent in the background does not count.</summary>
public sealed class TrackFreezeOnLoading : Component
{
    public string Identifier = "";
    public float ExpectedMaximumTime = 1;

    private bool isPaused;

    protected override void Start() => StartRoutine(Watch(ExpectedMaximumTime));

    protected override void OnPause(bool paused) => isPaused = paused;

    protected override void OnFocus(bool focused) => isPaused = !focused;

    private IEnumerator Watch(float seconds)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += isPaused ? 0 : Time.UnscaledDeltaTime) yield return null;
        string expected = seconds.ToString(CultureInfo.InvariantCulture);
        Crashlytics.Instance?.Report($"{Identifier} is still active after {expected}", fatal: true);
    }
}
