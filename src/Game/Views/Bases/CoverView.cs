namespace Noxa.Switcher.View;

/// <summary>
/// A cage that moves and goes only when it has shown all that happened to it. Destroyed, it breaks and reveals what it held.
/// </summary>
public abstract class CoverView : CageElementView
{
    private const string Breaks = "destroy";

    private bool hasBroken;

    public override bool IsUpdating => IsLocked || IsBusy;

    /// <summary>It has a motion of its own for its end; all others shrink away as they stand.</summary>
    protected virtual bool BreaksApart => false;

    /// <summary>Something is still to be shown before it may go.</summary>
    protected virtual bool HasMoreToShow => false;

    private bool IsBreakingDue => BreaksApart && !hasBroken && IsLeaving && RemovedBy == RemovalType.Destroy;

    private bool IsBusy => IsAnimating || AnimationsToPlay.Count > 0 || HasMoreToShow || IsBreakingDue;

    public override bool ShouldScaleToDeathOnRemoval() => !BreaksApart;

    public override bool IsReadyToAnimateSwapMovement() => !IsLocked;

    protected override bool IsElementReadyToAnimateMovement() => !IsBusy;

    protected override bool IsElementReadyToRemove() => !IsBusy;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Steps[Breaks] = new MotionStep { Begins = Uncover, Share = 0.3f, Gate = Shatter };
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (IsBreakingDue && !HasMoreToShow)
        {
            hasBroken = true;
            Enqueue(Breaks);
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) LetGo();
        base.OnWillBeRemoved(removalType);
    }

    /// <summary>What it held is seen and stands on its own again.</summary>
    protected void Uncover()
    {
        if (IsConcealing) (ElementInCage as IDiscoverable)?.Discover();
        LetGo();
    }
}
