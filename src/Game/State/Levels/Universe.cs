/*
 * Holds the level definitions in memory and in a cache document, as a list in which an item
 * carries its own level number. The constructor reads the list and skips invalid levels; SetLevel
 * changes memory and writes only when asked, so a batch can end with one Save.
 * GetLastSupportedLevel takes the count for the last level, which is right while levels run from 1
 * without gaps.
 */
namespace Noxa;

public sealed class Universe : IUniverseState
{
    public const string CacheName = "Noxa.Universe.dat";
    private const string ListKey = "Universe";

    public static Universe? instance;

    private readonly StateDocument Document;
    private Dictionary<Level, LevelDefinition> State = [];

    public Universe(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        foreach (var item in Document.Load("Failed to load universe cache.")[ListKey])
        {
            var level = new Level(item["Level"].AsInt);
            if (level.IsValid()) State[level] = new LevelDefinition(item);
        }
    }

    public LevelDefinition? GetLevel(Level level) => State.GetValueOrDefault(level);

    public Level GetLastSupportedLevel() => new(State.Count);

    public void SetLevel(Level level, int type, int timeLock, int[] scoresForStars, bool saveImmediately)
    {
        // A known level keeps its definition object, and only these three values are replaced.
        if (!State.TryGetValue(level, out var definition)) State[level] = definition = new LevelDefinition();
        (definition.Type, definition.TimeLock, definition.Scores) = (type, timeLock, scoresForStars);
        if (saveImmediately) Save();
    }

    public void Save()
    {
        var list = JsonNode.NewArray();
        foreach (var (level, definition) in State)
        {
            var item = definition.ToJson();
            item.Add("Level", level.ToInt());
            list.Add(item);
        }
        Document.Save(JsonNode.NewObject((ListKey, list)));
    }

    public void SetCount(int count)
    {
        // The new dictionary starts empty: with 40 levels held and a count of 60, the 40 are
        // dropped, so levels are set after this call.
        if (State.Count < count) State = new Dictionary<Level, LevelDefinition>(count);
    }

    /// <summary>Forgets the levels beyond the last one that may be played. Does not save.</summary>
    public void Trim(Level limit)
    {
        if (State.Count <= limit.ToInt()) return;
        foreach (var level in State.Keys.Where(level => level > limit).ToArray()) State.Remove(level);
    }
}
