/*
 * Builds the list of closed features whose approach the map shows. For makes a container for each
 * candidate with Way, which works out its levels from the config, and the local Add keeps it only
 * if it can be reached and is clear of those already kept. The order of the Add calls therefore
 * decides who wins.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.MapProgressState;

namespace Noxa;

/// <summary>The features that the map announces some levels ahead.</summary>
internal static class ProgressContainers
{
    private const int LevelsAhead = 6;

    /// <summary>Only what this build can reach. The map has one plate: where two ways would overlap, the earlier line keeps it.</summary>
    public static List<ProgressContainerMap> For(IConfig config)
    {
        List<ProgressContainerMap> ways = [];
        Add(ProgressType.Chest, Way("special_boosters.min_level", "map.progress.machine", Pictures.Interface.MachineSmall));
        if (config.GetInt("orvio_team.enabled") == 1)
        {
            var team = Way("orvio_team.min_level", "map.progress.team", Pictures.Interface.Team);
            team.CompleteTutorial = QueueOrvioTeamProgressAction.UnlockTutorial;
            team.OnPressed = team.OnComplete = ActionTemplates.ShowTeamProgress;
            Add(ProgressType.OrvioTeam, team);
        }
        Add(ProgressType.SpecialItems, Way("specialItems.min_level", "map.progress.special_items", Pictures.Items.Cake));
        return ways;

        void Add(ProgressType type, ProgressContainer way)
        {
            // With level.max at 100, an unlock level of 99 passes, while 100 and 0 are dropped; 0
            // is also what UnlockFeatureLevel gives without a Config.
            bool canBeWalked = way.UnlockFeatureLevel > 0 && way.UnlockFeatureLevel < config.GetInt("level.max");
            if (canBeWalked && !ways.Exists(other => Overlap(other.Container, way))) ways.Add(new(type, way));
        }
    }

    /// <summary>
    /// A way lasts from its appear level to one past its unlock level, both included. Unlock levels
    /// 10 and 16 give 5 to 11 and 11 to 17, which overlap at 11; 10 and 17 don't.
    /// </summary>
    private static bool Overlap(ProgressContainer one, ProgressContainer other) =>
        one.ProgressBarAppearLevel <= other.UnlockFeatureLevel + 1 && other.ProgressBarAppearLevel <= one.UnlockFeatureLevel + 1;

    private static ProgressContainer Way(string levelKey, string text, string picture)
    {
        var way = new ProgressContainer
        {
            UnlockLevelConfigKey = levelKey, DescriptionKey = new(text), EventImage = Art.Find(picture), HideWhenCompleted = true,
        };
        // Needs the config key set above. Unlock level 20 gives offset 14 and a bar from level 15;
        // for 4 the offset stops at 0 and the bar begins at level 1.
        way.OffsetLevel = Math.Max(0, way.UnlockFeatureLevel - LevelsAhead);
        way.ProgressBarAppearLevel = way.OffsetLevel + 1;
        return way;
    }
}
