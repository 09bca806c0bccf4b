/*
 * Brings the game to the screen of an event and saves pictures of it. Each entry of All names the
 * sections of the scenario that its server needs and a chain of steps. A step acts on the game or
 * the server, may wait, and returns the same object, so a chain runs from left to right.
 * SavePictures starts a new server and a new game for its one name, so no progress carries over
 * from another entry. Levels are not played: Win reports their start and end to the session.
 */
using System.Globalization;
using Noxa.Engine;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Gallery;

/// <summary>The screens of events, shown in the sandbox as its server brings them about.</summary>
public sealed class Festivities(Rehearsal game, DevelopmentServer server)
{
    private const int PlayerLevel = 30;

    /// <summary>
    /// SavePictures marks these as done before the map is entered, so that they do not get into the
    /// pictures; the option "owl" takes that back just before the steps run.
    /// </summary>
    private static readonly string[] Lessons = ["PopupGoldMine", "popupSpecialBoosters", "LevelStartDrawMachine"];

    /// <summary>
    /// These sections are laid over the shipped scenario, but Only drops them again for entries
    /// that do not name them.
    /// </summary>
    private static readonly Scenario Offers = Scenario.Shipped.With("""
        {
          "packages": { "offers": [{ "id": 90, "seconds": 1800, "counter": 3 }] },
          "goldMine": { "fromLevel": 24, "dynamiteAfter": [0, 1, 2], "mostGold": 5, "secondsPerGold": 120, "goldAtStart": 1 }
        }
        """);

    /// <summary>Each with the sections of the scenario that it needs.</summary>
    private static readonly Dictionary<string, (string Sections, Action<Festivities> Show)> All = new()
    {
        ["Boxes"] = ("coins specialItems goldMine packages", it => it.Control("specialItems", "").Win(coins: 4, items: 5).Return().CloseAll()),
        ["Coins"] = ("coins", it => it.Win(coins: 4).Return().Open(ActionTemplates.ShowCoins)),
        ["CoinsGift"] = ("coins", it => it.Win(coins: 12).Return().Until(Ui.CoinsPopups.Journey)),
        ["CoinsAll"] = ("coins", it => it.Win(coins: 50).Return().TakeGifts().Open(ActionTemplates.ShowCoins)),
        ["CoinsOver"] = ("coins", it => it.Pass(8000).Win(coins: 6).Return().Until(Ui.CoinsPopups.Journey)),
        ["CoinsExtra"] = ("coins extraCoins", it => it.Pass(300).Open(ActionTemplates.ShowExtraCoins)),
        ["Items"] = ("specialItems", it => it.Win(items: 5).Return().Open(ActionTemplates.ShowSpecialItems)),
        ["ItemsGift"] = ("specialItems", it => it.Win(items: 12).Return().Until(Ui.FestivalPopup.Name)),
        ["ItemsAll"] = ("specialItems", it => it.Win(items: 50).Return().TakeGifts().Open(ActionTemplates.ShowSpecialItems)),
        ["MineCovered"] = ("goldMine", it => it.Open(ActionTemplates.ShowGoldMine)),
        ["MineBlast"] = ("goldMine", it => it.Win().Return().Until(Ui.GoldMinePopup.Name)),
        ["MineUncovered"] = ("goldMine", it => it.Win().Win().Win().Return().Open(ActionTemplates.ShowGoldMine)),
        ["MineProducing"] = ("goldMine", it => it.StartMine(130)),
        ["MineFull"] = ("goldMine", it => it.StartMine(900)),
        ["MineOffline"] = ("goldMine", it => it.StartMine(900).Do(() => Reachability.IsSwitchedOff = true, 12)),
        ["Wheel"] = ("", it => it.Give(ProductId.FreeSpin, 1).Open(ActionTemplates.ShowWheel)),
        ["GoldWheel"] = ("packages", it => it.Open(ActionTemplates.ShowSale)),
        ["Rocket"] = ("", it => it.Control("event", "id=190&data=" + Uri.EscapeDataString("""{"begin":8}"""))
            .Win().Return().Until(Ui.RocketJourneyPopup.Name)),
        ["MachineChest"] = ("boosterMachine adPlaces", it => it.Open(Occasions.Make("Play"))),
        ["MachineTimed"] = ("boosterMachine", it => it.Give(ProductId.TimeSpecialBoostersMachine, 30).Open(Occasions.Make("Play"))),
        ["MachineRestore"] = ("boosterMachine adPlaces", it => it.LoseMachine().Open(ActionTemplates.OfferMachineRestore)),
    };

    /// <summary>
    /// The percent sign sets these names apart from those of Company, which begin with a plus.
    /// SavePictures trims it before the lookup.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys.Select(name => "%" + name);

    /// <param name="options">"wait" and "then" may be lists of seconds: a picture after each, before and after "click".</param>
    public static void SavePictures(string name, string file, (int, int)? size, IReadOnlyDictionary<string, string> options)
    {
        // An unknown name throws here, before a server or game is started.
        var (sections, show) = All[name.TrimStart('%')];
        // An entry with no sections, such as "Wheel", splits into nothing and runs with
        // "welcomeGold" alone; without the option it would ask for a section with an empty name.
        var scenario = Offers.Only(["welcomeGold", .. sections.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
        using var server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, scenario));
        using var game = new Rehearsal(draws: true, size, new RunSetup().InSandbox(server.Url, new Level(PlayerLevel)));
        game.WaitForRest();
        Language.instance!.CurrentLang = options.GetValueOrDefault("lang", "en");
        Array.ForEach(Lessons, Tutorials.instance!.SetDone);
        game.Click("Play");
        var stage = new Festivities(game, server).CloseAll();
        if (options.ContainsKey("owl")) Array.ForEach(Lessons, Tutorials.instance.SetNotDone);
        show(stage);

        // Counts across both calls of Take, so pictures after the click go on with the numbers.
        // For Coins.png, "wait" of "1,2" and "then" of "1" give Coins.png, Coins.2.png and
        // Coins.3.png.
        int taken = 0;
        Take(options.GetValueOrDefault("wait", "1.5"));
        if (options.TryGetValue("click", out string? clicked))
        {
            game.Host.Click(clicked);
            Take(options.GetValueOrDefault("then", "1"));
        }
        foreach (string error in game.Errors) Console.Error.WriteLine(error);

        void Take(string pauses)
        {
            foreach (string pause in pauses.Split(','))
            {
                // The pauses add up: "1,2" takes pictures after one and after three seconds. The
                // invariant culture reads "1.5" alike on every machine, and the comma stays free
                // to part the list.
                game.Host.Wait(double.Parse(pause, CultureInfo.InvariantCulture));
                game.Host.TakePicture().SavePng(++taken == 1 ? file : Path.ChangeExtension(file, $"{taken}.png"));
            }
        }
    }

    private Festivities Do(System.Action deed, double seconds = 0)
    {
        deed();
        game.Host.Wait(seconds);
        return this;
    }

    private Festivities CloseAll()
    {
        // Closing one popup can make the flow open the next, so this closes and waits in turn
        // until the current action is no popup.
        for (game.WaitForRest(); Flow.instance!.CurrentAction is PopupBase; game.WaitForRest()) Occasions.CloseAll(game);
        return this;
    }

    private Festivities Until(string scene)
    {
        // Closes popups one by one until the wanted one is current. It looks before it waits, so a
        // popup must already be open when it is called; it also stops when none is left.
        for (; Flow.instance!.CurrentAction is PopupBase other && other.SceneName != scene; game.WaitForRest()) other.Close();
        return this;
    }

    private Festivities Open(FlowAction popup) => CloseAll().Do(() => Occasions.Open(game, popup));

    private Festivities Control(string what, string fields) => Do(() => server.Control(what, fields));

    /// <summary>
    /// Moves the server's clock and the game's by the same amount, or the two would disagree about
    /// what has run out.
    /// </summary>
    private Festivities Pass(int seconds) =>
        Control("clock", $"seconds={seconds}").Do(() => game.Host.Clock.UtcNow += TimeSpan.FromSeconds(seconds));

    private Festivities Give(ProductId product, int amount) => Do(() => Session.instance!.AddReward(new RewardItem(product, amount)));

    private Festivities Win(int coins = 0, int items = 0)
    {
        var (session, progress) = (Session.instance!, PlayerProgress.instance!);
        // Read once, before the win can move the progress on, so that the start and the end name
        // the same level.
        var level = progress.CurrentLevel;
        return Leave().Do(() => session.StartGame(level, false, null), 0.5)
            .Do(() => session.EndGame(
                level, progress.LastLevel, false, LevelEndReason.Success, 9000, coins, items, false, false, false, null), 0.5)
            .Do(() => session.GoldMine(false, null), 0.5);
    }

    private Festivities Leave()
    {
        // At the start screen there is nothing to leave, so wins can follow each other without a
        // visit to the map.
        if (game.Screen == SceneNames.StartScreen) return this;
        CloseAll();
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToStartScreen));
        game.Host.WaitUntil(() => game.Screen == SceneNames.StartScreen);
        return this;
    }

    /// <summary>The map is entered anew, and shows its first news.</summary>
    private Festivities Return() => Leave().Do(() => game.Click("Play"));

    private Festivities TakeGifts()
    {
        // Presses Escape once a second for as long as coins or special items have rewards pending,
        // so the number of presses follows from the number of gifts.
        while (Coins.instance!.PendingRewards.Any() || SpecialItems.instance!.PendingRewards.Any())
            Do(() => game.Host.PressKey(KeyCode.Escape), 1);
        return this;
    }

    /// <summary>
    /// Three wins come first, as for "MineUncovered", then the wagon is bought and time passes. At
    /// 120 seconds for a piece of gold, 130 seconds are enough for one and 900 for seven, which is
    /// more than the five of mostGold. The session calls GoldMine again only after the clocks have
    /// moved, so that it goes by the later time.
    /// </summary>
    private Festivities StartMine(int seconds) => Win().Win().Win()
        .Do(() => Session.instance!.Buy(GoldMineFeature.GoldMine.instance!.WagonProductId, 1, null), 0.5)
        .Pass(seconds).Do(() => Session.instance!.GoldMine(false, null), 0.5).Return().Open(ActionTemplates.ShowGoldMine);

    private Festivities LoseMachine() => Do(() =>
    {
        var machine = SpecialBoosters.instance!;
        // Fills the machine to its target first, or there might be nothing to draw and the loop
        // would not run.
        machine.Collect(machine.TargetAmount, resetNextRecharge: true);
        // Each round is a lost level. The machine itself decides how many it takes, so this does
        // not depend on the number of its draws.
        while (machine.CanDrawBoosters())
        {
            machine.LevelStart();
            machine.LevelEnd(LevelEndReason.OutOfMoves);
        }
    });
}
