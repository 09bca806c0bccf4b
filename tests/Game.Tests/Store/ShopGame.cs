using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Online;

namespace Noxa.Tests.Shopping;

/// <summary>A player of the sandbox who stands on the map, and the few deeds that tests of purchases and ads share.</summary>
public abstract class ShopGame : IDisposable
{
    private SandboxGame? sandbox;

    private protected SandboxGame Sandbox => sandbox!;

    protected TestHost Host => Sandbox.Host;

    protected static string? Open => (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName;

    protected static int Gold => Player.instance!.Gold;

    /// <summary>By their events' names, from the top.</summary>
    protected static string[] EventButtons =>
        [.. All<MapEventConfigurator>().Where(box => box.EventData is not null).Select(box => box.Name).Distinct()];

    protected int ServerGold => Sandbox.Account(account => account.Gold);

    public void Dispose()
    {
        sandbox?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Owned(ProductId product) => PlayerInventory.instance!.GetItemAmount(product);

    /// <param name="consent">The answer to a form that comes up at the start.</param>
    protected void Begin(Scenario scenario, int level = 12, RunSetup? setup = null, string? consent = null)
    {
        if (consent is not null) setup = setup! with { Furnish = () => AnswerConsent(consent) };
        sandbox = new SandboxGame(scenario, level, setup);
    }

    /// <summary>From the start screen to a map on which nothing is open.</summary>
    protected void EnterMap()
    {
        Click("Play");
        Sandbox.Synchronize(allEvents: false);
        CloseAll();
    }

    protected void CloseAll()
    {
        for (Sandbox.Game.WaitForRest(); Flow.instance!.CurrentAction is PopupBase popup; Sandbox.Game.WaitForRest()) popup.Close();
    }

    protected void Click(params ReadOnlySpan<string> names) => Sandbox.Game.Click(names);

    protected static bool Sees(string name) => All<Transform>().Any(thing => thing.Name == name);

    /// <summary>Presses a button that leads to a stand-in's dialog, and answers there.</summary>
    protected void Answer(string? button, string answer)
    {
        if (button is not null) Host.Click(button);
        Host.WaitUntil(() => Sees(answer));
        Host.Step(2);
        Host.Click(answer);
        Host.Wait(1.5);
    }

    protected GameBoardController EnterLevel()
    {
        Host.PressKey(KeyCode.Return);
        Click("Panel/Play");
        var board = Host.Find<GameBoardController>();
        Host.Wait(4);
        if (Host.Find<GameBoardTutorialController>().HasLoadedTutorial) Sandbox.Game.SkipTutorial();
        return board;
    }

    protected void RunOutOfMoves()
    {
        EnterLevel();
        Lose();
    }

    protected void Lose()
    {
        Host.Find<GameBoardController>().DebugLoseGame(LevelEndReason.OutOfMoves);
        Host.WaitUntil(() => Open == Ui.OutOfMovesPopup.Name, 30);
        Sandbox.Game.WaitForRest();
    }

    protected void AssertNoErrors(params string[] butFor) =>
        Assert.DoesNotContain(Sandbox.Game.Errors, error => !butFor.Any(error.Contains));

    /// <summary>The form lies over the terms, for which the sandbox waits before a test can click.</summary>
    private static void AnswerConsent(string answer) => World.Current.OnPhase(FramePhase.Input, () =>
    {
        if (CMPManager.instance is { IsPending: true }) All<Button>().FirstOrDefault(button => button.Name == answer)?.Click();
    });

    protected static IEnumerable<T> All<T>() where T : Component => World.Current.Scenes.Loaded.Append(World.Current.Scenes.Kept)
        .SelectMany(scene => scene.Roots).Where(root => root.SceneObject.Active)
        .SelectMany(root => root.SceneObject.GetComponentsInChildren<T>());
}
