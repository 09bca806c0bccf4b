namespace Noxa.Switcher;

/// <summary>Counts hits up to a needed number and keeps each reached value until a view has shown it.</summary>
public class ElementTriggerCount
{
    private readonly Queue<float> triggerQueue = new();

    public ElementTriggerCount(float triggerCount) => Reset(triggerCount, false);

    public float Needed { get; set; }

    public float Current { get; set; }

    public int ResetsCount { get; set; }

    /// <summary>Takes the oldest value that nobody has read yet; -1 when there is none.</summary>
    public float DequeueFirstTrigger => triggerQueue.TryDequeue(out float value) ? value : -1;

    public float PeekFirstTrigger => triggerQueue.TryPeek(out float value) ? value : -1;

    public bool HasQueuedTrigger() => triggerQueue.Count > 0;

    public void Reset(float triggerCount, bool updateResetsCount)
    {
        Needed = triggerCount;
        ResetCurrent(updateResetsCount);
    }

    public void ResetCurrent(bool updateResetsCount)
    {
        Current = 0;
        triggerQueue.Clear();
        if (updateResetsCount) ResetsCount++;
    }

    public bool IsCompleted() => Current >= Needed;

    public void Increment(float amount)
    {
        if (IsCompleted()) return;
        Current = Math.Min(Needed, Current + amount);
        triggerQueue.Enqueue(Current);
    }

    public void Decrement(float amount)
    {
        if (Current <= 0) return;
        Current = Math.Max(0, Current - amount);
        triggerQueue.Enqueue(Current);
    }

    public float Progress() => Current / Needed;

    public bool AtLastStep() => Left() == 1;

    public float Left() => Needed - Current;
}
