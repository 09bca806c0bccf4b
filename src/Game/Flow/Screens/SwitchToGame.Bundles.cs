/*
 * Works out the set of bundle names for the level in the running session. FindBundles joins the
 * common ones, those that the level's contents call for, the fixed ones of the game, and at most
 * one lesson from FindLesson. AddTutorialBundle is a separate step, called by LoadAsync after the
 * first batch is loaded. Names are gathered in a set, so a bundle wanted for several reasons is
 * listed once.
 */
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
        // Without a mapping the level's contents add nothing, and only the bundles named in code
        // are loaded.
        if (BundleMapping is null) return;
        var timer = StartTimer();
        Logger.Log("Loading additional bundles for level!");
        var preset = PresetParser.Parse(Game.LevelData, Game.RandomSeed, Game.RandomizeColors);
        foreach (string name in Copy(BundleMapping).FindBundles(preset))
            if (wantedBundles.Add(name)) Logger.Log("Loading - " + name);
        timer.End(Logger.Category.SceneLoading, "Populating wanted bundles for level");
    }

    private HashSet<string> FindBundles()
    {
        HashSet<string> wanted = [.. BundleNames.Common()];
        LoadWantedBundlesForLevel(wanted);
        wanted.UnionWith(["game-fonts", "game-essentials", "game-essentials-ui", "game-tutorial-data", "game-tips"]);
        // This goes by the player's progress, not by the level being played: a player at level 2
        // gets neither extras nor lockers, even if the level has coins.
        if ((PlayerProgress.instance?.CurrentLevel ?? Level.Min) >= new Level(FirstLevelWithExtras))
        {
            wanted.UnionWith(["game-essentials-extra", "game-boosters"]);
            // Outside the web the lockers come along whatever the level holds.
            if (Game.HasCoins || Game.HasSpecialItems || !Platform.IsWeb) wanted.Add("gamelockers");
        }
        if (!Platform.IsWeb) wanted.Add("game-flying-ad");
        wanted.UnionWith(Game.IsNightmare ? ["game-nightmare", "game-scene-nightmare"] : ["game-scene"]);
        if (Game.IsNightmare && IsNew("gameNightmare")) wanted.Add("game-tutorial-nightmare");
        if (FindLesson() is { } lesson) wanted.Add(lesson);
        return wanted;
    }

    /// <summary>A level explains one new thing at a time.</summary>
    private static string? FindLesson()
    {
        // The order decides: if coins and amulet are both new, the coins win, and the amulet has
        // its turn in a later load, once gameSpecialCoins is done.
        if (Game.HasCoins && Game.CoinType == ElementType.Coin && IsNew("gameSpecialCoins")) return "game-tutorial-coins";
        if (Game is { AmuletActive: true, AmuletMoves: > 0 } && IsNew("InGameAmulet")) return "game-tutorial-amulet";
        return Game.HasSpecialBoosters() && IsNew("InGameSpecialBoosters")
            && SpecialBoosters.instance?.UnlockedBoosters.Any(booster => SpecialBoosters.IsBoosterSwappable(booster.Type)) == true
            ? "game-tutorial-boardboosters"
            : null;
    }

    /// <summary>
    /// Without a Tutorials instance everything counts as new.
    /// </summary>
    private static bool IsNew(string tutorial) => Tutorials.instance?.IsDone(tutorial) != true;

    private static void AddTutorialBundle(HashSet<string> bundles)
    {
        var timer = StartTimer();
        var level = Game.CurrentLevel;
        // An empty or missing tutorial adds nothing; a text with the marker leads to the shared
        // dynamic bundle, any other to the bundle named after the level.
        if (Game.Resources.LoadTutorial(level) is { Length: > 0 } tutorial)
            bundles.Add(tutorial.Contains(DynamicTutorial) ? "game-tutorial-dynamic" : "game-tutorial-" + level);
        timer.End(Logger.Category.SceneLoading, "Loading tutorial from resources");
    }
}
