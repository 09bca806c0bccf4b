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
}
