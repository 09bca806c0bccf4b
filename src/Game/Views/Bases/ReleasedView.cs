using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>An element that shows something once before it leaves; the board waits for that.</summary>
public abstract class ReleasedView : AnimatedElementView
{
    protected enum Cue
    {
        /// <summary>The gold that frees it has reached its cell on screen, which is later than in the rules.</summary>
        Gold,

        /// <summary>The rules have freed it.</summary>
        Removable,

        /// <summary>It is about to be collected, or is destroyed.</summary>
        Collection,

        /// <summary>It sets off, or is destroyed.</summary>
        Removal,
    }

    private const string Release = "release";

    private bool hasBegun;

    protected abstract Cue ReleasedBy { get; }

    protected bool IsReleased { get; private set; }

    /// <summary>Until it is freed there is nothing to wait for: others may push it aside or land on it.</summary>
    private bool Holds => !IsReleased && (hasBegun || ReleasedBy is Cue.Gold or Cue.Removable && BaseElement.CanBeRemoved());

    /// <summary>What the board waits for.</summary>
    protected abstract IEnumerator ShowRelease();

    protected override bool IsElementReadyToAnimateMovement() => !Holds;

    protected override bool IsElementReadyToRemove() => !Holds && base.IsElementReadyToRemove();

    protected override void OnUpdate(bool isOnBoard)
    {
        if (ReleasedBy == Cue.Removable && BaseElement.CanBeRemoved()) BeginRelease();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation()
    {
        if (ReleasedBy == Cue.Gold && BaseElement.CanBeRemoved()) BeginRelease();
    }

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        if (ReleasedBy == Cue.Collection) BeginRelease();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (ReleasedBy is Cue.Collection or Cue.Removal) BeginRelease();
        base.OnWillBeRemoved(removalType);
    }

    protected override IEnumerator OnAnimation()
    {
        if (!AnimationsToPlay.TryPeek(out string? name) || name != Release)
        {
            yield return base.OnAnimation();
            yield break;
        }
        AnimationsToPlay.Dequeue();
        yield return ShowRelease();
        IsReleased = true;
    }

    protected void BeginRelease()
    {
        if (hasBegun) return;
        hasBegun = true;
        Enqueue(Release);
    }
}
