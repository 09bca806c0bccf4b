/*
 * Moves a worm in and out of its hill by way of rise, whose target is 1 for out and 0 for in.
 * ElementLateUpdate makes it follow IsActive. When the view is cloned, this one plays "gather" and
 * withdraws, while the clone waits unseen in SwapWorm and then appears pulled out. Until that
 * routine is done, the clone keeps updating and isn't ready to animate a movement.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Looks out of its hill at every second move. One that is caught is a view of its own, and another worm stays behind.</summary>
[ViewOf(ElementType.Worm)]
public sealed class WormView : AnimatedElementView, ILateUpdate
{
    private const float RiseSeconds = 0.25f, PulledOut = 0.3f;

    private ProgressAnimationController rise = null!;
    private Routine? pulling;

    public override bool IsUpdating => base.IsUpdating || pulling is { IsDone: false };

    protected override Flights Flights => new() { LeavesAtOnce = true };

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        rise = ProgressAnimationController.PutOn(Body!);
        rise.Set(1);
        Body!.FindPart("off")!.IsVisible = true;
    }

    public void ElementLateUpdate()
    {
        bool isOut = ((Worm)BaseElement).IsActive;
        // Compares with the target and not with the height reached, so a rise under way isn't
        // started again. A change that comes during an animation is picked up by a later update,
        // as the two still differ.
        if (IsAnimating || isOut == rise.Target > 0) return;
        rise.MoveTo(isOut ? 1 : 0, RiseSeconds);
        Speak(Moment.Hit);
        PlayAnimation(isOut ? "active" : "unactive");
    }

    public override void SetupForTip() => rise.Set(1);

    /// <summary>
    /// The pattern also matches null, so a worm that was never pulled is ready.
    /// </summary>
    protected override bool IsElementReadyToAnimateMovement() => pulling is not { IsDone: false };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        rise.Set(((Worm)element).IsActive ? 1 : 0);
        Steps["gather"] = new() { Says = Moment.Hit, Ends = Withdraw };
    }

    protected override void OnCloned(ElementView clone)
    {
        Enqueue("gather");
        // The routine runs on the clone, but its wait is the length of this worm's "gather", so
        // that one can take over from the other.
        if (clone is WormView caught) caught.pulling = caught.StartRoutine(caught.SwapWorm(AnimationDuration("gather")));
    }

    private void Withdraw()
    {
        // Set lowers it at once, without the 0.25 seconds of MoveTo, as the caught worm is now
        // shown by the clone.
        rise.Set(0);
        PlayAnimation("unactive");
    }

    /// <summary>It takes over from the worm in the hill when that is pulled right out.</summary>
    private IEnumerator SwapWorm(float seconds)
    {
        Body!.Enabled = false;
        yield return Wait.Seconds(seconds);
        // The hill stays with the other view. Its parts are hidden while the body is still
        // disabled, so the clone is never seen with a second hill.
        foreach (string part in (string[])["hole", "hill"]) Body.FindPart(part)!.IsVisible = false;
        rise.Set(1);
        Transform.LocalPosition += new Vector3(0, PulledOut, 0);
        Body.Enabled = true;
        MadeVisible();
    }
}
