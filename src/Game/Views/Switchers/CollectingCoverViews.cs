/*
 * Shows covers that take in what flies at them and keep standing while any of it is under way. The
 * base class makes one Collecting from the subclass's Manners when the element arrives, updates it
 * each time before the cover itself, and lets its IsBusy answer HasMoreToShow. The subclasses
 * mostly just supply Manners; the TNT barrel also swaps its "destroy" step for an explosion and
 * tells when nothing is left to collect.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Hides a piece until enough has flown at it to break it.</summary>
public abstract class CollectingCoverView : CoverView, ICollectingView
{
    /// <summary>
    /// Null until OnInit has run: HasMoreToShow and OnUpdate must not be reached before that.
    /// </summary>
    public Collecting Collecting { get; private set; } = null!;

    protected abstract Manners Manners { get; }

    protected override Holding Holds => new() { Hides = true, Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;

    protected override bool HasMoreToShow => Collecting.IsBusy;

    /// <summary>
    /// "active" stands in where a subclass leaves Taking null; the ivy plays its "gather" instead.
    /// </summary>
    public override void ActivateByTip() => PlayAnimation(Manners.Taking ?? "active");

    /// <summary>What is still on its way must be seen to land on it.</summary>
    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Collecting = new Collecting(this, Manners);
        // A kind without a fabric has no hit sound, so Of gives null and the taking stays silent.
        Collecting.Taken += _ => Fabric.Of(Kind)?.Hit(this);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // Goes first, so that the base update finds HasMoreToShow telling the state of this frame
        // and not of the last.
        Collecting.Update();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // Leaving in any way but Destroy calls MadeVisible, and does so before the base class
        // deals with the removal.
        if (removalType != RemovalType.Destroy) MadeVisible();
        base.OnWillBeRemoved(removalType);
    }
}

[ViewOf(ElementType.Ivy)]
public sealed class IvyView : CollectingCoverView
{
    protected override Manners Manners => new() { Taking = "gather", Closing = "active", Fills = true };
}

[ViewOf(ElementType.RubyBox)]
public sealed class RubyBoxView : CollectingCoverView
{
    protected override Manners Manners => new() { Opening = "gather", Closing = "close" };
}

[ViewOf(ElementType.Rock)]
public sealed class RockView : CollectingCoverView
{
    protected override Manners Manners => new() { Taking = "active" };
}

/// <summary>Its fuse burns down as it fills.</summary>
[ViewOf(ElementType.TNTBarrel)]
public sealed class TNTBarrelView : CollectingCoverView, ICollector
{
    protected override Manners Manners => new() { Taking = "active", Fills = true };

    public bool IsDoneCollecting() => Collecting.Left == 0;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // The base call has to come first, as the existing step is read here: only its Clip and
        // Gate are replaced, the rest is kept.
        Steps["destroy"] = Steps["destroy"] with { Clip = AudioClip.Named(Sounds.Firework), Gate = Explode };
    }

    private void Explode()
    {
        // The embers belong to the parent and not to the barrel, which shatters right after; the
        // barrel must therefore still have a parent here.
        Showers.Embers.Burst(Transform.Parent!, Transform.LocalPosition);
        Shatter();
    }
}

[ViewOf(ElementType.Wall)]
public sealed class WallView : CollectingCoverView
{
    protected override Manners Manners => new() { Taking = "active", IsNumbered = true };
}
