/*
 * Gives the friends tests a sandbox and the steps that they share. `Begin` has to come first,
 * because `Game`, `Host`, `Book` and `Dispose` go through the sandbox that it creates. `Connect`
 * leads from the start screen to the map, `Return` goes back to a device, and `Win` plays a level.
 * `CloseUntil` and `Settle` bring the game to a known popup or to none between the steps.
 */
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>A game against the development server and its social network, in which players connect, meet and win.</summary>
public abstract class FriendsRun : IDisposable
{
    protected const string Anna = "Anna Reed", Ben = "Ben Holm";
    protected const int Start = 5;

    private protected SandboxGame Sandbox { get; private set; } = null!;

    protected Rehearsal Game => Sandbox.Game;

    protected TestHost Host => Sandbox.Host;

    /// <summary>
    /// Null when nothing is open, but also when the current action is not an interactive popup,
    /// such as the network's sheet.
    /// </summary>
    protected static string? Open => (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName;

    protected NetworkBook Book => Sandbox.Server.Use(realm => realm.Feature<SocialNetwork>().Book);

    public void Dispose() => Sandbox.Dispose();

    protected void Begin(Scenario scenario, params (string Key, JsonNode? Value)[] settings) =>
        Begin(scenario, new RunSetup { Settings = [JsonNode.NewObject(settings)] });

    protected void Begin(Scenario scenario, RunSetup setup) => Sandbox = new SandboxGame(scenario, Start, setup);

    /// <summary>Leaves Anna on her map.</summary>
    /// <returns>Ben, who plays on the device "ben".</returns>
    protected PlayerId MeetAsTwo()
    {
        Begin(Scenario.Quiet);
        Sandbox.Open("ben", Start);
        Connect(Ben);
        // Read before the device changes, as `Player.instance` belongs to Anna afterwards.
        var ben = Player.instance!.Id;
        Sandbox.Open();
        Connect(Anna);
        return ben;
    }

    /// <summary>From the start screen to the map.</summary>
    protected void Connect(string account, bool closesPopups = true)
    {
        Host.Click("Network/Connect");
        Company.AnswerSheet(Game, account: account);
        Assert.Equal(ConnectPopups.Connected, Open);
        Game.Click("OK", "Play");
        if (closesPopups) CloseUntil(null);
    }

    protected void Return(string device)
    {
        Sandbox.Open(device);
        Game.Click("Play");
        Settle();
        // Closes the level's popup alone. Anything else, such as the inbox, stays open for the
        // test to check.
        if (Open == LevelStartPopup.Name) Game.Click("Panel/Close");
    }

    protected void Settle()
    {
        Host.Wait(2);
        Game.WaitForRest();
    }

    /// <summary>
    /// Closes popups from the top until the wanted one is open; null means until none is. It stops
    /// without a key press if that is so at once. It fails when nothing is open although a popup is
    /// wanted, or on the tenth wrong one, and lists what it saw.
    /// </summary>
    protected void CloseUntil(string? popup)
    {
        List<string?> seen = [];
        for (Settle(); Open != popup; Settle())
        {
            seen.Add(Open);
            Assert.True(Open is not null && seen.Count < 10, $"No {popup} came after {string.Join(", ", seen)}.");
            var close = PopupHost.instance!.SceneObject.GetComponentsInChildren<PopupPanel>().Last().Close;
            // Escape needs a visible close button. A popup without one is confirmed with Return.
            Host.PressKey(close is { SceneObject.Active: true } ? KeyCode.Escape : KeyCode.Return);
        }
    }

    /// <returns>Who stood in the level's top list before.</returns>
    protected string[] Win(int level, int score)
    {
        // Works on a copy, so the level does not stick to the shared template.
        var play = DataAsset.Copy(ActionTemplates.PlayLevel);
        play.Level = new Level(level);
        Occasions.Open(Game, play);
        Settle();
        string[] places = ShownPlaces();
        Game.Click("Panel/Play");
        Host.Find<GameBoardController>().DebugWinGame(score);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Settle();
        // Holds for Anna alone, and with a score that puts her first.
        Assert.Equal("Anna", ShownPlaces()[0]);
        Game.Click("Continue");
        Settle();
        return places;
    }

    /// <summary>
    /// Returns the rows that exist at the moment, which in a long list are fewer than its entries.
    /// </summary>
    protected string[] ShownPlaces() =>
        [.. Host.Find<ToplistConfigurator>().SceneObject.GetComponentsInChildren<ToplistEntryConfigurator>()
            .Select(place => place.PlayerName.Value)];

    protected string TextOf(string path) => Host.Find(path).GetComponent<Text>()!.Value;
}
