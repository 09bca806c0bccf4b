using Noxa.Switcher;

namespace Noxa.StateFlow;

/// <summary>Which bundles one level needs.</summary>
public partial class SwitchToGame
{
    private const string DynamicTutorial = "DynamicInGameTutorial";
    private const int FirstLevelWithExtras = 3;

    /// <summary>Adds the bundles of everything that the level's file puts on the board.</summary>
    protected virtual void LoadWantedBundlesForLevel(HashSet<string> wantedBundles)
    {
        if (BundleMapping is null) return;
        var timer = StartTimer();
        var map = Copy(BundleMapping);
        Logger.Log("Loading additional bundles for level!");
        var preset = PresetParser.Parse(Session.LevelData, Session.RandomSeed, Session.RandomizeColors);
        foreach (var it in preset.Elements)
            Want(map.GetBundleName(it.Type), map.GetDependency(it.Type), map.GetIndirectDependency(it.Type));
        foreach (var it in preset.Cages)
            Want(map.GetBundleName(it.LockerType), map.GetDependency(it.LockerType), map.GetIndirectDependency(it.LockerType));
        foreach (var it in preset.Switchers)
            Want(map.GetBundleName(it.SwitcherType), map.GetDependency(it.SwitcherType), map.GetIndirectDependency(it.SwitcherType));
        foreach (var it in preset.Chains.SelectMany(chain => chain)) Want(map.GetBundleName(it.Type), map.GetDependency(it.Type));
        foreach (var it in preset.Tiles) Want(map.GetBundleName(it.CellState));
        foreach (var it in preset.Collectors.Concat(preset.Experiments)) Want(map.GetBundleName(it.Type), map.GetDependency(it.Type));
        foreach (var it in preset.Bonuses) Want(map.GetBundleName(it.BonusType), map.GetDependency(it.BonusType));
        foreach (var it in preset.Milks) Want(map.GetBundleName(it.Type), map.GetDependency(it.Type));
        foreach (var it in preset.Drops) Want(map.GetBundleName(it.Type), map.GetDropDependency(it.Type));
        timer.End(Logger.Category.SceneLoading, "Populating wanted bundles for level");

        void Want(params ReadOnlySpan<string> names)
        {
            foreach (string name in names)
                if (name != "" && wantedBundles.Add(name)) Logger.Log("Loading - " + name);
        }
    }

    private HashSet<string> FindBundles()
    {
        HashSet<string> wanted = [.. BundleNames.Common()];
        LoadWantedBundlesForLevel(wanted);
        wanted.UnionWith(["game-fonts", "game-essentials", "game-essentials-ui", "game-tutorial-data", "game-tips"]);
        if ((PlayerProgress.instance?.CurrentLevel ?? Level.Min) >= new Level(FirstLevelWithExtras))
        {
            wanted.UnionWith(["game-essentials-extra", "game-boosters"]);
            if (Session.HasCoins || Session.HasSpecialItems || !Platform.IsWeb) wanted.Add("gamelockers");
        }
        if (!Platform.IsWeb) wanted.Add("game-flying-ad");
        wanted.UnionWith(Session.IsNightmare ? ["game-nightmare", "game-scene-nightmare"] : ["game-scene"]);
        if (Session.IsNightmare && IsNew("gameNightmare")) wanted.Add("game-tutorial-nightmare");
        if (FindLesson() is { } lesson) wanted.Add(lesson);
        return wanted;
    }

    /// <summary>A level explains one new thing at a time.</summary>
    private static string? FindLesson()
    {
        if (Session.HasCoins && Session.CoinType == ElementType.Coin && IsNew("gameSpecialCoins")) return "game-tutorial-coins";
        if (Session is { AmuletActive: true, AmuletMoves: > 0 } && IsNew("InGameAmulet")) return "game-tutorial-amulet";
        return Session.HasSpecialBoosters() && IsNew("InGameSpecialBoosters")
            && SpecialBoosters.instance?.UnlockedBoosters.Any(booster => SpecialBoosters.IsBoosterSwappable(booster.Type)) == true
            ? "game-tutorial-boardboosters"
            : null;
    }

    private static bool IsNew(string tutorial) => Tutorials.instance?.IsDone(tutorial) != true;

    private static void AddTutorialBundle(HashSet<string> bundles)
    {
        var timer = StartTimer();
        var level = Session.CurrentLevel;
        if (Session.Resources.LoadTutorial(level) is { Length: > 0 } tutorial)
            bundles.Add(tutorial.Contains(DynamicTutorial) ? "game-tutorial-dynamic" : "game-tutorial-" + level);
        timer.End(Logger.Category.SceneLoading, "Loading tutorial from resources");
    }
}
