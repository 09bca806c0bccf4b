namespace Noxa.Switcher.View;

/// <summary>One link of a chain. The board connects it with its neighbours.</summary>
public partial class ChainElementView : AnimatedElementView
{
    [NotCopied] public ChainElementView? Head;
    [NotCopied] public ChainElementView? Previous;
    [NotCopied] public ChainElementView? Next;

    public virtual Puppet? GetBonesForElement() => Body;

    /// <summary>The head lies above its links.</summary>
    public virtual bool ShouldReorderAfterSpawn() => false;

    protected override bool IsShrinkingAllowed() => false;

    /// <summary>A picture of food neither moves nor counts.</summary>
    protected override void OnSetIntoDynamicCollector()
    {
        if (GetBonesForElement() is { } bones) (bones.IsLively, bones.TimeScale) = (false, 0);
        GetComponentInChildren<ElementCounter>()?.Hide();
    }
}
