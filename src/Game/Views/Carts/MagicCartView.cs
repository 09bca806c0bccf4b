/*
 * Recolours the cart while it stands. OnUpdate compares the element's colour with wantedColor and
 * starts ChangeColorRoutine, which waits for rolling and animations to end, then changes colour
 * and count partway through its own animation. After the second change it fades the stars out.
 * IsUpdating stays true while the routine runs.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Wants one colour after the other: it changes when it has come to a stand.</summary>
[ViewOf(ElementType.MagicCart)]
public sealed class MagicCartView : CartView
{
    public AudioClip? ChangeColorClip;

    private const int Changes = 2;
    private const float Recolours = 0.5f;
    private const float StarFadeOutTime = 0.2f;

    private int remainingColorChanges = Changes;
    /// <summary>
    /// The colour last asked for; during the wait it is ahead of CollectingColor, which is the one
    /// on show.
    /// </summary>
    private ElementColor wantedColor;
    private Routine? changing;

    public override bool IsUpdating => base.IsUpdating || changing is { IsDone: false };

    private MagicCart? Magic => BaseElement as MagicCart;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        ChangeColorClip = AudioClip.Named(Sounds.Wand);
    }

    protected override int GetCollectingAmount() => Magic?.ToCollectForColor ?? 0;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        (remainingColorChanges, wantedColor) = (Changes, CollectingColor);
        SetStarAlpha(1);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        base.OnUpdate(isOnBoard);
        if (Magic is not { } magic || magic.CollectingColor == wantedColor) return;
        wantedColor = magic.CollectingColor;
        // A further change during the wait starts no second routine, as the running one reads the
        // colour only when it repaints.
        if (changing is not { IsDone: false }) changing = StartRoutine(ChangeColorRoutine(magic));
    }

    private IEnumerator ChangeColorRoutine(MagicCart magic)
    {
        while (ToSwap > 0 || IsAnimating) yield return null;
        float seconds = PlayAnimation("change", ChangeColorClip);
        yield return ScaledWaitForSeconds(Recolours);
        CollectingColor = magic.CollectingColor;
        UpdateColor();
        ShowLeft(magic.ToCollectForColor);
        // Waits out the rest of the animation: if the scaled delay is 0.5, a length of 1.2 leaves
        // 0.7, and one of 0.3 leaves 0.
        yield return Wait.Seconds(Math.Max(0, seconds - ScaledDuration(Recolours)));
        // Goes from 2 to 1 and ends here, then from 1 to 0 and on to the fade.
        if (--remainingColorChanges != 0) yield break;
        for (float elapsed = 0; elapsed < StarFadeOutTime; elapsed += ScaledDeltaTime())
        {
            SetStarAlpha(1 - elapsed / StarFadeOutTime);
            yield return null;
        }
        // The loop's last step can stop short of zero: at 0.19 seconds the alpha is still 0.05.
        SetStarAlpha(0);
    }

    private void SetStarAlpha(float alpha)
    {
        if (CartAnimation.FindPart("stars") is { } stars) stars.Alpha = alpha;
    }
}
