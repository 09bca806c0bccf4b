using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What the world map needs for the whole run.</summary>
public sealed partial class SystemInitializer
{
    /// <summary>The new elements that levels bring; a build may do without.</summary>
    private const string LevelHints = "LevelHints";

    private static void CreateMapUiController() => MapUiController.instance = new MapUiController();

    private void CreateMapProgressState() => MapProgressState.Instance = new MapProgressState(ProgressContainers.For(Config));

    private void CreateHints()
    {
        var hints = HintManager.Instance = new HintManager();
        if (Machine.Texts.Read(LevelHints) is { } known) hints.AddTips(JsonNode.Parse(known).Select(hint => ReadHint(hint["tip"])));
        // A feature that this build doesn't have must not be promised.
        AddFeature("boosterMachines1", "special_boosters.min_level", true);
        AddFeature("OrvioTeam1", "orvio_team.min_level", Config.GetInt("orvio_team.enabled") == 1);
        AddFeature("locomotiveJourney1", "coins.min_level", true);
        AddFeature("SpecialItem1", "specialItems.min_level", true);
        AddFeature("GoldMine1", "gold_mine.min_level", GoldMineState.IsEnabled);

        void AddFeature(string name, string level, bool isThere)
        {
            if (isThere) hints.AddHint(new DynamicHintsEvent.Hint(new Level(Config.GetInt(level)), DynamicHintsEvent.Type.Feature, name));
        }
    }

    /// <summary>Its place is written as world, episode and level.</summary>
    private static DynamicHintsEvent.Hint ReadHint(JsonNode tip)
    {
        int[] place = [.. tip["coords"].AsText.Split(':').Select(int.Parse)];
        return new DynamicHintsEvent.Hint(new Level(place[2], place[1], place[0]), DynamicHintsEvent.Type.Element, tip["id"].AsText);
    }
}
