/*
 * Makes popups by name and shows or photographs them in a running game. All maps each name to a
 * factory, Make runs the factory, and Open closes what is there, queues the new popup in Flow and
 * waits until one is open. Prepare has to come first, because the factories read the player's
 * progress, levels and other services. Player state is supplied by Win and Hear as JSON for the
 * Session, and Fill adapts copies of the action templates. SavePictures goes through the whole
 * sequence for a list of names.
 */
using Noxa.Backend.Events;
using Noxa.Engine;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.Ui;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Gallery;

/// <summary>Popups as they come up in the running game, over its map and filled from the state of a player who has come some way.</summary>
public static partial class Occasions
{
    /// <summary>
    /// Worked out at each read, so a factory gets the level the player has reached when it runs,
    /// not when the table was built.
    /// </summary>
    private static int Next => PlayerProgress.instance!.CurrentLevel.ToInt();

    /// <summary>
    /// The values are lambdas, so the table can be built before any service exists, and one entry
    /// can build on another through All, which is set by the time a lambda runs. The keys carry no
    /// "@"; Names adds it and Make strips it.
    /// </summary>
    private static readonly Dictionary<string, Func<FlowAction>> All = new()
    {
        ["Play"] = () => Fill(ActionTemplates.PlayLevel, it => it.Level = new Level(Next)),
        ["Won"] = () =>
            Fill((LevelPopup)ActionTemplates.EndLevel.OnSuccess!, it => (it.Level, it.Score) = (new Level(Next), ScoreFor(Next, stars: 3))),
        ["WonCoins"] = () => WithCoins((LevelPopup)All!["Won"]()),
        ["LostCoins"] = () => WithCoins((LevelPopup)All!["Lost"]()),
        ["ThreeOffers"] = () => Fill((LevelOutOfMoves)All!["TwoOffers"](), it =>
            it.EndSwipeProductIds = [ProductId.EndSwipeExtraMoves, ProductId.EndSwipePackage1, ProductId.EndSwipePackage3]),
        ["WonAgain"] = () =>
            Fill((LevelPopup)ActionTemplates.EndLevel.OnSuccess!, it => (it.Level, it.Score) = (new Level(3), ScoreFor(3, stars: 1))),
        ["Lost"] = () => Fill((LevelPopup)ActionTemplates.EndLevel.OnFailure!, it => (it.Level, it.EndGameReasonId) = (new Level(Next), 1)),
        ["OutOfMoves"] = () => Fill(ActionTemplates.OfferMoves, it =>
        {
            (it.Level, it.EndSwipe, it.CanShowAdButton) = (new Level(Next), 1, true);
            // TwoOffers starts from this popup and turns the ad button off; ThreeOffers starts
            // from TwoOffers and replaces this list with three products. A change here thus
            // reaches TwoOffers, while the ad button's value reaches neither.
            it.EndSwipeProductIds = [ProductId.EndSwipePackageExtra, ProductId.EndSwipeExtraMoves];
            it.LevelRequirements =
            [
                new(ElementType.Pillow, ElementColor.Red, 3), new(ElementType.Moon, ElementColor.None, 0),
                new(ElementType.Hamster, ElementColor.None, 1),
            ];
        }),
        ["TwoOffers"] = () => Fill((LevelOutOfMoves)All!["OutOfMoves"](), it => it.CanShowAdButton = false),
        ["Lives"] = () => ActionTemplates.ShowNoLives,
        ["FewLives"] = () => WithLives(2),
        ["NoLives"] = () => WithLives(0),
        ["Gate"] = () =>
        {
            // The gate stands at the last level of the first episode, so all levels before it are
            // won first. The entry for the last level then follows with 2400 seconds, or 40
            // minutes, left to unlock.
            var last = new Level(Level.LevelsPerEpisode);
            Win(Level.LevelsPerEpisode - 1);
            Hear($$""" "progress":[{"levelId":{{last.LevelId}},"episodeId":1,"score":9000,"stars":1,"secondsToUnlock":2400}] """);
            return Fill(ActionTemplates.ShowClosedGate, it => it.Level = last);
        },
        ["GateOpen"] = () => Fill((EpisodePopup)ActionTemplates.ShowClosedGate.OnUnlocked!, it => it.Level = new Level(20)),
        ["EpisodeDone"] = () => new EpisodePopup { Popup = EpisodePopups.Completed, Level = new Level(1) },
        ["BuyItem"] = () => Fill(ActionTemplates.OfferProduct, it => it.Product = ProductId.GrabberHand),
        ["NoGold"] = () => Fill(ActionTemplates.ShowGoldShop, it => it.GoldMissing = 6),
        ["Settings"] = () => ActionTemplates.ShowSettings,
        ["MiniMap"] = () => ActionTemplates.ShowMiniMap,
        ["Help"] = () => ActionTemplates.ShowHelp,
        ["Account"] = () => ActionTemplates.ShowAccount,
        ["Removal"] = () => ActionTemplates.ConfirmRemoval,
        ["Rating"] = () => ActionTemplates.AskForRating,
        ["Terms"] = () => new InteractivePopup { Popup = NoticePopups.Terms },
        ["Reading"] = () => new ReadTextPopup { Popup = NoticePopups.Reading, Header = "terms.use.header", Text = "terms.use.text" },
        ["Quit"] = () => ActionTemplates.AskToQuit,
        ["Error"] = () => ActionTemplates.ShowError,
        ["NoInternet"] = () => ActionTemplates.ShowNoInternet,
        ["Message"] = () => new MessageToUserPopup
        {
            Popup = NoticePopups.Message, DescriptionText = "Thank you for playing!", Url = "https://example.org",
        },
        ["Gift"] = () => new MessageToUserPopup
        {
            Popup = NoticePopups.Message, Header = "Happy holidays!",
            DescriptionText = "Here is something for the long evenings.", ButtonText = "Thank you",
            Product = ProductId.GrabberHand, Amount = 2,
        },
        ["Proposal"] = () => new ContentSuggestPopup
        {
            Popup = NoticePopups.Proposal, DescriptionText = "See how our levels are made!",
            ButtonText = "Watch", Button2Text = "Tell friends",
            Url = "https://example.org", Actions = [Backend.Events.ContentSuggestAction.Open, Backend.Events.ContentSuggestAction.Native],
        },
        ["Phone"] = () =>
            new MobilePromo
            {
                Popup = BrowserPopups.Phone, Amount = 50, GoogleUrl = "https://example.org", AppleUrl = "https://example.org",
            },
        ["News"] = () => new ShowPushNotificationPopup { Popup = BrowserPopups.News },
        ["Update"] = () => ActionTemplates.ShowAppUpdate,
        ["NewItem"] = () => new ItemPopup { Popup = RewardPopups.ItemUnlocked, Product = ProductId.GrabberHand },
        ["AllWon"] = () => new InteractivePopup { Popup = FarewellPopup.Name },
        ["Hats"] = () => new NightmareRewardPopup { Popup = NightmarePopups.Reward },
        ["HatsReward"] = () => new ItemPopup { Popup = NightmarePopups.RewardReceived, Amount = 3 },
        ["Nightmares"] = () =>
            new LevelNightmareUnlocked { Popup = NightmarePopups.Unlocked, FromLevel = new Level(1), ToLevel = new Level(60) },
    };

    /// <summary>
    /// The "@" tells Program to send these names to SavePictures here.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys.Select(name => "@" + name);

    /// <summary>Brings a new game to its map, for a player who has won so many levels.</summary>
    public static void Prepare(Rehearsal game, string language, int won = 11, int gold = 1250)
    {
        // The lines below use the Language and Session instances without a null check, so the game
        // must have come far enough to have them.
        game.WaitForRest();
        Language.instance!.CurrentLang = language;
        Win(won);
        // In a string with two dollar signs only doubled braces insert a value and single ones are
        // plain JSON, so a gold of 1250 gives "user":{"gold":1250}.
        Hear($$""" "user":{"gold":{{gold}}} """);
        foreach (var id in new[] { ProductId.StellarField, ProductId.GrabberHand }) Session.instance!.AddReward(new RewardItem(id, 2));
        // Comes last, so that levels, gold and items are already in the session when the game goes
        // on from this click.
        game.Click("Play");
    }

    /// <summary>In place of whatever is open.</summary>
    public static void Open(Rehearsal game, string name)
    {
        // Closing comes before Make, because a factory may change lives, events or ads, and that
        // should not happen under a popup still open.
        CloseAll(game);
        Open(game, Make(name));
    }

    /// <summary>
    /// Accepts the name with or without its "@". An unknown name throws a KeyNotFoundException, and
    /// each call runs the factory anew, along with its effects on the game.
    /// </summary>
    public static FlowAction Make(string name) => All[name.TrimStart('@')]();

    public static void Open(Rehearsal game, FlowAction popup)
    {
        // Some factories return a shared template itself, as Settings does. Queuing a copy keeps
        // what the flow does to the action out of that template.
        Flow.instance!.QueueAction(DataAsset.Copy(popup));
        // Any open popup satisfies this, not just the one queued, so one left open from before
        // would end the wait too early. The overload that takes a name closes everything first for
        // that reason.
        game.Host.WaitUntil(() => Flow.instance.CurrentAction is PopupBase { IsOpen: true });
    }

    /// <summary>
    /// Reads the current action anew in each round, because another popup may follow the one just
    /// closed. The half second gives the flow time to move on; the loop ends when the current
    /// action is no popup.
    /// </summary>
    public static void CloseAll(Rehearsal game)
    {
        while (Flow.instance!.CurrentAction is PopupBase open)
        {
            open.Close();
            game.Host.Wait(0.5);
        }
    }

    /// <summary>All in one run of the game, one after the other.</summary>
    public static void SavePictures(
        IEnumerable<string> names, Func<string, string> file, string language, double wait, (int, int)? size,
        IReadOnlyDictionary<string, string> options)
    {
        // One game serves all the names, so what a factory does to it remains for those after it:
        // lives set by NoLives or levels won by Gate can show in later pictures, and the order of
        // names matters.
        using var game = new Rehearsal(draws: true, size, Setup);
        // The fallbacks are the same as Prepare's own defaults. Text that is not a whole number
        // throws a FormatException.
        Prepare(game, language, int.Parse(options.GetValueOrDefault("won", "11")), int.Parse(options.GetValueOrDefault("gold", "1250")));
        foreach (string name in names)
        {
            Open(game, name);
            game.Host.Wait(wait);
            if (options.TryGetValue("click", out string? clicked)) game.Host.Click(clicked);
            // The time after the click, in seconds. The invariant culture makes "1.5" mean the
            // same on every machine.
            game.Host.Wait(options.TryGetValue("then", out string? then)
                ? double.Parse(then, System.Globalization.CultureInfo.InvariantCulture) : 0.1);
            game.Host.TakePicture().SavePng(file(name));
        }
        // Errors gathered by the game are written only after the last picture and do not stop the
        // run.
        foreach (string error in game.Errors) Console.Error.WriteLine(error);
    }

    /// <summary>
    /// Makes progress for the first so many levels, counting from zero in episodes of 20. Level 24
    /// becomes levelId 5 of episode 2 with score 2524 and 2 stars, and the stars go round as 2, 3,
    /// 1. Zero levels give an empty list.
    /// </summary>
    private static void Win(int levels)
    {
        var progress = Enumerable.Range(0, levels).Select(level =>
            $$"""{"levelId":{{level % 20 + 1}},"episodeId":{{level / 20 + 1}},"score":{{2500 + level}},"stars":{{(level + 1) % 3 + 1}}}""");
        Hear($"\"progress\":[{string.Join(',', progress)}]");
    }

    /// <summary>
    /// Takes one or more JSON members without the outer braces and adds them. As fullUpdate is
    /// false, callers can send progress and gold in separate calls.
    /// </summary>
    private static void Hear(string sections) =>
        Session.instance!.InitWithOfflineData(JsonNode.Parse("{" + sections + "}"), fullUpdate: false);

    /// <summary>
    /// Lands 480 points above the score needed for that many stars. The level must exist in
    /// Universe.
    /// </summary>
    private static int ScoreFor(int level, int stars) => Universe.instance!.GetLevel(new Level(level))!.GetScoreForStars(stars) + 480;

    /// <summary>
    /// AddLives takes a difference, not a total: going from 5 lives to 2 adds -3.
    /// </summary>
    private static FlowAction WithLives(int lives)
    {
        ((IPlayerState)Player.instance!).AddLives(lives - Player.instance!.Lives, asExtraLives: false);
        return ActionTemplates.ShowNoLives;
    }

    /// <summary>
    /// Takes a win or a loss alike. The coins event is added and Coins updated before the popup is
    /// filled, so the service has had a turn with the event by the time the popup is shown.
    /// </summary>
    private static LevelPopup WithCoins(LevelPopup result)
    {
        Coins.instance!.AddStartEvent(new CoinsEvent(EventId.CoinsStartOrContinue, TimePeriod.Day, 88, [100, 250]));
        Coins.instance.Update();
        return Fill(result, it => (it.PlayedWithCoins, it.CoinsOnStart, it.CoinsCollected) = (true, 64, 24));
    }

    /// <summary>
    /// Copies before filling, so changes never land on the template passed in, which later popups
    /// start from as well. The type is taken from the argument, which is why callers cast a
    /// template to the class whose members they set.
    /// </summary>
    private static T Fill<T>(T template, Action<T> fill) where T : FlowAction
    {
        var action = DataAsset.Copy(template);
        fill(action);
        return action;
    }
}
