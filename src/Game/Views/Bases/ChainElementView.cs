namespace Noxa.Switcher.View;

/// <summary>One link of a chain. The board connects it with its neighbours.</summary>
public partial class ChainElementView : AnimatedElementView
{
    [NotCopied] public ChainElementView? Head;
    [NotCopied] public ChainElementView? Previous;
    [NotCopied] public ChainElementView? Next;

    /// <summary>It was seen to come off, and still stands there.</summary>
    protected bool IsDropped { get; set; }

    /// <summary>Takes hands with those of its chain that are shown already; the others do so when they come.</summary>
    /// <param name="viewOf">Finds the view of an element by its id.</param>
    public void Connect(Func<int, ElementView?> viewOf)
    {
        if (BaseElement is not ChainElement { ChainRoot: { } root } link) return;
        Head = root.GetHead() == link ? this : Find(root.GetHead());
        (Previous, Next) = (Find(root.GetPrevious(link)), Find(root.GetNext(link)));
        if (Previous is not null) Previous.Next = this;
        if (Next is not null) Next.Previous = this;
        RenewLook();
        Previous?.RenewLook();
        Next?.RenewLook();

        ChainElementView? Find(ChainElement? part) => part is null ? null : viewOf(part.Id) as ChainElementView;
    }

    public virtual Puppet? GetBonesForElement() => Body;

    /// <summary>The head lies above its links.</summary>
    public virtual bool ShouldReorderAfterSpawn() => false;

    protected override bool IsShrinkingAllowed() => false;

    /// <summary>A picture of food neither moves nor counts.</summary>
    protected override void OnSetIntoDynamicCollector()
    {
        if (GetBonesForElement() is { } bones) (bones.IsLively, bones.TimeScale) = (false, 0);
    }
}
