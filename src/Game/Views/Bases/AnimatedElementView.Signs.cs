using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>How any view tells how far its element is.</summary>
public partial class AnimatedElementView
{
    /// <summary>A hit is seen in the middle of the leap that it causes.</summary>
    protected const float SecondsToLeap = 0.13f;

    private ElementBadge? badge;
    private DrawnParts? parts;
    private Routine? comingProgress;
    private double shakeEnds;

    public ElementBadge Badge => badge ??= ElementBadge.PinOn(this);

    /// <summary>Where things go into it, from its middle: wherever its drawing has the "inlet" or the "throat" just now.</summary>
    public Vector3 Inlet =>
        (Body?.FindPart("inlet") ?? Body?.FindPart("throat")) is { } mark ? mark.Position - Transform.Position : default;

    public DrawnParts Parts => parts?.Drawing == Body!.Drawing ? parts : parts = new DrawnParts(Body);

    /// <summary>True from <see cref="ShakeOnce"/> to its end.</summary>
    protected bool IsBeingShaken => Time.Now < shakeEnds;

    /// <summary>Holds the drawing's stages and things to count at that step; where they can't show each step, the badge counts.</summary>
    /// <param name="left">Hits or pieces still to come.</param>
    /// <param name="whole">Of so many.</param>
    /// <param name="after">Seconds from now.</param>
    public void ShowProgress(int left, int whole, float after = 0)
    {
        comingProgress?.Stop();
        if (after > 0 && SceneObject.ActiveInHierarchy)
        {
            comingProgress = StartRoutine(ShowProgressLater(left, whole, after));
            return;
        }
        Parts.ShowProgress(left, whole);
        if (whole > 1 && !Parts.CanCount(whole)) Badge.Write(left);
    }

    public void ShowProgress(ElementTriggerCount count, float after = 0) =>
        ShowProgress((int)MathF.Ceiling(count.Left()), (int)count.Needed, after);

    /// <summary>Shakes on top of whatever plays; one that is under way goes on.</summary>
    /// <returns>Seconds until it is over.</returns>
    protected float ShakeOnce()
    {
        if (!IsBeingShaken) shakeEnds = Time.Now + ApplyShake(Body?.GetComponent<Animator>(), looped: false);
        return (float)(shakeEnds - Time.Now);
    }

    private IEnumerator ShowProgressLater(int left, int whole, float seconds)
    {
        yield return Wait.Seconds(seconds);
        comingProgress = null;
        ShowProgress(left, whole);
    }
}
