using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

/// <summary>The way from each won level to the next one, with all that goes on in the sandbox.</summary>
public sealed class BetweenLevelsTests : EventGame
{
    private const int First = 20, Last = 40;
    private const int SecondsPerLevel = 120, GateSeconds = 3600;

    private static readonly string[] Features =
    [
        CoinsPopups.Journey, CoinsPopups.Extra, FestivalPopup.Name, GoldMinePopup.Name, WheelPopups.Wheel, TeamInfoPopups.Benefits,
        StarterPackagePopup.Name, SpecialSalePopup.Name, BoosterMachinePopups.Unlocked, EpisodePopups.Completed,
    ];

    /// <summary>The popup that is open stands for something that the player has done.</summary>
    private static bool IsEarned => Open switch
    {
        CoinsPopups.Journey => Coins.instance!.PendingRewards.Any() || Coins.instance.IsExpired,
        FestivalPopup.Name => SpecialItems.instance!.PendingRewards.Any(),
        GoldMinePopup.Name => GoldMine.instance!.CalcCollectedDynamites() > 0,
        _ => Open is GiftPopups.Gift or BoosterMachinePopups.Unlocked or EpisodePopups.Completed or EpisodePopups.Locked,
    };

    [Fact]
    public void AWinIsFollowedByWhatItHasEarnedOrElseByOnePieceOfNews()
    {
        Begin(Scenario.Shipped.With("""{"adPlaces":[]}"""), First);
        HashSet<string> met = [];
        for (WalkOn(); Next <= Last; Pass(SecondsPerLevel))
        {
            int level = Next;
            WinOnBoard();
            var popups = WalkOn();
            string row = $"After level {level}: {string.Join(", ", popups)}";
            Assert.True(popups.TrueForAll(popup => popup.IsEarned) || popups.Count == 1, row);
            Assert.True(popups.DistinctBy(popup => popup.Subject).Count() == popups.Count, row);
            // The counter may still be counting.
            for (int seconds = 0; seconds < 5 && ShownGold != $"{Gold}"; seconds++) Host.Wait(1);
            Assert.True((Gold, ShownGold) == (ServerGold, $"{ServerGold}"), $"{row}, {ServerGold} {Gold} {ShownGold}");
            met.UnionWith(popups.Select(popup => popup.Subject));
            if (Next == level) Pass(GateSeconds);
        }
        Assert.Empty(Features.Except(met));
        AssertNoErrors();
    }

    private void WinOnBoard()
    {
        for (; Sandbox.Game.Screen != SceneNames.InGame; Sandbox.Game.WaitForRest()) Host.PressKey(KeyCode.Return);
        var board = Host.Find<GameBoardController>();
        Host.Wait(4);
        if (Host.Find<GameBoardTutorialController>().HasLoadedTutorial) Sandbox.Game.SkipTutorial();
        board.DebugAddCoins(4);
        board.DebugAddSpecialItems(5);
        board.DebugWinGame(30_000);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Sandbox.Game.WaitForRest();
    }

    /// <summary>Leaves the present screen and closes what comes up on the map, up to the next level's popup or a closed gate.</summary>
    private List<(string Subject, bool IsEarned)> WalkOn()
    {
        List<(string, bool)> popups = [];
        Host.PressKey(KeyCode.Return);
        Sandbox.Game.WaitForRest();
        for (object? last = null; Open is { } subject && subject != LevelStartPopup.Name; Sandbox.Game.WaitForRest())
        {
            var popup = Flow.instance!.CurrentAction;
            if (popup != last) popups.Add((subject, IsEarned));
            last = popup;
            // A wheel that is left alone comes again.
            Host.PressKey(subject == WheelPopups.Wheel ? KeyCode.Return : KeyCode.Escape);
        }
        return popups;
    }
}
