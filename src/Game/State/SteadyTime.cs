namespace Noxa;

/// <summary>
/// A clock for what the player waits for or has for a while. It goes on where it was when the machine's clock is set back, and when that is
/// put right again. What the clock did between two runs only the server can tell: its word counts more.
/// </summary>
public sealed class SteadyTime : ITime
{
    public const string CacheName = "Noxa.Clock.dat";
    private const string SeenKey = "LastSeen", AheadKey = "Ahead", ServerKey = "AheadOfServer";

    /// <summary>Later in a run, a leap would hit what has begun in it.</summary>
    private const float LatestCorrectionSeconds = TimePeriod.Minute;

    private readonly ITime machine;
    private readonly StateDocument document;
    private readonly float start;
    private long lastSeen, lastNoted;
    private bool hasHeard;

    /// <summary>Seconds from the machine's clock to this one.</summary>
    private long ahead;

    /// <summary>Seconds from the server's clock to this one; they never change. Null before anybody has heard the server.</summary>
    private long? aheadOfServer;

    public SteadyTime(ITime machine, IStatePersistence persistence, IBackupPersistence? backup)
    {
        (this.machine, document) = (machine, new StateDocument(CacheName, persistence, backup));
        start = machine.RealtimeSinceStartup;
        var kept = document.Load("Failed to load the clock.");
        (lastSeen, ahead) = kept.IsObject ? (kept[SeenKey].AsLong, kept[AheadKey].AsLong) : (machine.UnixTimestamp, 0);
        if (kept.Has(ServerKey)) aheadOfServer = kept[ServerKey].AsLong;
        Look();
    }

    public float RealtimeSinceStartup => machine.RealtimeSinceStartup;

    public long UnixTimestamp => Look();

    public long UnixTimestampMiliseconds => machine.UnixTimestampMiliseconds + ahead * 1000;

    public DateTime GetLocalDateTime(double additionalSeconds) => machine.GetLocalDateTime(additionalSeconds);

    public DateTime UnixTimeStampToDateTime(long unixTimeStamp) => machine.UnixTimeStampToDateTime(unixTimeStamp);

    /// <summary>Remembers the moment, so that the next run sees what the clock did between the two.</summary>
    public void Note()
    {
        lastNoted = lastSeen;
        document.Jot(Write());
    }

    /// <param name="time">The server's, in an answer that has just come.</param>
    public void Hear(DateTime time)
    {
        if (hasHeard) return;
        hasHeard = true;
        long server = TimeUtil.TotalSeconds(time), wrong = Look() - server - aheadOfServer ?? 0;
        // An answer takes its time, and nobody minds a minute.
        if (aheadOfServer is not null && Math.Abs(wrong) <= TimePeriod.Minute) return;
        if (RealtimeSinceStartup - start < LatestCorrectionSeconds) ahead -= wrong;
        aheadOfServer = lastSeen + ahead - server;
        document.Save(Write());
    }

    /// <summary>
    /// Either the machine's clock just went on, or somebody has put it right meanwhile. In doubt less time has passed: a wait may take
    /// longer once, but nothing that was paid for ends early.
    /// </summary>
    private long Look()
    {
        long now = machine.UnixTimestamp, last = lastSeen + ahead, steady = now + ahead;
        bool isPutRight = steady < last || (ahead > 0 && now >= last);
        if (isPutRight) steady = Math.Max(now, last);
        (lastSeen, ahead) = (now, steady - now);
        if (isPutRight) document.Save(Write());
        else if (now - lastNoted >= TimePeriod.Minute) Note();
        return steady;
    }

    private JsonNode Write()
    {
        var state = JsonNode.NewObject((SeenKey, lastSeen), (AheadKey, ahead));
        if (aheadOfServer is { } difference) state[ServerKey] = difference;
        return state;
    }
}
