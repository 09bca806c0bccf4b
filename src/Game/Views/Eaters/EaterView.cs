/*
 * Runs a piece that waits for announced food and chews once it has arrived. WillBeCollected raises
 * the awaited number, CollectedElementStartedMovement opens the mouth, and each Collected lowers
 * the number until the last one starts EatingRoutine, so announcements have to precede arrivals.
 * TriggerCount is a separate tally, raised by Collected or, for a dependency eater, by
 * KeyCollected. Removal hangs on the element's own CanBeRemoved and on nothing being awaited, not
 * on that tally.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Opens its mouth when food sets off, and chews when the last bite has arrived.</summary>
public class EaterView : AnimatedElementView, INotifableCollector, ICollector, IDependencyLocker
{
    public AudioClip? ActivationClip;
    public Puppet EaterAnimation = null!;
    public int EatAnimationRepeats = 3;

    /// <summary>Counts the keys that open, instead of what it eats.</summary>
    public bool IsDependencyEater;

    public override bool IsUpdating => IsEating || ElementsToCollect > 0;

    protected ElementTriggerCount TriggerCount { get; private set; } = new(0);

    protected ElementType ElementTypeToCollect { get; private set; }

    protected ElementColor ElementColorToCollect { get; private set; }

    /// <summary>Announced, and not here yet.</summary>
    protected int ElementsToCollect
    {
        get => Awaited;
        private set => Awaited = value;
    }

    protected bool HasOpenMouth { get; private set; }

    protected bool IsEating { get; private set; }

    /// <summary>The rules know when it is full; it only waits for what is still on its way.</summary>
    private bool HasFinished => BaseElement.CanBeRemoved() && ElementsToCollect == 0;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        EaterAnimation = Body!;
        ActivationClip = Voices.Of(key.Type, Moment.Eat);
        GatherClip = AudioClip.Named(Sounds.EatFull);
    }

    public void CollectedElementStartedMovement()
    {
        // Needs an announcement first: with nothing awaited the mouth stays shut. While it is
        // open, further departures don't restart the motion.
        if (ElementsToCollect == 0 || HasOpenMouth) return;
        HasOpenMouth = true;
        PlayAnimation(GetOpenMouthAnimName());
    }

    public ElementType GetElementTypeToCollect() => ElementTypeToCollect;

    public ElementColor GetElementColorToCollect() => ElementColorToCollect;

    public bool IsReadyToCollect() => true;

    public bool IsDoneCollecting() => false;

    public void KeyCollected(IDependencyKey key)
    {
        if (IsDependencyEater && key.GetKeyType() == ElementTypeToCollect && key.GetKeyColor() == ElementColorToCollect) TriggerCount.Increment(1);
    }

    public virtual void WillBeCollected() => ElementsToCollect++;

    public virtual void Collected(SceneObject collected)
    {
        // A dependency eater counts in KeyCollected instead, so here it only lowers the awaited
        // number.
        if (!IsDependencyEater) TriggerCount.Increment(1);
        // With two announced, the first arrival leaves 1 and returns; the second reaches 0 and
        // goes on to chew. An arrival that was not announced gives −1, which the next line brings
        // back to 0.
        if (--ElementsToCollect > 0) return;
        (ElementsToCollect, HasOpenMouth) = (0, false);
        CloseMouth();
        StartRoutine(EatingRoutine());
    }

    protected virtual bool ShouldDelayCollectionTillEatingFinished() => !IsDependencyEater;

    protected virtual void OnEatingRoutineStarted(float eatingTime)
    {
    }

    protected virtual string GetEatingAnimationName() => "eat";

    protected virtual string GetOpenMouthAnimName() => "active";

    protected virtual AudioClip? GetActivationClip() => ActivationClip;

    protected virtual void CloseMouth()
    {
    }

    protected virtual IEnumerator EatingRoutine()
    {
        IsEating = true;
        float eatingTime = PlayAnimation(GetEatingAnimationName(), GetActivationClip(), EatAnimationRepeats);
        OnEatingRoutineStarted(eatingTime);
        // Unless a subclass decides otherwise, an ordinary eater sits out the whole chewing time.
        // A dependency eater does so only while its element cannot be removed yet; otherwise
        // IsEating drops again in the same step.
        if (!BaseElement.CanBeRemoved() || ShouldDelayCollectionTillEatingFinished()) yield return Wait.Seconds(eatingTime);
        IsEating = false;
    }

    protected override bool IsElementReadyToAnimateMovement() => HasFinished;

    protected override bool IsElementReadyToRemove() => HasFinished;

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnInit(Element element)
    {
        var eater = element as EaterBase;
        // An element that is not an EaterBase gets a required amount of 0 here, and None as type
        // and colour below.
        TriggerCount = new ElementTriggerCount(eater?.GetRequiredAmount() ?? 0);
        (ElementsToCollect, HasOpenMouth, IsEating) = (0, false, false);
        IsDependencyEater = element is DependencyEater;
        PlayAnimation("idle");
        base.OnInit(element);
        ElementTypeToCollect = eater?.DependencyElementType ?? ElementType.None;
        ElementColorToCollect = eater?.DependencyElementColor ?? ElementColor.None;
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToHUD) MadeVisible();
        else base.OnWillBeRemoved(removalType);
    }
}
