using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Takes several hits and shows each as a step; it moves and goes only when it has caught up with the rules.</summary>
public abstract class StagedView : AnimatedElementView
{
    private const string Hit = "hit";

    private HitWatch watch = null!;

    /// <summary>As the rules count them.</summary>
    protected virtual int Hits => (int)((HitElement)BaseElement).TriggerCount.Current;

    protected virtual int NeededHits => (int)((HitElement)BaseElement).TriggerCount.Needed;

    protected int ShownHits { get; private set; }

    /// <summary>Hits that come together are shown one after the other instead of as one.</summary>
    protected virtual bool ShowsEveryHit => false;

    protected virtual bool ShakesWhenHit => false;

    /// <summary>Gold reaches its cell on screen later than in the rules, and the hit is shown then.</summary>
    protected virtual bool WaitsForGold => false;

    protected bool HasCaughtUp =>
        !IsAnimating && AnimationsToPlay.Count == 0 && (!watch.IsBehind || WaitsForGold && !BaseElement.CanBeRemoved());

    /// <summary>Null for a hit that only shakes it.</summary>
    /// <param name="hit">Counted from 1.</param>
    protected virtual string? MotionFor(int hit) => $"active{hit}";

    /// <summary>What stays of the hits so far.</summary>
    /// <param name="seconds">How long the hit's motion plays; 0 at the start.</param>
    protected virtual void ShowStage(float seconds) => ShowProgress(NeededHits - ShownHits, NeededHits, seconds > 0 ? SecondsToLeap : 0);

    protected override bool IsElementReadyToAnimateMovement() => HasCaughtUp;

    protected override bool IsElementReadyToRemove() => HasCaughtUp && base.IsElementReadyToRemove();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        watch = new HitWatch(() => Hits);
        ShownHits = Math.Min(Hits, NeededHits);
        ShowStage(0);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!WaitsForGold || !IsGoldComing) TakeHits();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation() => TakeHits();

    protected override IEnumerator OnAnimation()
    {
        if (!AnimationsToPlay.TryPeek(out string? name) || name != Hit)
        {
            yield return base.OnAnimation();
            yield break;
        }
        AnimationsToPlay.Dequeue();
        int reached = Math.Min(watch.Shown, NeededHits);
        while (ShownHits != reached)
        {
            ShownHits = ShowsEveryHit && ShownHits < reached ? ShownHits + 1 : reached;
            yield return ShowStep();
        }
    }

    protected virtual IEnumerator ShowStep()
    {
        SoundHit(ShownHits);
        string? motion = MotionFor(ShownHits);
        float seconds = Math.Max(motion is null ? 0 : PlayAnimation(motion), ShakesWhenHit || motion is null ? ShakeOnce() : 0);
        ShowStage(seconds);
        yield return Wait.Seconds(seconds);
    }

    protected void TakeHits()
    {
        if (watch.CatchUp()) Enqueue(Hit);
    }
}
