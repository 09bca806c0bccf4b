namespace Noxa.Switcher;

/// <summary>Lies in the way of the oil robot, which sets it on fire.</summary>
public sealed class OilBarrel : Element
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    protected override void OnTriggeredByOther(ITriggerOther trigger) => canBeRemoved = true;
}

/// <summary>Keeps a cell for its generator and leaves with it.</summary>
public sealed class InvisibleBlocker : Element, IRemoveWithGenerator
{
    public Element? Generator { get; private set; }

    public void Attach(Element generator) => Generator = generator;

    public override bool CanBeRemoved() => Generator?.CanBeRemoved() == true;
}

/// <summary>Rolled up by its yoyo alone.</summary>
public sealed class YoyoString : Element
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    protected override void OnRemovedFromBoard() => canBeRemoved = true;
}
