using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What the world map needs for the whole run.</summary>
public sealed partial class SystemInitializer
{
    /// <summary>Levels at which features open, with the names of their signs.</summary>
    private static readonly (string Level, string? Enabled, string Name)[] FeatureHints =
    [
        ("special_boosters.min_level", null, "boosterMachines1"),
        ("orvio_team.min_level", "orvio_team.enabled", "OrvioTeam1"),
        ("coins.min_level", null, "locomotiveJourney1"),
        ("specialItems.min_level", null, "SpecialItem1"),
    ];

    /// <summary>Events and features that screens show, as the session knows them.</summary>
    private void ShareFeatures()
    {
        Coins.instance = SessionServices.Coins;
        SpecialItems.instance = SessionServices.SpecialItems;
        SpecialBoosters.instance = SessionServices.SpecialBoosters;
        GoldMineFeature.GoldMine.instance = SessionServices.GoldMine;
        OrvioTeamManager.instance = SessionServices.Team;
    }

    private static void CreateMapUiController() => MapUiController.instance = new MapUiController();

    private void CreateHints()
    {
        var hints = HintManager.Instance = new HintManager();
        foreach (var (level, enabled, name) in FeatureHints)
            if (enabled is null || Config.GetInt(enabled) == 1)
                hints.AddHint(new DynamicHintsEvent.Hint(new Level(Config.GetInt(level)), DynamicHintsEvent.Type.Feature, name));
        if (SessionServices.GoldMine.IsEnabled)
            hints.AddHint(new DynamicHintsEvent.Hint(new Level(Config.GetInt("gold_mine.min_level")), DynamicHintsEvent.Type.Feature, "GoldMine1"));
    }
}
