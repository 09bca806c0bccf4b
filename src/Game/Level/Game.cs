using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>
/// The level session: knows which level is played, and starts and ends each attempt at it. Whoever starts a level sets
/// <see cref="CurrentLevel"/>, <see cref="LastLevel"/> and <see cref="IsNightmare"/> first.
/// </summary>
public sealed partial class Game(
    ISession session, ITrackingEvents tracking, IGameResources resources, ICoins coins, ISpecialItems specialItems,
    ILastPlayedLevel lastPlayedLevel, IAmuletBoosterManager amuletBoosters, ISpecialBoostersState specialBoosters,
    ITutorialsState tutorials, IGoldMine goldMine, IGameTracker gameTracker, IOrvioTeamManager orvioTeamManager,
    ITryAgainSettings tryAgainSettings) : IGame
{
    /// <param name="Moves">The move limit of this attempt, those of an amulet included.</param>
    /// <param name="Data">The board as text.</param>
    public sealed record GameData(int Moves, string? Data);

    public static Game? instance;

    private readonly HashGenerator HashGenerator = HashGenerator.CreateWithPrefix("Game");

    public IGameResources Resources { get; } = resources;

    public GameData? Data { get; private set; }

    /// <summary>The board as text.</summary>
    public string LevelData => Data?.Data ?? "";

    /// <summary>The level is played in a variant that is being tried out.</summary>
    public bool LevelAbTest { get; private set; }

    public Level CurrentLevel { get; set; } = Level.Min;

    /// <summary>The player's last level when the attempt started.</summary>
    public Level LastLevel { get; set; } = Level.Min;

    public bool IsNightmare { get; set; }

    public string? Hash { get; private set; }

    public int RandomSeed { get; set; }

    public bool AutoBonusEnabled { get; set; }

    public bool AutoBonusOverriden { get; set; }

    /// <summary>The level's hat was won before this attempt.</summary>
    public bool LevelHasHat { get; set; }

    public bool IsLevelEditor { get; private set; }

    /// <summary>A recorded level to be played again, or nothing.</summary>
    public string PlayerActivity { get; set; } = "";

    /// <summary>What the player had been taught when the attempt started.</summary>
    public IReadOnlySet<string> TutorialsDone { get; private set; } = new HashSet<string>();

    /// <summary>Of the attempt before, for the map to show.</summary>
    public int LastCollectedSpecialItems { get; private set; }

    public bool LastCollectedDynamite { get; private set; }

    public bool RandomizeColors => Switcher.LevelRules.HasRandomColors(RulesLevel.ToInt());

    /// <summary>Takes a level as it is, without asking the session: for replays and tests.</summary>
    public void SetLevel(Level level, GameData levelData, int seed)
    {
        (CurrentLevel, LastLevel, Data, RandomSeed) = (level, level, levelData, seed);
        TakeEvents();
    }

    /// <summary>Plays a level that is being edited.</summary>
    public void EditLevel(GameData levelData)
    {
        Data = levelData;
        IsLevelEditor = true;
        CurrentLevel = LastLevel = Level.Editor;
    }

    /// <summary>The map has shown what the last attempt brought.</summary>
    public void ResetLast() => (LastCollectedDynamite, LastCollectedSpecialItems) = (false, 0);
}
