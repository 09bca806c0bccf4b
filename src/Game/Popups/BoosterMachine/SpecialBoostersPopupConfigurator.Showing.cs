/*
 * Plays what follows a collection. AnimateCollection starts when the result of the collecting
 * action arrives: diamonds fly from the chest or a button, the bar grows from PrevCollectedAmount
 * to the new amount, and Show then picks the view again. If the machine can now draw, ShowBoosters
 * opens the new window and invokes OnRunning. The flag isIdle, shared with Update, tells whether
 * the windows are shut while the rules are read.
 */
using System.Collections;
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>How diamonds reach the bar, and how the machine takes the chest's place when the bar is full.</summary>
public sealed partial class SpecialBoostersPopupConfigurator
{
    private const float LidTime = 0.3f, FlightTime = 0.5f, FlightHeight = 70, FillTime = 0.6f, GlowTime = 0.6f;

    /// <summary>Flies to <see cref="DiamondAnimationEnd"/>.</summary>
    public RectTransform Diamond = null!;

    public Transform DiamondAnimationEnd = null!;
    public Image FillGlow = null!;

    private readonly Pace pace = new();
    private bool isIdle;

    private SceneObject Rules => MachineConfigurator.GetComponent<TooltipController>()!.TooltipObject!;

    /// <summary>
    /// Tells the rules over a machine whose windows are shut, as before a level has opened any, or lets their boosters come back.
    /// </summary>
    public void IdleOrRestoreState()
    {
        // Each call flips the state. Update calls it once more when the rules have gone while
        // isIdle still holds, which brings the boosters back.
        Rules.Active = isIdle = !isIdle;
        MachineConfigurator.ShowAll(isIdle ? [] : BoosterMachine.UnlockedBoosters);
        if (!isIdle) SoundController.Say(Sounds.RewardAppears);
    }

    private IEnumerator AnimateCollection()
    {
        // An ad leaves the chest alone and sends one diamond from its button. A purchase empties
        // the chest first and then sends a second diamond from the buy button.
        if (CurrentCollectionSource == SpecialBoostersCollectionSource.Ad) yield return FlyDiamond(ClaimForAdButton.Transform);
        else yield return EmptyChest();
        if (CurrentCollectionSource == SpecialBoostersCollectionSource.Buy) yield return FlyDiamond(BuyClaimButton.Transform);
        yield return pace.Over(FillTime, share =>
        {
            // The machine holds the new amount already, so the old one comes from
            // PrevCollectedAmount. From 10 to 30, an eased share of 0.25 gives 15, and with a
            // target of 40 the bar stands at 0.375.
            float amount = float.Lerp(PrevCollectedAmount, BoosterMachine.CollectedAmount, TweenHelper.EaseOutCubic(share));
            Collected.Show((int)MathF.Round(amount), BoosterMachine.TargetAmount);
            Collected.Bar.Value = amount / Math.Max(1, BoosterMachine.TargetAmount);
        });
        // Until here the flag keeps Update from refilling the chest during the animation.
        IsCollecting = false;
        Show();
        if (!BoosterMachine.CanDrawBoosters()) yield break;
        SoundController.Say(Sounds.BoosterMachineOn);
        FillGlow.SceneObject.Active = true;
        // Not waited for, so the glow fades while the machine pops.
        StartRoutine(pace.Over(GlowTime, share => FillGlow.Color = FillGlow.Color.WithAlpha(1 - share)));
        yield return pace.Pop(MachineConfigurator.Transform);
        yield return ShowBoosters();
    }

    private IEnumerator ShowBoosters()
    {
        // The player may have shut the windows already.
        if (isIdle) IdleOrRestoreState();
        // Ends at once when the player has seen the newest window; OnRunning is told either way.
        yield return MachineConfigurator.OpenNewWindow();
        OnRunning?.Invoke();
    }

    private IEnumerator EmptyChest()
    {
        Chest.Puppet.Play("open", 1);
        SoundController.Say(Sounds.ChestOpen);
        var level = Chest.Puppet.FindPart("fill")!;
        float before = level.Fill ?? 0;
        yield return pace.Over(LidTime, share => level.Fill = before * (1 - share));
        ShowReady(0);
        yield return FlyDiamond(Chest.Transform);
        Chest.Puppet.Play("close", 1);
    }

    private void ShowReady(int diamonds)
    {
        ToCollectAmount.Value = $"{diamonds}";
        // The parent goes too, so that an empty chest shows no "0".
        ToCollectAmount.Transform.Parent!.SceneObject.Active = diamonds > 0;
    }

    private IEnumerator FlyDiamond(Transform from)
    {
        (Diamond.SceneObject.Active, Diamond.Position) = (true, from.Position);
        yield return pace.Fly(Diamond, DiamondAnimationEnd, FlightTime, FlightHeight);
        Diamond.SceneObject.Active = false;
        SoundController.Say(Sounds.BoosterMachineGem);
    }
}
