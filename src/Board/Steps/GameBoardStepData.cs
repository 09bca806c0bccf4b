namespace Noxa.Switcher;

/// <summary>
/// Everything that one collection step matched, collected, created or replaced. The board has one record and resets it for each step;
/// goals, score and views read it when the step is announced.
/// </summary>
public sealed class GameBoardStepData
{
    private readonly List<ElementData> MatchedElements = [];
    private readonly List<ElementData> OtherCollectedElements = [];
    private readonly List<ElementData> GoldCollectedElements = [];
    private readonly List<ElementData> MatchedTiles = [];
    private readonly List<ElementData> CollectedToBoard = [];
    private readonly List<ElementData> CollectedByBooster = [];
    private readonly Dictionary<int, List<ElementData>> CollectedToCollectors = [];
    private readonly HashSet<int> CollectedIds = new(GameBoard.UsualCells);

    public enum CollectionType
    {
        Matched = 0,
        Other = 1,
        Gold = 2,
        Tiles = 3,
        ToBoard = 4,
        ByBooster = 5,
        ToCollector = 6,
    }

    /// <summary>Bonuses that went off by themselves.</summary>
    public int AutoActivatedBonusesCount { get; set; }

    public List<Match> Matches { get; } = [];

    public List<Combination> Combinations { get; } = [];

    /// <summary>The cells of everything that counts as matched.</summary>
    public List<Position> MatchedPosition { get; } = [];

    /// <summary>Which kind of collector took an element, by the id of the element.</summary>
    public Dictionary<int, ElementType> CollectedElementToCollectorType { get; } = [];

    /// <summary>The successors of replaced elements, by the old id.</summary>
    public Dictionary<int, Element> ReplacedElements { get; } = [];

    public List<BonusCreationData> CreatedBonuses { get; } = [];

    public List<Position> GoldTilesCreatedByMixtureBooster { get; } = [];

    public List<ElementData> CreatedGoldTilesByMatches { get; } = new(GameBoard.UsualCells);

    public List<ElementData> CreatedGoldTilesFromDirectionByMatches { get; } = [];

    public List<ColorFeathersActivationData> ColorFeathersData { get; } = [];

    public List<StellarCircleActivationData> StellarCircleData { get; } = [];

    public List<MeteorCircleActivationData> MeteorCircleData { get; } = [];

    /// <summary>The cells that had their gold tile effect; each has it once in a step.</summary>
    public List<Position> GoldTileActivatedFields { get; } = new(GameBoard.UsualCells);

    public List<Position> GoldTileFromDirectionActivatedFields { get; } = [];

    public List<Position> ClearedGoldTiles { get; } = [];

    /// <summary>The pieces that shoot at the collected ones, one of each colour at most.</summary>
    public List<int> ShootingPillowsIds { get; } = [];

    /// <summary>Contents of opened cages that return to the board at the end of the step.</summary>
    public List<CagedElementData> ToUncage { get; } = [];

    public List<Element> ElementsNotifiedAboutCombinationsMatched { get; } = [];

    public List<Element> ElementsNotifiedAboutCombinationsMatchedByBonus { get; } = [];

    public HashSet<Element> ElementsNotifiedAboutTilesCreation { get; } = [];

    public HashSet<BonusElement> CollectedBonuses { get; } = [];

    public HashSet<Element> MatchedNotCollectedElements { get; } = [];

    public void Reset()
    {
        MatchedElements.Clear();
        OtherCollectedElements.Clear();
        GoldCollectedElements.Clear();
        MatchedTiles.Clear();
        CollectedToBoard.Clear();
        CollectedByBooster.Clear();
        foreach (var collected in CollectedToCollectors.Values) collected.Clear();
        CollectedIds.Clear();
        AutoActivatedBonusesCount = 0;
        Matches.Clear();
        Combinations.Clear();
        MatchedPosition.Clear();
        CollectedElementToCollectorType.Clear();
        ReplacedElements.Clear();
        CreatedBonuses.Clear();
        GoldTilesCreatedByMixtureBooster.Clear();
        CreatedGoldTilesByMatches.Clear();
        CreatedGoldTilesFromDirectionByMatches.Clear();
        ColorFeathersData.Clear();
        StellarCircleData.Clear();
        MeteorCircleData.Clear();
        GoldTileActivatedFields.Clear();
        GoldTileFromDirectionActivatedFields.Clear();
        ClearedGoldTiles.Clear();
        ShootingPillowsIds.Clear();
        ToUncage.Clear();
        ElementsNotifiedAboutCombinationsMatched.Clear();
        ElementsNotifiedAboutCombinationsMatchedByBonus.Clear();
        ElementsNotifiedAboutTilesCreation.Clear();
        CollectedBonuses.Clear();
        MatchedNotCollectedElements.Clear();
    }

    /// <summary>Nothing left the board and nothing was made. What went into the board or was taken by a booster doesn't count.</summary>
    public bool IsEmpty() =>
        OtherCollectedElements.Count == 0 && GoldCollectedElements.Count == 0 && MatchedElements.Count == 0 && MatchedTiles.Count == 0
        && ReplacedElements.Count == 0 && CreatedBonuses.Count == 0;

    public bool HasGoldTilesCreatedByMatch() => Matches.Count > 0 && CreatedGoldTilesByMatches.Count > 0;

    public bool HasGoldTilesCreatedByBonus() => AutoActivatedBonusesCount > 0 && CreatedGoldTilesByMatches.Count > 0;

    /// <summary>Records an element; only what is collected to the board may be recorded more than once in a step.</summary>
    public void Add(ElementData element, CollectionType type)
    {
        if (!CollectedIds.Add(element.Id) && type != CollectionType.ToBoard) return;
        if (type != CollectionType.ToCollector) GetEditable(type).Add(element);
    }

    public bool Contains(int id) => CollectedIds.Contains(id);

    /// <summary>
    /// What was collected in one way. What collectors took is listed for each of them, see <see cref="GetForCollector"/>.
    /// </summary>
    public List<ElementData> Get(CollectionType type) => GetEditable(type);

    public List<ElementData> GetEditable(CollectionType type) => type switch
    {
        CollectionType.Matched => MatchedElements,
        CollectionType.Other => OtherCollectedElements,
        CollectionType.Gold => GoldCollectedElements,
        CollectionType.Tiles => MatchedTiles,
        CollectionType.ToBoard => CollectedToBoard,
        CollectionType.ByBooster => CollectedByBooster,
        _ => [],
    };

    public void AddToCollector(int id, ElementData data)
    {
        AddCollector(id);
        CollectedToCollectors[id].Add(data);
        CollectedIds.Add(data.Id);
    }

    public List<ElementData> GetForCollector(int id) => CollectedToCollectors[id];

    public Dictionary<int, List<ElementData>>.KeyCollection GetCollectors() => CollectedToCollectors.Keys;

    public void AddCollector(int id)
    {
        if (!CollectedToCollectors.ContainsKey(id)) CollectedToCollectors[id] = [];
    }

    public void ClearCollector(int id) => CollectedToCollectors[id].Clear();
}
