/*
 * Covers collectors whose drawing changes stage by stage, and dishes that become keys for another
 * element once the rules let them go. Collecting picks the numbered motions; DishView adds the
 * unlocking and the way of leaving.
 */
namespace Noxa.Switcher.View;

/// <summary>The fifth bauble lights its star.</summary>
[ViewOf(ElementType.ChristmassTree)]
public sealed class ChristmassTreeView : CollectorView
{
    /// <summary>
    /// IsNumbered appends the count taken so far, at least 1: with 5 wanted and 3 left it plays
    /// "gather2".
    /// </summary>
    protected override Manners Manners => new() { Taking = "gather", IsNumbered = true };
}

/// <summary>The third balloon lifts it off the ground.</summary>
[ViewOf(ElementType.TeddyBear)]
public sealed class TeddyBearView : CollectorView
{
    protected override Manners Manners => new() { Taking = "active", IsNumbered = true };
}

/// <summary>Once it is full, it is the food of another.</summary>
public abstract class DishView : CollectorView, IKeyView
{
    protected static readonly Manners Serving = new() { Taking = "gather", IsNumbered = true };

    public bool IsNotified { get; set; }

    public bool IsUnlocked() => BaseElement.CanBeRemoved();

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // A destroyed dish skips this motion; for any other removal it starts before the base
        // class takes over.
        if (removalType != RemovalType.Destroy) PlayAnimation("move", animationRepeatCount: 0);
        base.OnWillBeRemoved(removalType);
    }
}

[ViewOf(ElementType.PeanutButter)]
public sealed class PeanutButterView : DishView
{
    protected override Manners Manners => Serving with { Opening = "open", Fills = true };
}

[ViewOf(ElementType.ShrimpsCoctail)]
public sealed class ShrimpsCoctailView : DishView
{
    protected override Manners Manners => Serving;
}

[ViewOf(ElementType.MachineMonsterSafe)]
public sealed class MachineMonsterSafeView : DishView
{
    /// <summary>
    /// Not built on Serving, so the same unnumbered "gather" plays for each piece.
    /// </summary>
    protected override Manners Manners => new() { Taking = "gather" };
}
