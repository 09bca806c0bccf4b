namespace Noxa;

/// <summary>Collects frame rates for a while.</summary>
public sealed class FramesBenchmark
{
    private readonly List<float> Frames = [];
    private Action<float, float>? OnFinish;
    private float TimeLeft;

    /// <param name="time">Seconds.</param>
    /// <param name="onFinish">Gets the average and the median.</param>
    public FramesBenchmark(float time, Action<float, float> onFinish)
    {
        if (!float.IsFinite(time) || time <= 0) throw new ArgumentOutOfRangeException(nameof(time), "A benchmark takes some time.");
        (TimeLeft, OnFinish) = (time, onFinish);
    }

    public bool IsCompleted() => OnFinish is null;

    public void Update(float dT, float frames)
    {
        if (OnFinish is not { } finish) return;
        TimeLeft -= dT;
        Frames.Add(frames);
        if (TimeLeft > 0) return;
        OnFinish = null;
        finish(CalculateAverage(), CalculateMedian());
    }

    public float CalculateAverage() => Counted().Average();

    public float CalculateMedian()
    {
        var counted = Counted();
        return (counted[(counted.Count - 1) / 2] + counted[counted.Count / 2]) / 2;
    }

    /// <summary>In rising order. The slowest frame and the third slowest don't count, where there are that many.</summary>
    private List<float> Counted() => [.. Frames.Order().Where((_, place) => Frames.Count < 3 || place is not (0 or 2))];
}
