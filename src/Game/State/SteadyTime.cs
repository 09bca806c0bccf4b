namespace Noxa;

/// <summary>
/// A clock that never goes back. When the machine's clock is set back, in the game or between two runs, it goes on from where it was: what
/// the player waits for or has for a while is neither nearer nor further away than before.
/// </summary>
public sealed class SteadyTime : ITime
{
    public const string CacheName = "Noxa.Clock.dat";
    private const string SeenKey = "LastSeen", AheadKey = "Ahead";

    private readonly ITime machine;
    private readonly StateDocument document;
    private long lastSeen, lastNoted;

    /// <summary>Seconds that the machine's clock was set back by, all in all.</summary>
    private long ahead;

    public SteadyTime(ITime machine, IStatePersistence persistence, IBackupPersistence? backup)
    {
        (this.machine, document) = (machine, new StateDocument(CacheName, persistence, backup));
        var kept = document.Load("Failed to load the clock.");
        (lastSeen, ahead) = kept.IsObject ? (kept[SeenKey].AsLong, kept[AheadKey].AsLong) : (machine.UnixTimestamp, 0);
        Look();
    }

    public float RealtimeSinceStartup => machine.RealtimeSinceStartup;

    public long UnixTimestamp => Look();

    public long UnixTimestampMiliseconds => machine.UnixTimestampMiliseconds + ahead * 1000;

    public DateTime GetLocalDateTime(double additionalSeconds) => machine.GetLocalDateTime(additionalSeconds);

    public DateTime UnixTimeStampToDateTime(long unixTimeStamp) => machine.UnixTimeStampToDateTime(unixTimeStamp);

    /// <summary>Remembers the moment, so that the next run sees whether the clock was set back between the two.</summary>
    public void Note()
    {
        lastNoted = lastSeen;
        document.Jot(Write());
    }

    private long Look()
    {
        long now = machine.UnixTimestamp, back = lastSeen - now;
        lastSeen = now;
        if (back > 0)
        {
            ahead += back;
            document.Save(Write());
        }
        else if (now - lastNoted >= TimePeriod.Minute)
        {
            Note();
        }
        return now + ahead;
    }

    private JsonNode Write() => JsonNode.NewObject((SeenKey, lastSeen), (AheadKey, ahead));
}
