/*
 * Plays a single shake as the release shown on the removal cue, then calls OnShakeFinished once
 * the seconds that ShakeOnce returned have passed.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Shakes itself loose before it goes.</summary>
public abstract class ShakenView : ReleasedView
{
    protected override Cue ReleasedBy => Cue.Removal;

    protected override IEnumerator ShowRelease()
    {
        yield return Wait.Seconds(ShakeOnce());
        OnShakeFinished();
    }
}
