using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Plays one motion when it is freed, and may go after that.</summary>
public abstract class PlayOnceView : ReleasedView
{
    protected override Cue ReleasedBy => Cue.Gold;

    protected virtual string ReleaseMotion => "active";

    protected virtual bool IsHeardWhenFreed => false;

    protected override IEnumerator ShowRelease()
    {
        if (IsHeardWhenFreed) SoundHit();
        yield return Wait.Seconds(PlayAnimation(ReleaseMotion, GetSoundForAnimation(ReleaseMotion)));
    }
}
