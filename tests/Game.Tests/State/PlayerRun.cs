/*
 * Provides the state objects of one player over a shared in-memory store, for the test classes
 * derived from it. Restart discards the objects and builds new ones from the store, so only saved
 * state survives it. Several are also set as static instances for code that looks them up there.
 * The helpers move the clock, fill the list of levels and win a range of them.
 */
namespace Noxa.Tests;

/// <summary>
/// A player of their own for each test, on a machine whose clock only the test moves. <see cref="Restart"/> closes the game and opens it
/// again.
/// </summary>
public abstract class PlayerRun : TestRun
{
    protected const int Interval = 1800;
    protected const int GateSeconds = 3600;

    /// <summary>
    /// Runs overrides of Restart before the derived constructor's body, so they may rely only on
    /// field initialisers and on what the base has set up.
    /// </summary>
    protected PlayerRun() => Restart();

    /// <summary>Another one makes it another machine.</summary>
    protected IStatePersistence Store { get; set; } = new InMemoryStatePersistence();

    protected SteadyTime Time { get; private set; } = null!;

    /// <summary>
    /// A new configuration takes effect only with the next Restart, which hands it to the objects.
    /// </summary>
    protected Config Config { get; set; } = Settings(levels: 40);

    protected Player Player { get; private set; } = null!;

    protected Universe Universe { get; private set; } = null!;

    protected PlayerProgressState Progress { get; private set; } = null!;

    protected PlayerInventoryState Inventory { get; private set; } = null!;

    protected PlayerProfiles Profiles { get; private set; } = null!;

    protected Products Products { get; private set; } = null!;

    protected NightmareMode Nightmare { get; private set; } = null!;

    protected static Config Settings(int levels) => new($$"""
        {"life":{"max":5,"total_max":99,"regeneration_interval_seconds":{{Interval}} },"level":{"limit":{{levels}},"max":5000},
         "episode":{"max_lock_time_seconds":{{GateSeconds}} },"facebook":{"client_token":""},"special_boosters":{"min_level":1},
         "coins":{"min_level":1},"specialItems":{"min_level":1},"orvio_fortune":{"enabled":1},"toplists":{"cache_expire_time_days":1},
         "nightmare_mode":{"min_level":1,"supported_mobile":1,"hats_per_level":10,"reward_amount_promise":3},
         "orvio_team":{"enabled":1,"min_level":1} }
        """);

    protected virtual void Restart()
    {
        // Lets the old clock record the time before it is replaced; on the first call there is
        // none yet.
        Time?.Note();
        Time = new SteadyTime(new TimeProvider(), Store, null);
        // The order matters: the clock needs the store, the player needs the clock, and progress,
        // profiles and nightmare mode need what is built before them.
        Player.instance = Player = new Player(Store, Time, Config);
        Noxa.Universe.instance = Universe = new Universe(Store);
        Noxa.Products.instance = Products = new Products(Store);
        Progress = new PlayerProgressState(Store, Time, Universe, Config, null);
        Inventory = new PlayerInventoryState(Store, null);
        PlayerProfiles.instance = Profiles = new PlayerProfiles(Store, Player.Id);
        Options.instance = new Options(new PlayerPrefsWrapper());
        NightmareMode.instance = Nightmare = new NightmareMode(Config, Progress, Profiles);
    }

    /// <summary>
    /// Negative seconds set the clock back.
    /// </summary>
    protected void Pass(double seconds) => UtcNow = UtcNow.AddSeconds(seconds);

    /// <summary>Levels with three stars, and a gate behind each episode.</summary>
    protected void FillUniverse(int levels)
    {
        Universe.SetCount(levels);
        for (var level = Level.Min; level.ToInt() <= levels; level++)
            Universe.SetLevel(level, 0, level.IsLastInEpisode() ? GateSeconds : 0, [100, 200, 300], saveImmediately: false);
        Universe.Save();
    }

    protected void WinLevels(int from, int to, int score = 300)
    {
        for (int number = from; number <= to; number++)
        {
            Progress.WinLevel(new Level(number), score, nightmareWon: false, isLocal: true);
            // Winning the last level of an episode leaves a gate, which would otherwise hold up
            // the levels behind it.
            Progress.RemoveTimeLock(new Level(number));
        }
    }
}
