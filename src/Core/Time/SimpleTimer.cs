namespace Noxa;

/// <summary>A countdown that remembers its first length, so that a bar beside it fills steadily.</summary>
public sealed class SimpleTimer(ITime time)
{
    private long TotalTime = -1;
    private long EndTimestamp = -1;

    public float TimeLeft => Math.Max(0, EndTimestamp - time.UnixTimestamp);

    public float FillPercentage => 1 - LeftPercentage;

    public float LeftPercentage => TimeLeft > 0 ? TimeLeft / TotalTime : 0;

    public void SetTimeleft(long timeLeftInSeconds)
    {
        if (TotalTime <= 0) TotalTime = timeLeftInSeconds;
        EndTimestamp = time.UnixTimestamp + timeLeftInSeconds;
    }
}
