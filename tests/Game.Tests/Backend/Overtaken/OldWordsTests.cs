/*
 * Plays sixty random steps per seed against a development server, whose answers a SlowWire delays
 * or loses. The test first signs both people in over a quick wire and gives them gold and events,
 * then mixes sign-ins, steps and idle seconds, and at last lets the calls settle to compare device
 * and server. Time passes in frames through LiveOn, which ends with Watch. Steps wait through
 * Await, which may reopen the game and return before its condition holds, so what follows must
 * cope with a missing answer and a new session.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>
/// A player goes on while the server's answers are on their way, each for as long as chance wants: an older word must not undo what has
/// been done since. Two people share the device, and close the game now and then. Nothing here waits for the machine.
/// </summary>
public sealed partial class OldWordsTests : SessionRun
{
    /// <summary>
    /// Levels up to WonLevels are won beforehand, and play stops at LastLevel, two short of what
    /// Furnish builds.
    /// </summary>
    private const int Steps = 60, Wealth = 2000, WonLevels = 11, LastLevel = 18, LastNightmare = 9;
    private const int SecondsPerGold = TimePeriod.Hour;

    private static readonly ProductId Wand = new(1), Medal = new(2), TeamGift = new(3), Wagon = new(450);
    private static readonly ProductId Moves = ProductId.EndSwipePackage1;
    /// <summary>
    /// In the order of the sale's steps. CompareGoods takes the index for the step, and a gift of
    /// its own for each shows which one was taken twice or not at all.
    /// </summary>
    private static readonly ProductId[] SaleGifts = [new(41), new(42), new(43), new(44)];
    private static readonly int[] Friends = [1, 2, 3];

    /// <summary>
    /// Tier n needs 5n, so the last one needs 300. Sixty steps with at most 4 coins each come to
    /// 240, which leaves CompareGoods free to divide without a limit.
    /// </summary>
    private static readonly string Tiers = List(Enumerable.Range(1, 60), tier =>
        $$"""{"needs":{{tier * CoinsPerMedal}},"rewards":[{"id":{{Medal}},"amount":1}]}""");

    /// <summary>
    /// Three braces open a hole here, because the JSON itself closes two at once.
    /// </summary>
    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Parse($$$"""
        {"friends":[{{{List(Friends, friend => $$"""{"id":{{friend}},"name":"Friend {{friend}}","level":9}""")}}}],
         "coins":{"seconds":9000000,"showRewards":true,"tiers":[{{{Tiers}}}]},
         "specialItems":{"seconds":9000000,"showRewards":true,"tiers":[{{{Tiers}}}]},
         "requests":{"items":[{"id":{{{TeamGift}}},"amount":1,"required":{{{HelpsForGift}}},"waitSeconds":0},
          {"id":{{{ProductId.ExtraEnergy}}},"amount":3,"required":3,"waitSeconds":0}]},
         "goldMine":{"dynamiteAfter":[0],"mostGold":5,"secondsPerGold":{{{SecondsPerGold}}}},
         "sale":{"seconds":9000000,"products":[{{{List(SaleGifts, gift => $$"""{"productIds":[{"id":{{gift}},"amount":1}]}""")}}}]}}
        """)));

    private readonly (IFacebook Service, NetworkSignIn SignIn) network = NetworkSignIn.Create();
    private readonly Flow flow = new(Recorder.Of<IRoutineHost>());
    private readonly List<string> diary = [];
    private Random random = new(0);
    private IOrvioTeamManager team = null!;
    private SpecialSaleService sale = null!;
    private MyProfile profile = null!;
    private bool isOnMap, isUpToDate;

    /// <summary>FIRST_VISIT and VISITS choose others.</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            // With FIRST_VISIT at 40 and VISITS at 3 the seeds are 40, 41 and 42; without them, 1
            // to 10.
            int first = int.Parse(Environment.GetEnvironmentVariable("FIRST_VISIT") ?? "1");
            return [.. Enumerable.Range(first, int.Parse(Environment.GetEnvironmentVariable("VISITS") ?? "10"))];
        }
    }

    protected override bool HasMine => true;

    /// <summary>
    /// A read makes a new manager and puts it in the field, so the steps use team and not this
    /// property.
    /// </summary>
    protected override IOrvioTeamManager Team => team = OrvioTeamManager.Create(
        Recorder.Of<ITrackingEvents>(), Progress, Time, Profiles, Config, Player, Products, new PlayerPrefsWrapper());

    protected override IFacebook Network => network.Service;

    /// <summary>
    /// Made on first use, as a field's initializer could not refer to the instance methods Answer
    /// and Note.
    /// </summary>
    private SlowWire Wire => field ??= new SlowWire(Answer, Note);

    private long Me => Player.Id.Id;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NothingThatThePlayerHasDoneIsUndone(int seed)
    {
        // Wire and steps draw from the same generator. One more draw anywhere changes all that
        // follows under that seed.
        Wire.Random = random = new Random(seed);
        (IsOnline, SecondsPerFrame) = (true, 0.1);
        string[] people = [.. ((string[])["7001", "7002"]).Select(account => backend.Vouch("social/login", "access_token", account))];
        Furnish();
        // Backwards, so that the first of them is signed in when the steps begin.
        foreach (string person in people.Reverse())
        {
            SignIn(person);
            ComeToRest();
            // Me is this person's account only after the rest above. What is given here on the
            // server's side reaches the device during the next rest.
            backend.Use(realm => realm.Account(Me).Gold = Wealth);
            backend.Control("specialItems", $"player={Me}");
            backend.Control("event",
                $$"""player={{Me}}&id={{(int)EventId.SpecialModeUnlock}}&data={"fromLevel":1,"toLevel":{{LastNightmare}},"show":"map"}""");
            ComeToRest();
        }
        Wire.IsSlow = true;
        for (int step = 0; step < Steps; step++)
        {
            // One step in 25 is a change of person. A third of these sign out; the others may pick
            // whoever is signed in already, and then SignIn does nothing.
            if (random.Next(25) == 0) SignIn(random.Next(3) == 0 ? null : people[random.Next(people.Length)]);
            else TakeStep();
            // Shorter than many an answer takes, so that calls of several steps overlap.
            Live(random.NextDouble() * 4);
        }
        Wire.IsSlow = false;
        foreach (string person in people)
        {
            SignIn(person);
            ComeToRest();
            CompareAccounts();
        }
        // The goods lie on the shared device and are set against the sum of the accounts, so both
        // people must have come to rest before.
        CompareGoods();
        AssertAllIsWell();
    }

    protected override void Close() => backend.Dispose();

    protected override IInternalSender Connect(CookieStore cookies) => Wire.Connect(cookies);

    /// <summary>
    /// A new session brings new services. The static instances must follow, or code that reads them
    /// would go on with those of the closed game.
    /// </summary>
    protected override void Restart()
    {
        network.SignIn.Forget();
        base.Restart();
        (Noxa.Session.instance, Reachability.instance, OrvioTeamManager.instance) = (Session, Services.Reachability, team);
        (Coins.instance, SpecialItems.instance) = (Services.Coins, Services.SpecialItems);
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        sale = new SpecialSaleService(Session);
        var (avatars, gallery) = Respondent.Of<IPlayerAvatars>();
        gallery.Answers[nameof(avatars.AllInGameAvatars)] = new Dictionary<string, string>();
        profile = new MyProfile(Services.Facebook, Player, Profiles, avatars, Session, team, Services.Reachability);
        (isOnMap, isUpToDate) = (false, false);
        // A later round without success takes this back, and Watch leaves coins and special items
        // alone until one succeeds.
        Synchronization.OnSynchronized += (_, _, successes) => isUpToDate = successes > 0;
    }

    private static string List<T>(IEnumerable<T> things, Func<T, string> write) => string.Join(',', things.Select(write));

    private void Furnish()
    {
        FillUniverse(LastLevel + 2);
        foreach (var id in (ProductId[])[Wand, Medal, TeamGift, Moves, Wagon, ProductId.ExtraEnergy])
        {
            // The device gets the server's own price, since PriceOf turns the gold that the server
            // took back into numbers of goods.
            var product = backend.Use(realm => realm.Catalogue.Product(id.Id));
            Products.Set(id, product.Category, $"product{id}", product.Price, product.Amount, Level.Invalid, true);
        }
        foreach (var id in SaleGifts) Products.Set(id, ProductCategory.GameBooster, $"gift{id}", 0, 1, Level.Invalid, true);
        WinLevels(1, WonLevels);
        // Levels are lost on purpose, yet CompareGoods reckons with full lives. The time must
        // outlast what Reopen skips: sixty times five hours are less than 13 days.
        Player.AddImmortality(90 * TimePeriod.Day);
    }

    /// <param name="person">By the network's token; null signs out.</param>
    private void SignIn(string? person)
    {
        if (network.SignIn.Token == person) return;
        Note(person is null ? "Sign out" : $"Sign in as {person[..4]}");
        network.SignIn.Token = person;
        // Only after the token is set, so that whoever hears of the change finds the new person.
        network.SignIn.Announce();
        isOnMap = false;
        Await(() => !Synchronization.IsPending());
    }

    private void TakeStep()
    {
        // The bounds are upper ends, tried from the top: 35 is not below 30 but below 42, so the
        // map has 12 chances in a hundred. Moving a case changes its share and the next one's.
        switch (random.Next(100))
        {
            case < 30:
                PlayLevel();
                break;
            case < 42:
                EnterMap();
                break;
            case < 52:
                VisitMine();
                break;
            case < 60:
                HelpFriend();
                break;
            case < 67:
                TakeFromTeam();
                break;
            case < 70:
                AskTeam();
                break;
            case < 78:
                LetFriendsAct();
                break;
            case < 84:
                TakeFromSale();
                break;
            case < 90:
                Buy(random.Next(2) == 0 ? Wand : Moves);
                break;
            case < 94:
                ChangeName();
                break;
            case < 96:
                Note("The session ends");
                backend.Control("logout");
                break;
            default:
                Reopen();
                break;
        }
    }

    private void PlayLevel()
    {
        isOnMap = false;
        bool isNightmare = Nightmare.IsEnabledForLevel(Level.Min) && random.Next(2) == 0;
        // Nightmares go from 1 to 9. Otherwise two of three plays take the current level, at most
        // 18, and the third repeats one from 1 to 10, as the upper end of Next is left out.
        var level = new Level(isNightmare ? random.Next(1, LastNightmare + 1)
            : random.Next(3) > 0 ? Math.Min(LastLevel, Progress.CurrentLevel.ToInt()) : random.Next(1, WonLevels));
        var reason = random.Next(4) == 0 ? LevelEndReason.OutOfMoves : LevelEndReason.Success;
        int score = 100 * random.Next(2, 9), coins = random.Next(5), items = random.Next(5);
        Note($"{(isNightmare ? "Nightmare" : "Level")} {level}: {reason}, {coins} coins, {items} items");
        Live(random.NextDouble() * 9);
        // The win is noted on the device first and sent up to a second later, so that an older
        // answer can fall in between.
        if (reason == LevelEndReason.Success) Session.NoteWin(level, isNightmare, score, coins, items);
        Live(random.NextDouble());
        bool isOver = false;
        Session.EndGame(
            level, Progress.LastLevel, isNightmare, reason, score, coins, items, false, false, false, (_, _, _) => isOver = true);
        Await(() => isOver);
        // Await may have reopened the game, in which case this already asks the new session.
        Session.GoldMine(false, null);
        if (random.Next(3) == 0) AskForRequests();
    }

    private void EnterMap()
    {
        Note("Map");
        // Set before time passes, since LiveOn processes events only on the map.
        isOnMap = true;
        Live(2);
        Synchronization.Synchronize(allEvents: random.Next(2) == 0, force: random.Next(2) == 0);
        AskForRequests();
    }

    private void VisitMine()
    {
        isOnMap = false;
        var mine = Services.GoldMine;
        if (mine.CurrentState == GoldMineFeature.GoldMineState.Uncovered)
        {
            // The wagon must be sold by the server, so buying offline is off for this one
            // purchase. The hook is static and outlives the session, hence the null afterwards.
            LocalSession.CanBuyOffline = () => false;
            if (Buy(Wagon)) Session.GoldMine(false, null);
            LocalSession.CanBuyOffline = null;
        }
        else if (mine is { CurrentState: GoldMineFeature.GoldMineState.Producing, GoldAvailable: > 0 })
        {
            Note($"Mine with {mine.GoldAvailable}");
            bool isOver = false;
            Session.GoldMine(true, (_, result) =>
            {
                // Set on every result, or a refusal would keep Await going until it gives up.
                isOver = true;
                Note($"Mine: {result} {mine.GoldCollected}");
                if (result != Result.Finished) return;
                // The purse is filled here, only when the fetch has finished; CompareAccounts
                // checks the sum.
                Player.AddGold(mine.GoldCollected);
                nextGoldAt = Time.UnixTimestamp + mine.SecondsToNext;
            });
            Await(() => isOver);
        }
    }

    private bool Buy(ProductId product)
    {
        isOnMap = false;
        Result? answer = null;
        // Await may replace the session, and a purchase from the old one must not count as sold in
        // the new one.
        var run = Session;
        Session.Buy(product, 1, (_, result) => answer = result);
        Await(() => answer is not null);
        Note($"Buy {product}: {answer}");
        bool isSold = answer == Result.Finished && run == Session;
        if (product == Moves && isSold) moves++;
        // They are gone with their level. The server may have sold them by then.
        else if (product == Moves && run != Session) lostMoves++;
        return isSold;
    }

    /// <summary>A step that was taken makes way for the next one.</summary>
    private void TakeFromSale()
    {
        // Half the time the player stays on the map if already there; this never puts one on it.
        isOnMap &= random.Next(2) == 0;
        if (sale.ProductsDefinitions is not [var step, ..]) return;
        // The place is kept to compare later. If the sale has moved on by the time of the answer,
        // the first product is another step's and must stay; without a response the step stays as
        // well.
        int place = sale.GetLastIndex();
        Note($"Sale {place}");
        sale.Claim(step, (_, result) =>
        {
            Note($"Sale: {result}");
            if (result != Result.NoResponse && place == sale.GetLastIndex() && sale.ProductsDefinitions is [var taken, ..])
                sale.Remove(taken);
        });
    }

    private void ChangeName()
    {
        string name = NewName + random.Next(1000);
        // Noted before the call, because the server may take the name although its answer is lost.
        names.Add((Me, name));
        (ownName, isOnMap) = (null, false);
        MyProfileResult? answer = null;
        profile.SetProfile(name, null, result => answer = result);
        Await(() => answer is not null);
        Note($"{name}: {answer}");
        // While the change is open, and after a failure or a reopening, ownName is null and Watch
        // does not check the name.
        if (answer == MyProfileResult.Success) ownName = name;
    }

    private void Reopen()
    {
        Note("A new start");
        ((LocalSession)Session).FinishOnDevice();
        // Up to five hours, in which the mine goes on without the game.
        Pass(random.Next(5 * SecondsPerGold));
        Restart();
        Synchronization.Synchronize(allEvents: true, force: true);
    }

    private void ProcessEvents()
    {
        Events.ProcessAt(Events.When.MapEntered, new EventProcessor(flow, ActionTemplates.ToMap.EventToActionMap), onlyForPlace: false);
        flow.RemoveActionsOfType(typeof(FlowAction));
        // Reward sets are taken off only here, which is why ComeToRest puts the player on the map
        // before the goods are compared.
        foreach (var round in (ICollectingState[])[Services.Coins, Services.SpecialItems])
            while (round.PendingRewards.Any()) round.RemoveFirstRewardSet();
    }

    private void Live(double seconds)
    {
        // Measured in the game's time: two seconds are about twenty frames of 0.1, and 0 seconds
        // make none.
        for (double end = RealtimeSinceStartup + seconds; RealtimeSinceStartup < end;) LiveOn();
    }

    /// <summary>Now and then the player closes the game instead.</summary>
    private void Await(Func<bool> condition)
    {
        for (double end = RealtimeSinceStartup + LongestWait; !condition();)
        {
            if (RealtimeSinceStartup > end) GiveUp("Nobody answers.");
            // One frame in 700, which is about once in 70 seconds of waiting. On a quick wire it
            // does not happen, so there a return means that the condition holds.
            if (Wire.IsSlow && random.Next(700) == 0)
            {
                Reopen();
                return;
            }
            LiveOn();
        }
    }

    /// <summary>A frame, as the game makes it.</summary>
    private void LiveOn()
    {
        // The calendar moves along with the frame, since the server's clock is set by it.
        UtcNow = UtcNow.AddSeconds(SecondsPerFrame);
        Frame();
        if (((GoldMineFeature.GoldMine)Services.GoldMine).Update()) Session.GoldMine(false, null);
        if (isOnMap && Events.Count > 0) ProcessEvents();
        // Last, so that it sees what this frame's answers have changed.
        Watch();
    }

    /// <summary>All is told, heard and seen.</summary>
    private void ComeToRest()
    {
        // Two rounds at least, as the first may set off calls whose effect only the second
        // fetches; more while lost calls remain to be sent.
        for (int tries = 0; tries < 2 || Session.HasLostCalls; tries++)
        {
            if (tries > 20) GiveUp("Some call never gets through.");
            Await(() => !Synchronization.IsPending());
            Synchronization.Synchronize(allEvents: true, force: true);
            isOnMap = true;
            Await(() => !Synchronization.IsPending());
            AskForRequests();
            Live(1);
            while (team.GetReadyPlayerRequests() > 0) TakeFromTeam();
        }
    }
}
