using Noxa.Server;

namespace Noxa.Tests.Online;

public class SandboxTests
{
    [Fact]
    public void TheWholeScenarioRunsWithoutAFaultOnEitherSide()
    {
        using var sandbox = new SandboxGame(Scenario.Shipped, level: 32);
        Assert.Equal(32, PlayerProgress.instance!.CurrentLevel.ToInt());
        Assert.True(sandbox.Play(32, coins: 12, specialItems: 9));
        sandbox.Open();
        Assert.Equal(33, PlayerProgress.instance!.CurrentLevel.ToInt());
        Assert.Equal(sandbox.Account(account => account.Gold), Player.instance!.Gold);
        Assert.All(sandbox.Calls, call => Assert.StartsWith("200 ", call));
        Assert.Empty(sandbox.Game.Errors);
    }
}
