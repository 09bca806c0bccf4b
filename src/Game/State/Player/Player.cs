/*
 * Holds the amounts in fields and both timers as Unix-second deadlines, where None means that no
 * timer runs. The constructor reads the config, loads the document and starts the life timer if
 * lives are missing. From then on Update must be called regularly, because only there do lives
 * come back and immortality run out with time; it takes both steps even when the first returns
 * true. Methods that change the account end in Save, which writes the whole state and then raises
 * the static events.
 */
namespace Noxa;

/// <summary>
/// The player's account: gold, and lives that come back one at a time. Every change is saved at once and then announced.
/// </summary>
public sealed class Player : IPlayerState
{
    public delegate void PlayerUpdatedCallback();

    public delegate void PlayerIdUpdatedCallback(PlayerId oldId, PlayerId newId);

    public static class Config
    {
        public const string MaxLives = "life.max";
        public const string MaxTotalLives = "life.total_max";
        public const string RegenInterval = "life.regeneration_interval_seconds";
    }

    public const string CacheName = "Noxa.Player.dat";
    private const long None = -1;

    public static IPlayer? instance;

    private readonly ITime Time;
    private readonly StateDocument Document;
    private readonly int DefaultMaxLives;
    private readonly int MaxTotalLives;
    /// <summary>
    /// The id before the last merge. It starts at 0, so a valid loaded id is announced as a change
    /// from 0. It stays behind after a merge, so every later save announces the pair again until a
    /// merge brings the id that is already there.
    /// </summary>
    private PlayerId OldId;
    private long NextRegenerationTime = None;
    private long ImmortalityExpireTime = None;

    public Player(IStatePersistence persistence, ITime time, IConfig config, IBackupPersistence? backup = null)
    {
        Time = time;
        Document = new StateDocument(CacheName, persistence, backup);
        DefaultMaxLives = config.GetInt(Config.MaxLives);
        MaxTotalLives = config.GetInt(Config.MaxTotalLives);
        LifeRegenerationIntervalSeconds = config.GetInt(Config.RegenInterval);
        // Load clamps lives to MaxTotalLives, so the config must be read first.
        Load();
        // A maximum of 0 counts as not set. With a default of 5, an empty account gets 5 of 5,
        // while 3 stored lives are kept as 3 of 5.
        if (MaxLives == 0) (Lives, MaxLives) = (Lives == 0 ? DefaultMaxLives : Lives, DefaultMaxLives);
        Announce();
        EnsureRegeneration();
    }

    public static event PlayerUpdatedCallback? OnUpdated;

    /// <summary>May come more than once with the same pair.</summary>
    public static event PlayerIdUpdatedCallback? OnIdUpdated;

    public int Gold { get; private set; }

    public PlayerId Id { get; private set; }

    public int Lives { get; private set; }

    public string? Language { get; private set; }

    public int MaxLives { get; private set; }

    public bool IsPaying { get; private set; }

    public bool IsFan { get; private set; }

    public bool LifeTakenAsExtra { get; private set; }

    /// <summary>
    /// Not saved; each start takes it from the config. A new value leaves the running deadline
    /// alone, unless that lies more than one new interval ahead: then the next Update pulls it in.
    /// </summary>
    public int LifeRegenerationIntervalSeconds { get; set; }

    /// <summary>
    /// Goes by the stored deadline, not by the clock: it stays true until Update clears the
    /// deadline, and the time left can fall below 0 until then.
    /// </summary>
    public bool IsImmortal => ImmortalityExpireTime != None;

    public long NextLifeRegenerationInSeconds => IsRegenerating ? NextRegenerationTime - Time.UnixTimestamp : 0;

    public long ImmortalityTimeLeftInSeconds => IsImmortal ? ImmortalityExpireTime - Time.UnixTimestamp : 0;

    private bool IsRegenerating => NextRegenerationTime != None;

    /// <summary>Called every frame. True when a life came back or immortality ended.</summary>
    public bool Update() => RegenerateLives() | EndImmortality();

    public void AddGold(int amount)
    {
        // Adds as long, so a full purse stays at int.MaxValue instead of wrapping; 50 gold less 80
        // gives 0.
        Gold = (int)Math.Clamp((long)Gold + amount, 0, int.MaxValue);
        Save();
    }

    public void AddLives(int amount, bool asExtraLives)
    {
        // Read before Lives changes, because extra lives for a player who was already full must
        // leave LifeTakenAsExtra as it is.
        bool wasFull = Lives >= MaxLives;
        if (amount > 0 || !IsImmortal)
        {
            // An ordinary gift fills up to MaxLives but must not cut down extras: with a maximum
            // of 5, 3 + 4 gives 5, while 7 + 1 stays 7.
            int limit = asExtraLives ? MaxTotalLives : Math.Max(MaxLives, Lives);
            Lives = (int)Math.Clamp((long)Lives + amount, 0, limit);
        }
        // Whoever is full again by waiting has the taken life back already, and no later gift changes that.
        if (amount < 0 || (asExtraLives && !wasFull)) LifeTakenAsExtra = Lives >= MaxLives;
        // A running deadline is kept when another life goes, or each loss would put off the first
        // return. With an interval of 1800, a life taken at 1000 is due at 2800, and a second one
        // taken at 1500 leaves that unchanged.
        if (Lives >= MaxLives) NextRegenerationTime = None;
        else if (amount < 0 && !IsRegenerating) NextRegenerationTime = Time.UnixTimestamp + LifeRegenerationIntervalSeconds;
        Save();
    }

    public void AddImmortality(int immortalitySeconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(immortalitySeconds);
        // Time adds up: 60 seconds on top of 100 left make 160.
        ImmortalityExpireTime = (IsImmortal ? ImmortalityExpireTime : Time.UnixTimestamp) + immortalitySeconds;
        // Fills the lives exactly to MaxLives and so stops the life timer. Skipped when nothing is
        // missing, which is why the save below is still needed.
        if (Lives < MaxLives) AddLives(MaxLives, false);
        Save();
    }

    public void Merge(PlayerId newId, int lives, int maxLives, int gold, int immortalitySeconds, int nextRegenerationSeconds, bool isPaying,
        bool isFan)
    {
        OldId = Id;
        (Id, Lives, MaxLives, IsPaying, IsFan) = (newId, lives, maxLives, isPaying, isFan);
        // What was bought offline may cost more than the server's amount holds.
        Gold = Math.Max(0, gold);
        // Whoever hands back what is left changes nothing: "none" looks like a life that is due this very second.
        if (nextRegenerationSeconds != NextLifeRegenerationInSeconds) NextRegenerationTime = FromNow(nextRegenerationSeconds);
        ImmortalityExpireTime = FromNow(immortalitySeconds);
        EnsureRegeneration();
        Save();
    }

    public void SetNextRegenerationSeconds(int seconds)
    {
        // Here 0 means due now, not "no timer" as in FromNow. More than one interval is cut back
        // to one by the next Update.
        NextRegenerationTime = Time.UnixTimestamp + seconds;
        Save();
    }

    public override string ToString() => $"Player(Id:{Id}, Gold:{Gold}, Lives:{Lives}, Immortal:{IsImmortal})";

    /// <summary>A clock that stands before 1970 gives moments below 0.</summary>
    private static long Moment(JsonNode stored) => stored.AsLong == 0 ? None : stored.AsLong;

    private long FromNow(int seconds) => seconds < 1 ? None : Time.UnixTimestamp + seconds;

    private void EnsureRegeneration()
    {
        if (Lives >= MaxLives || IsRegenerating) return;
        NextRegenerationTime = Time.UnixTimestamp + LifeRegenerationIntervalSeconds;
        Save();
    }

    /// <summary>Each life counts from when the last one was due, so time away from the game is not lost.</summary>
    private bool RegenerateLives()
    {
        if (!IsRegenerating) return false;
        long now = Time.UnixTimestamp;
        WaitOneIntervalAtMost(now);
        if (now <= NextRegenerationTime) return false;
        // With an interval of 1800, 2 of 5 lives, a deadline of 1000 and the clock at 3000, the
        // first pass gives 3 lives and 2800, the second 4 lives and 4600, and the loop ends.
        // Reaching MaxLives ends it too, by clearing the deadline.
        while (IsRegenerating && now > NextRegenerationTime)
        {
            Lives = Math.Min(Lives + 1, MaxLives);
            NextRegenerationTime = Lives < MaxLives ? NextRegenerationTime + LifeRegenerationIntervalSeconds : None;
        }
        Save();
        return true;
    }

    /// <summary>After the machine's clock was set back, the next life would be due in days or years.</summary>
    private void WaitOneIntervalAtMost(long now)
    {
        if (NextRegenerationTime <= now + LifeRegenerationIntervalSeconds) return;
        NextRegenerationTime = now + LifeRegenerationIntervalSeconds;
        Save();
    }

    private bool EndImmortality()
    {
        if (!IsImmortal || Time.UnixTimestamp <= ImmortalityExpireTime) return false;
        ImmortalityExpireTime = None;
        Save();
        return true;
    }

    private void Load()
    {
        var saved = Document.Load("Failed to load player data cache.");
        if (saved.IsNothing) return;
        Id = new PlayerId(saved["Id"].AsLong);
        Language = saved["Lang"].TextOrNone;
        Gold = (int)Math.Clamp(saved["Gold"].AsLong, 0, int.MaxValue);
        Lives = (int)Math.Clamp(saved["Lives"].AsLong, 0, MaxTotalLives);
        MaxLives = (int)Math.Clamp(saved["MaxLives"].AsLong, 0, MaxTotalLives);
        NextRegenerationTime = Moment(saved["NextRegenerationTime"]);
        ImmortalityExpireTime = Moment(saved["ImmortalityExpireTime"]);
        IsPaying = saved["IsPaying"].AsBool;
        IsFan = saved["IsFan"].AsBool;
        LifeTakenAsExtra = saved["LifeTakenAsExtra"].AsBool;
    }

    private void Save()
    {
        Document.Save(JsonNode.NewObject(
            ("Id", Id.Id),
            ("Lang", Language),
            ("Gold", Gold),
            ("Lives", Lives),
            ("MaxLives", MaxLives),
            ("NextRegenerationTime", IsRegenerating ? NextRegenerationTime : None),
            ("ImmortalityExpireTime", IsImmortal ? ImmortalityExpireTime : None),
            ("IsPaying", IsPaying),
            ("IsFan", IsFan),
            ("LifeTakenAsExtra", LifeTakenAsExtra)));
        Announce();
    }

    private void Announce()
    {
        OnUpdated?.Invoke();
        if (OldId != Id) OnIdUpdated?.Invoke(OldId, Id);
    }
}
