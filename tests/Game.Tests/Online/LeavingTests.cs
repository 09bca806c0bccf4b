/*
 * Leaves a level, and then the map, in the real game by clicks, keys and flow actions. The first
 * test checks the sandbox server's call log, the second the hud's gold modifiers; both go through
 * the map first.
 */
using Noxa.Server;
using Noxa.Tests.Shopping;

namespace Noxa.Tests.Online;

public sealed class LeavingTests : ShopGame
{
    [Fact]
    public void LeavingALevelReachesTheServer()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        EnterLevel();
        Host.PressKey(KeyCode.Escape);
        Click("Leave");
        Assert.Contains("200 POST /api/endGame", Sandbox.Calls);
    }

    [Fact]
    public void AGiftThatIsStillInTheChestCountsWhenTheMapGoes()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        Sandbox.Send((int)EventId.FanpageRewardReceived, """{ "ids": [80], "amount": 7 }""");
        Sandbox.Game.WaitForRest();
        Assert.NotEmpty(HeldGold());
        Host.Click("Take");
        Host.WaitUntil(() => !Host.Find<MapHudRewardContainer>().IsEmpty());

        // The map goes by the flow while the taken gift still sits in the hud, and its gold
        // modifier must go with it.
        StateFlow.Flow.instance!.StartAction(DataAsset.Copy(StateFlow.ActionTemplates.ToMap));
        CloseAll();

        Assert.Empty(HeldGold());
        AssertNoErrors();

        static IEnumerable<object> HeldGold() => MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold).Cast<object>();
    }
}
