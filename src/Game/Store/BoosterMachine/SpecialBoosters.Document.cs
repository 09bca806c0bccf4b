/*
 * Loads and saves the machine's whole state as one JSON document. InternalState holds the fields
 * that the other methods of SpecialBoosters read and change; Read and ToJson must use the same
 * keys, or a value is lost between runs. Load fills a fresh state, repairs setups and rewards, and
 * then works out the stage anew, while Save writes the state as it stands. Timestamps are Unix
 * seconds, and 0 means that none is set.
 */
namespace Noxa;

/// <summary>What the machine remembers from run to run.</summary>
public sealed partial class SpecialBoosters
{
    public const string CacheName = "Noxa.SpecialBoosters.dat";

    /// <summary>
    /// A missing state goes unlogged, while text that cannot be parsed is logged; in both cases the
    /// value that TryParse leaves is returned.
    /// </summary>
    internal static SpecialBoostersState ReadState(JsonNode name)
    {
        if (!EnumName.TryParse(name.TextOrNone, out SpecialBoostersState state) && !name.IsMissing)
            Logger.LogWarning($"Can't parse SB state {name}. Assuming active state.");
        return state;
    }

    private void Load()
    {
        State = new InternalState();
        var document = Document.Load("Failed to load special boosters data.");
        if (document.IsObject) State.Read(document);
        RepairSetups();
        RepairRewards(State.CurrentRewards);
        if (State.RewardsToRestore is not null) RepairRewards(State.RewardsToRestore);
        // The stored stage is not read back, as it follows from the other fields.
        // DisableWhenCannotCollect must come second, because it overrides the stage of a machine
        // that can neither fill nor run.
        UpdateCurrentStage();
        DisableWhenCannotCollect();
    }

    private void Save() => Document.Save(State.ToJson());

    private sealed class InternalState
    {
        public const int UsualPrice = 30;

        public bool IsEnabled;
        public int CollectedAmount;
        public int Target;
        public int RechargeAmount;
        public int RechargeTime;

        /// <summary>What the server has said last; it holds from the next start of the machine on.</summary>
        public int NextTarget;
        public int NextRechargeAmount;
        public int NextRechargeTime;
        public int NextMachineStartPrice = UsualPrice;

        /// <summary>
        /// When the chest is full: Collect can set it to now plus RechargeTime.
        /// </summary>
        public long NextRechargeTimestamp;
        public SpecialBoostersStage CurrentStage;
        public List<SpecialBoosterDefinition> CurrentRewards = [];
        /// <summary>
        /// How many slots are open: 0 while nothing is drawn, 1 after a draw, then one more as
        /// levels end until all are open.
        /// </summary>
        public int UnlockedBoosters;

        /// <summary>A level is being played: a game that ends with it has lost it.</summary>
        public bool ShouldClearOnLoad;
        /// <summary>
        /// Set at the start of a level while slots are still closed: a game closed in that level
        /// opens the next slot instead of losing the boosters.
        /// </summary>
        public bool ShouldUnlockNextOnLoad;

        public List<SpecialBoosterDefinition[]> DrawSetup = [];
        public List<SpecialBoosterDefinition[]> DrawSetupTimeBM = [];
        public int MachineStartPrice = UsualPrice;
        public int TimeBMDuration;
        public long EndOfBMTimestamp;
        /// <summary>
        /// ClearCurrentBM compares it with EndOfBMTimestamp to tell whether the time was up before
        /// the level began.
        /// </summary>
        public long LevelStartTimestamp;
        public bool LevelFrozen;
        public SpecialBoostersState State;
        public int JustBoughtBM;
        public bool NeedsRefresh;
        public bool Restorable;
        public bool RestorableTimeBM;
        public bool JustRestored;
        /// <summary>
        /// Null when nothing is lost; ToJson then leaves the key out, and Read turns its absence
        /// back into null.
        /// </summary>
        public List<SpecialBoosterDefinition>? RewardsToRestore;
        public bool IsBMRestored;
        /// <summary>
        /// The end of time that belongs to RewardsToRestore, kept and forgotten together with it.
        /// </summary>
        public long EndOfBMTimestampToRestore;

        public void Read(JsonNode json)
        {
            IsEnabled = json["IsEnabled"].AsBool;
            (CollectedAmount, Target) = (json["CollectedAmount"].AsInt, json["Target"].AsInt);
            (RechargeAmount, RechargeTime) = (json["RechargeAmount"].AsInt, json["RechargeTime"].AsInt);
            NextTarget = json["NextTarget"].AsInt;
            (NextRechargeAmount, NextRechargeTime) = (json["NextRechargeAmount"].AsInt, json["NextRechargeTime"].AsInt);
            NextRechargeTimestamp = json["NextRechargeTimestamp"].AsLong;
            CurrentRewards = ReadBoosters(json["CurrentRewards"]);
            UnlockedBoosters = json["UnlockedBoosters"].AsInt;
            (ShouldClearOnLoad, ShouldUnlockNextOnLoad) = (json["ShouldClearOnLoad"].AsBool, json["ShouldUnlockNextOnLoad"].AsBool);
            (DrawSetup, DrawSetupTimeBM) = (ImportDrawSetup(json["DrawSetup"]), ImportDrawSetup(json["DrawSetupTimeBM"]));
            // A document without this key keeps UsualPrice, 30, whereas a stored 0 is taken over
            // and means not for sale.
            if (json.Has("MachineStartPrice")) MachineStartPrice = json["MachineStartPrice"].AsInt;
            if (json.Has("NextMachineStartPrice")) NextMachineStartPrice = json["NextMachineStartPrice"].AsInt;
            TimeBMDuration = json["TimeBMDuration"].AsInt;
            (EndOfBMTimestamp, LevelStartTimestamp) = (json["EndOfBMTimestamp"].AsLong, json["LevelStartTimestamp"].AsLong);
            LevelFrozen = json["LevelFrozen"].AsBool;
            State = ReadState(json["State"]);
            (JustBoughtBM, NeedsRefresh) = (json["JustBoughtBM"].AsInt, json["NeedsRefresh"].AsBool);
            Restorable = json["Restorable"].AsBool;
            // Without a key of its own it takes the value of Restorable, which must therefore be
            // read first.
            RestorableTimeBM = json.Has("RestorableTimeBM") ? json["RestorableTimeBM"].AsBool : Restorable;
            JustRestored = json["JustRestored"].AsBool;
            RewardsToRestore = json.Has("RewardsToRestore") ? ReadBoosters(json["RewardsToRestore"]) : null;
            (IsBMRestored, EndOfBMTimestampToRestore) = (json["IsBMRestored"].AsBool, json["EndOfBMTimestampToRestore"].AsLong);
        }

        public JsonNode ToJson()
        {
            var json = JsonNode.NewObject(
                ("IsEnabled", IsEnabled), ("CollectedAmount", CollectedAmount), ("Target", Target), ("RechargeAmount", RechargeAmount),
                ("RechargeTime", RechargeTime), ("NextTarget", NextTarget), ("NextRechargeAmount", NextRechargeAmount),
                ("NextRechargeTime", NextRechargeTime), ("NextRechargeTimestamp", NextRechargeTimestamp),
                ("CurrentStage", CurrentStage.ToString()), ("CurrentRewards", WriteBoosters(CurrentRewards)),
                ("UnlockedBoosters", UnlockedBoosters), ("ShouldClearOnLoad", ShouldClearOnLoad),
                ("ShouldUnlockNextOnLoad", ShouldUnlockNextOnLoad), ("DrawSetup", JsonNode.NewArray(DrawSetup.Select(WriteBoosters))),
                ("DrawSetupTimeBM", JsonNode.NewArray(DrawSetupTimeBM.Select(WriteBoosters))), ("MachineStartPrice", MachineStartPrice),
                ("NextMachineStartPrice", NextMachineStartPrice), ("TimeBMDuration", TimeBMDuration),
                ("EndOfBMTimestamp", EndOfBMTimestamp), ("LevelStartTimestamp", LevelStartTimestamp), ("LevelFrozen", LevelFrozen),
                ("State", State.ToString()), ("JustBoughtBM", JustBoughtBM), ("NeedsRefresh", NeedsRefresh), ("Restorable", Restorable),
                ("RestorableTimeBM", RestorableTimeBM), ("JustRestored", JustRestored));
            if (RewardsToRestore is not null) json.Add("RewardsToRestore", WriteBoosters(RewardsToRestore));
            json.Add("IsBMRestored", IsBMRestored);
            json.Add("EndOfBMTimestampToRestore", EndOfBMTimestampToRestore);
            return json;
        }

        private static List<SpecialBoosterDefinition[]> ImportDrawSetup(JsonNode setup) =>
            [.. setup.Items.Select(slot => ReadBoosters(slot).ToArray())];

        /// <summary>
        /// A booster that cannot be parsed stays in the list as an invalid one, so those behind it
        /// keep their places until the repair replaces it.
        /// </summary>
        private static List<SpecialBoosterDefinition> ReadBoosters(JsonNode list) =>
            [.. list.Items.Select(SpecialBoosterDefinition.LoadFromJson)];

        private static JsonNode WriteBoosters(IEnumerable<SpecialBoosterDefinition> boosters) =>
            JsonNode.NewArray(boosters.Select(booster => booster.SaveToJson()));
    }
}
