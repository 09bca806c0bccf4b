namespace Noxa.Performance;

/// <summary>Measures named pieces of work. The text form of a key names the piece; times are milliseconds.</summary>
public interface IPerformanceTracker
{
    void Track(object key, long additionalTime);

    MeasuredTime EndTrack(object key, long sleepTime);

    void Report(object key, long ms);
}
