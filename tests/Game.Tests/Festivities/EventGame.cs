using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Shopping;

namespace Noxa.Tests.Festivities;

/// <summary>A player of the sandbox who takes part in its events, and has heard the owl on them before.</summary>
public abstract class EventGame : ShopGame
{
    private static readonly string[] Lessons = ["PopupGoldMine", "popupSpecialBoosters", "LevelStartDrawMachine"];

    protected static int Next => PlayerProgress.instance!.CurrentLevel.ToInt();

    /// <summary>What the map's counter says.</summary>
    protected string ShownGold => Host.Find("Hud/Screen/SafeArea/Gold").GetComponentInChildren<GoldCounter>()!.GetComponent<Text>()!.Value;

    protected string CoinsOnMap => Host.Find("CoinBox").GetComponent<MapEventConfigurator>()!.ProgressText!.Value;

    protected void Join(Scenario scenario, int level)
    {
        Begin(scenario, level);
        Learn();
        EnterMap();
    }

    protected static void Learn() => Array.ForEach(Lessons, Tutorials.instance!.SetDone);

    /// <summary>Wins the next level without its board. The map shows its first news.</summary>
    protected void Win(int coins = 0, int items = 0)
    {
        LeaveMap();
        Assert.True(Sandbox.Play(Next, coins: coins, specialItems: items));
        Sandbox.Ask((session, answer) => session.GoldMine(false, answer));
        Click("Play");
    }

    protected void LeaveMap()
    {
        CloseAll();
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToStartScreen));
        Host.WaitUntil(() => Sandbox.Game.Screen == SceneNames.StartScreen);
        Sandbox.Game.WaitForRest();
    }

    protected void Restart()
    {
        AssertNoErrors();
        var now = Host.Clock.UtcNow;
        Sandbox.Open();
        Host.Clock.UtcNow = now;
        Click("Play");
    }

    /// <summary>On both clocks.</summary>
    protected void Pass(int seconds)
    {
        Sandbox.Server.Control("clock", $"seconds={seconds}");
        Host.Clock.UtcNow += TimeSpan.FromSeconds(seconds);
        Host.Wait(1);
    }

    /// <summary>Other news is closed unread.</summary>
    protected void ComeTo(string scene)
    {
        for (; Flow.instance!.CurrentAction is PopupBase other && Open != scene; Sandbox.Game.WaitForRest()) other.Close();
        Assert.Equal(scene, Open);
    }

    /// <summary>Presents are handed out, not just closed.</summary>
    protected void TakeAll()
    {
        for (Sandbox.Game.WaitForRest(); Flow.instance!.CurrentAction is PopupBase; Sandbox.Game.WaitForRest())
            Host.PressKey(KeyCode.Escape);
    }

    protected void WaitFor(string thing) => Host.WaitUntil(() => Sees(thing), 20);

    protected void AssertGold(int gold)
    {
        CloseAll();
        Host.Wait(1.2);
        Assert.Equal((gold, gold, $"{gold}"), (Gold, ServerGold, ShownGold));
    }
}
