/*
 * Builds the news tab and the template for its rows. Build hands the template, the list's holder
 * and the reward popup to an OrvioTeamNewsConfigurator, which later makes its rows from Entry.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

internal static class NewsTab
{
    private static readonly Template Entry = new("News", () => BuildEntry().SceneObject);

    public static OrvioTeamNewsConfigurator Build()
    {
        var tab = Make<OrvioTeamNewsConfigurator>("News").Fill();
        (tab.NewsTemplate, tab.RewardAction) = (Entry, ActionTemplates.ShowTeamReward);
        // The out arguments and the assignment fill the tab's fields while its children are being
        // made.
        return tab.Containing(
            TeamPopup.List(out tab.ContentHolder, out tab.Empty, Pictures.Interface.Bell, "popup.orvio_team_news.empty"),
            tab.LoadingAnimation = TeamPopup.Waiting());
    }

    /// <summary>
    /// The reward starts asleep, as only rows about a weekly place show one; rows about levels
    /// never touch it.
    /// </summary>
    private static OrvioTeamNewsEntryConfigurator BuildEntry()
    {
        var words = Say("", Lettering.Caption with { Size = 24 }).Left().Size(224, 34);
        var row = new OrvioTeamNewsEntryConfigurator
        {
            Levels = words.GetComponent<LocalizedText>()!,
            RewardSpawner = Item(64).Asleep(),
            IconSpawner = Make<OrvioTeamIconSpawner>("Icon").Fill(),
            IconText = Write("", Lettering.OnViolet with { Size = 28 }).Size(64, 40).At(Corner.Bottom, 0, -10),
        };
        return TeamPopup.Member(row, 224, words, row.RewardSpawner, Layers(row.IconSpawner, row.IconText).Size(64, 64));
    }
}
