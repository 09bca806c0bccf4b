/*
 * Holds a chain of dragons in place while any link has a cracker flying in or burning. The last
 * arrival lights the fuse, and GoOff waits, bursts and calls ShowHits, which passes the hit to all
 * links. Movement and removal both ask IsAnyLinkSwallowing, so one busy link blocks the rest.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Swallows crackers. The whole chain holds still until they have gone off inside, and then shudders as one.</summary>
[ViewOf(ElementType.Dragon, ElementType.NotCollectableDragon)]
public sealed class DragonView : TriggeredChainView, IIntakeView
{
    private const float FuseSeconds = 0.65f;

    private Routine? fuse;

    public Intake Intake { get; } = new();

    public override bool IsUpdating => base.IsUpdating || IsSwallowing;

    protected override bool ShowsHitsAtOnce => false;

    /// <summary>
    /// Covers the flight and the fuse after it; without the fuse the chain could move or go before
    /// the burst.
    /// </summary>
    private bool IsSwallowing => Intake.IsBusy || fuse is { IsDone: false };

    /// <summary>
    /// Walks both ways from this link, and each walk ends at the first neighbour that is not alive.
    /// </summary>
    private bool IsAnyLinkSwallowing
    {
        get
        {
            for (var link = Previous; link.IsAlive(); link = link.Previous)
                if (link is DragonView { IsSwallowing: true }) return true;
            for (var link = Next; link.IsAlive(); link = link.Next)
                if (link is DragonView { IsSwallowing: true }) return true;
            return IsSwallowing;
        }
    }

    public void OnArrived(SceneObject piece, bool isLast)
    {
        Speak(Moment.Take);
        PlayAnimation("gather");
        if (isLast) fuse = StartRoutine(GoOff());
    }

    public override bool ShouldReorderAfterSpawn() => true;

    protected override bool IsElementReadyToAnimateMovement() => !IsAnyLinkSwallowing;

    protected override bool IsElementReadyToRemove() => !IsAnyLinkSwallowing;

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    /// <summary>
    /// On Destroy the base is left out too, so its ShowHits does not give the hit away before
    /// GoOff.
    /// </summary>
    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // A link is told of its end while its cracker is still on the way.
        if (removalType == RemovalType.Destroy) return;
        MadeVisible();
        base.OnWillBeRemoved(removalType);
    }

    private IEnumerator GoOff()
    {
        yield return ScaledWaitForSeconds(FuseSeconds);
        Showers.Embers.Burst(Transform.Parent!, Transform.LocalPosition);
        ShowHits();
    }
}
