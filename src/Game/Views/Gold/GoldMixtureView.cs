/*
 * Shakes the mixture once when its element first reports that it can have gold on activation, and
 * later plays its release. OnUpdate watches for that moment, and isStirred keeps it from shaking
 * again on each further update.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A match makes it bubble; when the board fires it, it blows its cork.</summary>
[ViewOf(ElementType.GoldMixture)]
public sealed class GoldMixtureView : PlayOnceView
{
    private bool isStirred;

    protected override Cue ReleasedBy => Cue.Removable;

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!isStirred && ((GoldMixture)BaseElement).CanHaveGoldTileWhenActivated())
        {
            isStirred = true;
            ShakeOnce();
            SoundHit();
        }
        base.OnUpdate(isOnBoard);
    }

    protected override IEnumerator ShowRelease()
    {
        while (IsBeingShaken) yield return null;
        // Spoken only after the shaking has ended and before the base release starts, so sound and
        // cork go together.
        Speak(Moment.Give);
        yield return base.ShowRelease();
    }
}
