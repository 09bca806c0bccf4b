namespace Noxa;

/// <summary>An entry's way through a list: it changes places with one neighbour after the other.</summary>
public sealed class IndexUpdate
{
    public IndexUpdate(int currentIndex, int targetIndex)
    {
        (CurrentIndex, TargetIndex) = (currentIndex, targetIndex);
        SetupNearest();
    }

    public int TargetIndex { get; }

    public int CurrentIndex { get; private set; }

    /// <summary>The neighbour that comes next.</summary>
    public int NearestIndexToSwap { get; private set; }

    public void SetupNearest() => NearestIndexToSwap = CurrentIndex + (CurrentIndex < TargetIndex ? 1 : -1);

    /// <summary>The entry has taken its neighbour's place.</summary>
    public void CurrentChanged()
    {
        CurrentIndex = NearestIndexToSwap;
        SetupNearest();
    }

    public bool IsCompleted() => CurrentIndex == TargetIndex;
}
