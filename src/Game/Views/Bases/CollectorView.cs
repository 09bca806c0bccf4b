using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Takes pieces in as its <see cref="Manners"/> say, and leaves when all are in and its keys have been seen to turn.</summary>
public abstract class CollectorView : AnimatedElementView, ICollectingView, ILockView
{
    public Collecting Collecting { get; private set; } = null!;

    public Keyhole Keyhole { get; } = new();

    public override bool IsUpdating => base.IsUpdating || Collecting.IsBusy;

    protected abstract Manners Manners { get; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        GatherClip = AudioClip.Named(Manners.Eats ? Sounds.EatFull : Sounds.CollectDone);
    }

    public override bool IsReadyToAnimateSwapMovement() => !IsLocked;

    public override void ActivateByTip()
    {
        if (Manners.Eats && Manners.Closing is { } chewing) PlayAnimation(chewing, animationRepeatCount: Manners.Repeats);
        else PlayAnimation(Manners.Taking ?? Manners.Closing ?? "active");
    }

    protected override bool IsElementReadyToAnimateMovement() => IsElementReadyToRemove();

    protected override bool IsElementReadyToRemove() => Collecting.AskToLeave() && !IsAnimating && Keyhole.IsClear;

    /// <summary>What is still on its way must be seen to land on it.</summary>
    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Collecting = new Collecting(this, Manners);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Collecting.Update();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) MadeVisible();
    }
}
