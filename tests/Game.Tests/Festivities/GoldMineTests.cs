/*
 * Follows the gold mine from the dynamite that frees it to the gold that is collected from it. The
 * first two tests play through the sandbox with its server, popups and map; the last two set the
 * mine's state directly in a Rehearsal, without winning levels. All read the mine through the same
 * few properties, which look it up anew each time, since a restart replaces it.
 */
using Noxa.Backend.Events;
using Noxa.Gallery;
using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

public sealed class GoldMineTests : EventGame
{
    /// <summary>
    /// The gold left once the mine is bought, 131, from which the collected gold is counted.
    /// </summary>
    private const int AfterTheWagon = 150 - 19;

    /// <summary>
    /// Small numbers keep the digging easy to count: one gold at the start, one more per 120
    /// seconds, five at most.
    /// </summary>
    private static readonly Scenario WithMine = Scenario.Shipped.Only("welcomeGold").With("""
        {"goldMine":{"fromLevel":24,"dynamiteAfter":[0,1,2],"mostGold":5,"secondsPerGold":120,"goldAtStart":1}}
        """);

    /// <summary>
    /// The state's methods are reached through the interface. The cast is repeated at each use, so
    /// it meets the mine of the game that runs now.
    /// </summary>
    private static IGoldMineState Mine => (IGoldMineState)GoldMine.instance!;

    private static string OnMap => GoldMineProgressConfigurator.instance!.TextCounter.Value;

    /// <summary>Levels that the map marks with dynamite.</summary>
    private static IEnumerable<int> Signs => All<DynamiteMapHintConfigurator>().Select(sign => sign.Level.ToInt());

    /// <summary>
    /// Counted in the open scene, so it falls from 3 to 2 only when the blast has been shown.
    /// </summary>
    private int Rocks => Host.Find<MineScene>().Rocks.Count;

    /// <summary>
    /// One mine's whole life in order: three wins clear three rocks, the tutorial leads to it, it
    /// is bought, digs, is emptied and fills up again. Each part needs the state that the one
    /// before has left.
    /// </summary>
    [Fact]
    public void ItIsBlastedFreeBoughtAndEmptied()
    {
        Join(WithMine, level: 25);
        Win();
        ComeTo(GoldMinePopup.Name);
        // Read before the blast, which the next line waits for.
        Assert.Equal(3, Rocks);
        Host.WaitUntil(() => Rocks == 2);
        CloseAll();
        Click("MineBox");
        Assert.Equal((2, "1 / 3"), (Rocks, OnMap));

        Win();
        Win();
        ComeTo(GoldMinePopup.Name);
        Host.WaitUntil(() => Rocks == 0);
        Restart();
        Host.WaitUntil(() => Flow.instance!.CurrentAction is MapTutorial);
        Host.Wait(1);
        var window = Host.Find<TutorialMaskSetter>().ToSet;
        var box = (RectTransform)Host.Find("MineBox").Transform;
        // The tutorial's window has to lie over the mine's box. The depth is made equal first, so
        // only the distance on the screen counts.
        Assert.True((window.Position - box.TransformPoint(new(box.Rect.Center, 0)) with { Z = window.Position.Z }).Length() < 0.01f);
        Click("MineBox");
        Assert.True(Tutorials.instance!.IsDone("mapGoldMineUncovered"));
        Click("Panel/Buy");
        Host.WaitUntil(() => Open == GoldMinePopup.Name && Mine.CurrentState == GoldMineState.Producing);

        // 250 seconds hold two full spans of 120, so 1 + 2 = 3.
        Pass(250);
        Assert.Equal("3 / 5", OnMap);
        // A gift that is still to be shown goes on waiting.
        var gift = new RewardItem(ProductId.GoldBar, 1);
        MapUiController.instance!.HoldBack(gift);
        Click("Collect", "Collect");
        // All three are paid, but the one held back is missing from the counter: 131 + 3 - 1 =
        // 133. Releasing it brings 134.
        Host.WaitUntil(() => ShownGold == $"{AfterTheWagon + 3 - 1}", 5);
        MapUiController.instance.Release(gift);
        AssertGold(AfterTheWagon + 3);
        // Time for 75 more, yet the mine stops at 5, and none of it reaches the player
        // uncollected.
        Pass(9000);
        Restart();
        AssertGold(AfterTheWagon + 3);
        Assert.Equal("5 / 5", OnMap);

        Click("MineBox");
        var popup = Host.Find<GoldMinePopupConfigurator>();
        Reachability.IsSwitchedOff = true;
        Host.WaitUntil(() => popup.OfflineNote.Active, 30);
        Assert.False(popup.GetButton.Interactable);
        Reachability.IsSwitchedOff = false;
        Host.WaitUntil(() => !popup.OfflineNote.Active && popup.GetButton.Interactable, 30);

        // Nothing is paid without the server's word.
        Sandbox.Server.Dispose();
        Host.Click("Collect");
        Host.WaitUntil(() => Open == NoticePopups.Error, 120);
        // Neither side has changed: the player still has 134 and the mine its 5.
        Assert.Equal((AfterTheWagon + 3, 5), (Gold, Mine.GoldAvailable));
    }

    /// <summary>The offers, too. However late that is, nobody has to leave the map for it.</summary>
    [Theory]
    [InlineData("Network", nameof(ActionTemplates.Disconnect), true)]
    [InlineData("SignIn", nameof(ActionTemplates.SignOut), false)]
    public void WhoeverSignsInFindsTheirOwnAsSoonAsTheServerTellsOfIt(string signIn, string signOut, bool restarts)
    {
        // Two people use one device in turn. The second must see nothing of the first one's mine,
        // and gets their own without a new start once the server answers.
        Join(WithMine.With("""{"sale":{"seconds":9000,"products":[{"productIds":[{"id":1,"amount":1}]}]}}"""), level: 25);
        Become("Anna Reed");
        Win();
        CloseAll();
        // A feature has its sign at 27.
        Assert.Equal([26], Signs);
        // Attributes take constants only, so the template comes as a name and is turned back here.
        Occasions.Open(Sandbox.Game, signOut == nameof(ActionTemplates.SignOut) ? ActionTemplates.SignOut : ActionTemplates.Disconnect);
        CloseAll();
        // Holds back the mine's answer alone, so the sale can show that the sign in itself went
        // well.
        Sandbox.Server.Control("trouble", "path=api/goldMine&seconds=9999");
        Become("Ben Holm");
        if (restarts) Restart();
        Assert.Equal((false, true), (Sees("MineBox"), Sees(nameof(EventId.SpecialSaleEvent))));
        Assert.Empty(Signs);
        Sandbox.Server.Control("trouble", "seconds=0");
        Host.WaitUntil(() => Mine.IsAvailable, 100);
        Assert.True(Sees("MineBox"));
        // Ben's own levels, not what was left of Anna's.
        Assert.Equal([26, 28], Signs);

        void Become(string person)
        {
            Click("Settings");
            Host.Click(signIn);
            Company.AnswerSheet(Sandbox.Game, account: person);
            CloseAll();
        }
    }

    /// <summary>
    /// Dynamite belongs to a covered mine. The first check proves that level 28 had some, or the
    /// last one would say nothing.
    /// </summary>
    [Fact]
    public void OneThatIsDugOutHasNoDynamiteWhereTheFormerPlayersHad()
    {
        using var game = new Rehearsal();
        game.WaitForRest();
        Mine.SetCovered([25, 28], 24);
        Assert.True(Mine.HasDynamiteOnLevel(new Level(28)));
        Mine.Leave();
        Mine.SetProducing(0, 2, 5, 0, 100, 24);
        Assert.False(Mine.HasDynamiteOnLevel(new Level(28)));
    }

    /// <summary>
    /// With room for 10 and a period of 100, the mine starts with 2 and digs at 0, 100 and 200
    /// seconds: 5 after 250. The next comes in 50, and the other four in 400 more, so it is full in
    /// 450. With room for 5 it is full already, and with period 0 it stays at 2.
    /// </summary>
    [Theory]
    [InlineData(5, 100, 5, 0, 0)]
    [InlineData(10, 100, 5, 50, 450)]
    [InlineData(10, 0, 2, 0, 0)]
    public void ItDigsByTheClockAndRemembers(int capacity, int period, int gold, int toNext, int toFull)
    {
        using var game = new Rehearsal();
        game.WaitForRest();
        Mine.SetProducing(0, 2, capacity, 0, period, 24);
        game.Host.Clock.UtcNow += TimeSpan.FromSeconds(250);
        game.Host.Step();
        game.Reopen();
        game.Host.WaitUntil(() => GoldMine.instance is not null);

        Assert.Equal((GoldMineState.Producing, gold), (Mine.CurrentState, Mine.GoldAvailable));
        // The two seconds below allow for the time that reopening takes.
        Assert.InRange(Mine.SecondsToNext, toNext - 2, toNext);
        Assert.InRange(Mine.SecondsToFull, toFull - 2, toFull);
    }
}
