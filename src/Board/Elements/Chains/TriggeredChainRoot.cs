namespace Noxa.Switcher;

/// <summary>Counts the hits on a chain; whenever enough have come, the chain drops a part.</summary>
public abstract class TriggeredChainRoot(int stepsNeeded) : ChainRoot
{
    public ElementTriggerCount TriggerCount { get; } = new(stepsNeeded);

    public void Trigger()
    {
        TriggerCount.Increment(1);
        NotifyPartsAboutTailActivation();
        if (!TriggerCount.IsCompleted()) return;
        TriggerCount.Reset(stepsNeeded, true);
        DropPart();
    }

    protected virtual void DropPart() => RemoveLast();
}

/// <summary>The chain of a snake, a dragon, a film reel and their like.</summary>
public sealed class TriggerableChainRoot(int stepsNeeded) : TriggeredChainRoot(stepsNeeded)
{
    /// <summary>Drops the first part instead of the last.</summary>
    public bool RemoveHead;

    /// <summary>Cleared by chains that are hit once in a collection step at most.</summary>
    public bool CanBeTriggered { get; set; } = true;

    protected override void DropPart()
    {
        if (RemoveHead) RemoveFirst();
        else RemoveLast();
    }
}

/// <summary>The chain of a gingerbread man or a sandwich, which is hit as a whole.</summary>
public sealed class GingerbreadRoot(int stepsNeeded) : TriggeredChainRoot(stepsNeeded);
