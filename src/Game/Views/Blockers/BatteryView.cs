/*
 * Charges a battery and sends its lightning to the helicopter locked as its target. A rise in the
 * rules' activation count makes TakeActivation announce a strike to the helicopter;
 * IsReadyToActivate then turns true, and Activate starts Discharge, which ends in Strike. Each
 * strike announced with AwakeStrike has to be paid back with StrikeByLightning, or the helicopter
 * goes on waiting.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Gold charges it. Once all batteries are full, one after the other sends its lightning to the helicopter.</summary>
[ViewOf(ElementType.Battery)]
public sealed class BatteryView : AnimatedElementView, ITargetLock, ITimeDelayedActivation, ILateUpdate
{
    private const float SecondsApart = 0.36f, FillSeconds = 0.42f, ShootSeconds = 0.1f;

    private ProgressAnimationController fill = null!;
    private StretchedLine blast = null!;
    /// <summary>
    /// The first is the present target. The second is the one a strike has been announced to, and
    /// is set only from TakeActivation until Strike.
    /// </summary>
    private HelicopterView? helicopter, struck;
    private Routine? discharge;
    private int activationCount;

    /// <summary>
    /// Updates go on until the discharge has run to its end.
    /// </summary>
    public override bool IsUpdating => base.IsUpdating || discharge is { IsDone: false };

    private Battery Battery => (Battery)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        fill = ProgressAnimationController.PutOn(Body!);
        blast = StretchedLine.AddTo(this, 0.42f, Pictures.Board.Lightning);
        blast.Layer = Layers.Effects;
    }

    public void LockTarget(ElementView? target, int totalTargets, bool overrideLock)
    {
        // The lightning that is due belongs to the helicopter that it had before.
        TakeActivation();
        // Null keeps the helicopter it has; a target of another kind clears it, as the cast then
        // gives null.
        if (target is not null) helicopter = target as HelicopterView;
    }

    public void ElementLateUpdate()
    {
        TakeActivation();
        // While a strike is pending the gauge is left to Discharge, which waits for it to fill and
        // then drains it.
        if (struck is null) fill.MoveTo(Battery.CanTrigger() ? 1 : 0, FillSeconds);
    }

    public bool IsReadyToActivate() => struck is not null && discharge is not { IsDone: false };

    /// <summary>
    /// The index spaces the batteries out: index 0 fires without delay, index 2 after 0.72 seconds
    /// before scaling.
    /// </summary>
    public void Activate(int index) => discharge = StartRoutine(Discharge(index * SecondsApart));

    public override void ActivateByTip() => ShowCharging();

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        fill.Set(0);
    }

    protected override void OnGoldTileCreation()
    {
        // Does nothing when the gauge is already full or on its way there, or when there is no
        // living helicopter.
        if (fill.Target > 0 || !helicopter.IsAlive()) return;
        SoundHit();
        ShowCharging();
    }

    /// <summary>The helicopter must not wait for a battery that is gone or hidden.</summary>
    protected override void OnDisable()
    {
        Strike();
        base.OnDisable();
    }

    private void ShowCharging()
    {
        PlayAnimation("active");
        fill.MoveTo(1, FillSeconds);
    }

    /// <summary>
    /// Compares the rules' count with the last one seen. The new count is noted before the other
    /// checks, so an activation that finds a strike pending, no living helicopter or an inactive
    /// object is not taken up later.
    /// </summary>
    private void TakeActivation()
    {
        if (Battery.ActivationCount == activationCount) return;
        activationCount = Battery.ActivationCount;
        if (struck is not null || !helicopter.IsAlive() || !SceneObject.ActiveInHierarchy) return;
        struck = helicopter;
        struck.AwakeStrike();
    }

    /// <summary>
    /// Waits its turn and for a full gauge, reaches out, then flickers while the gauge drains. The
    /// helicopter may be gone after any of the waits, so it is checked again before each use.
    /// </summary>
    private IEnumerator Discharge(float delay)
    {
        yield return ScaledWaitForSeconds(delay);
        while (fill.IsMoving) yield return null;
        if (struck.IsAlive()) blast.Follows = struck.Transform;
        PlayAnimation("active2", AudioClip.Named(Sounds.Laser));
        fill.MoveTo(0, FillSeconds);
        yield return blast.Reach(struck.IsAlive() ? 1 : 0, ShootSeconds);
        for (int frame = 0; fill.IsMoving; frame++)
        {
            // Three frames at full strength, then three at 0.55, over and over.
            blast.Color = Color.White.WithAlpha(frame % 6 < 3 ? 1 : 0.55f);
            yield return null;
        }
        Strike();
        PlayAnimation("active3");
    }

    /// <summary>
    /// Clears struck, so a second call, as from OnDisable after a finished discharge, does not pay
    /// back the same strike twice.
    /// </summary>
    private void Strike()
    {
        if (struck.IsAlive()) struck.StrikeByLightning();
        (struck, blast.Share) = (null, 0);
    }
}
