/*
 * Rehearses a game, queues a popup action by hand instead of waiting for a server to start it, and
 * follows the clicks to the next popup and screen. The constructor lets the game come to rest
 * first, and Dispose fails a test that left errors.
 */
using Noxa.StateFlow;

namespace Noxa.Tests.Popups;

/// <summary>Popups of features that only a server starts, clicked through in the running game.</summary>
public sealed class FeaturePopupTests : IDisposable
{
    private readonly Rehearsal game = new();

    public FeaturePopupTests() => game.WaitForRest();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AfterALostLevelTheTeamLeadsBackToTheMap()
    {
        var question = DataAsset.Copy(ActionTemplates.SuggestAskingTeam);
        question.Item = new RewardItem(ProductId.Amulet, 3);
        Show(question);
        game.Click("Panel/Team");
        Assert.Equal(question.Item, Assert.IsType<ShowOrvioTeamPopup>(Flow.instance!.CurrentAction).SuggestSendAskItem);
        game.Click("Panel/Close");
        Assert.Equal(SceneNames.Map, game.Screen);
    }

    private void Show(FlowAction template)
    {
        // Queues a copy, so the item must be set before this call.
        Flow.instance!.QueueAction(DataAsset.Copy(template));
        game.WaitForRest();
    }
}
