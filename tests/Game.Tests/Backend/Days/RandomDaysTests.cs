/*
 * Plays random days, drawn from a seed, against a development server, and checks at the end that
 * gold, wands, coins and gifts add up. One device runs at a time: Open switches to it and restarts
 * the game there, Live lets frames pass, and Settle synchronizes until no call is left over. Agree
 * records each promise as a Deal, and callbacks note in IsDone what became of it. Open moves those
 * still unanswered to unheard, and Compare accepts them as done or not done.
 */
using System.Text;
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>
/// Two people share two devices and a faulty wire. They sign in by one way or the other, the devices are closed and killed at any moment,
/// and their clocks go wrong and are put right. When the wire has healed, devices and server agree with what was promised and paid.
/// </summary>
public sealed partial class RandomDaysTests : SessionRun
{
    private const int Steps = 50, Wealth = 1000, WandPrice = 9, CoinsPerReward = 5;
    private const int WonLevels = 11, LastLevel = 18;
    private const int EndlessSeconds = 90 * TimePeriod.Day;

    /// <summary>Seconds in a frame.</summary>
    private const double Hurried = 0.5, Unhurried = 0.05;

    /// <summary>A shop that no edition of the game has.</summary>
    private const string Unreadable = """{"layout":{"layout":[{"type":"99999999999"}]}}""";

    private static readonly DateTime Morning = new(2025, 6, 1, 8, 0, 0, DateTimeKind.Utc);

    private static readonly ProductId Wand = new(1), CoinReward = new(2), TeamGift = new(3), NewsGift = new(21);

    /// <summary>
    /// Sixty tiers at 5, 10 and so on up to 300 coins. Fifty steps of at most 4 coins make 200, so
    /// the tiers can't run out, and coins divided by five give the rewards due.
    /// </summary>
    private static readonly string CoinTiers = string.Join(',', Enumerable.Range(1, 60).Select(tier =>
        $$"""{"needs":{{tier * CoinsPerReward}},"rewards":[{"id":{{CoinReward}},"amount":1}]}"""));

    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Parse($$$"""
        {"coins":{"seconds":9000000,"showRewards":true,"tiers":[{{{CoinTiers}}}]},
         "requests":{"items":[{"id":{{{TeamGift}}},"amount":1,"required":1,"waitSeconds":0}]},
         {{{Offers}}}}
        """)));

    private readonly Dictionary<char, MortalDisk> devices = new() { ['a'] = new(), ['b'] = new() };
    private readonly Dictionary<char, (Person Person, Way Way)> owners = [];

    /// <summary>How far a device's clock is behind, since somebody has set it.</summary>
    private readonly Dictionary<char, TimeSpan> behind = [];

    private readonly Person[] people;
    private readonly SignIn signIn = new();
    private readonly (IFacebook Service, NetworkSignIn SignIn) network = NetworkSignIn.Create();
    private readonly List<Deal> deals = [];

    /// <summary>The player was killed before hearing whether they are done.</summary>
    private readonly List<Deal> unheard = [];
    /// <summary>
    /// The least score that a device must show for a level in the end.
    /// </summary>
    private readonly Dictionary<(char Device, int Level), int> scores = [];
    private int teamGifts, newsGifts;
    private FaultyWire wire = null!;
    private Random random = null!;
    private char device = 'a';
    /// <summary>
    /// Set by PlayLevel until the end of the level is answered; Open clears it, as a killed game
    /// never answers.
    /// </summary>
    private bool isPlaying;

    public RandomDaysTests()
    {
        people = [.. ((string[])["7001", "7002"]).Select(account => new Person(
            backend.Vouch("social/login", "access_token", account), backend.Vouch("social/signin", "token", account)))];
    }

    private enum Way
    {
        ByNetwork,
        BySystem,
        ByBoth,
    }

    /// <summary>
    /// The same letter 32 times: it stays the same over restarts and differs between the devices.
    /// </summary>
    protected override string LocalId => new(device, 32);

    protected override IAppleSignIn? SecondSignIn => signIn;

    protected override IFacebook Network => network.Service;

    private DateTime Today => Morning.AddSeconds(RealtimeSinceStartup);

    private Person Anybody => people[random.Next(people.Length)];

    private Way AnyWay => (Way)random.Next(3);

    private long Me => Player.Id.Id;

    /// <summary>FIRST_DAY and DAYS choose others.</summary>
    public static IEnumerable<object[]> Seeds()
    {
        int first = int.Parse(Environment.GetEnvironmentVariable("FIRST_DAY") ?? "1");
        int days = int.Parse(Environment.GetEnvironmentVariable("DAYS") ?? "4");
        return Enumerable.Range(first, days).Select(seed => (object[])[seed]);
    }

    protected override void Close() => backend.Dispose();

    [Theory]
    [MemberData(nameof(Seeds))]
    public void WhateverWasPaidOrGrantedHasArrivedOnce(int seed)
    {
        random = new Random(seed);
        // A call goes from the wire to Answer, then to Count and the server. Late answers come by
        // a real timer, so the same seed need not give quite the same day.
        wire = new FaultyWire(Answer, seed);
        Server.Answer = wire.Answer;
        (IsOnline, SecondsPerFrame) = (true, Hurried);
        foreach (char each in devices.Keys)
        {
            Open(each);
            Furnish();
            Player.AddImmortality(EndlessSeconds - (int)RealtimeSinceStartup);
            foreach (var person in people) Settle(person, Way.ByBoth);
        }
        // Sum only serves to visit the accounts: the lambda sets the gold of each. The accounts
        // must exist by then, hence the settling above; the loop below lets both devices hear of
        // the new gold.
        backend.Use(realm => realm.Accounts.Sum(account => account.Gold = Wealth));
        foreach (char each in devices.Keys)
        {
            Open(each);
            Settle(Anybody, AnyWay);
        }

        isCounting = true;
        for (int step = 0; step < Steps; step++)
        {
            // Set anew at each step, because ChangeOwner heals the wire.
            wire.IsFaulty = true;
            if (random.Next(3) == 0) TakeOffer();
            else TakeStep();
            // 150 frames are 75 seconds of the game, enough for late answers; with at most 29,
            // calls are often still open when the next step comes.
            Live(frames: random.Next(3) == 0 ? 150 : random.Next(30));
            if (devices[device].IsDead) Open(device);
        }
        // IsOut means nothing without IsFaulty, so it needn't be reset.
        wire.IsFaulty = false;
        IsOnline = true;
        behind.Clear();
        // What one device tells may concern the other.
        for (int round = 0; round < 2; round++)
        {
            foreach (char each in devices.Keys)
            {
                Open(each);
                foreach (var person in people)
                {
                    Settle(person, AnyWay);
                    while (HasTeamGift) Assert.Equal(Result.Finished, Ask(TakeTeamGift));
                }
            }
        }
        Compare();
        CompareOffers();
    }

    private Reply Answer(TestCall call)
    {
        var reply = Count(call);
        // This is the time of the test, not that of the device, whose clock may be behind.
        return reply with { Headers = $"{reply.Headers}Date: {Today:R}\r\n" };
    }

    private void Compare()
    {
        int wands = 0, coins = 0;
        var accounts = backend.Use(realm => realm.Accounts.ToDictionary(
            account => account.Id, account => (account.Gold, Coins: account.Notes.Of<CoinRounds.CoinRound>().Amount)));
        foreach (var (player, account) in accounts)
        {
            // With 12 gold from elsewhere and 3 wands bought, an account has 985: rest is 973 and
            // bought is 27 / 9 = 3. Were one gold missing, bought would still be 3, but 972 + 27
            // is not 1000, and the next check fails.
            int rest = account.Gold - otherGold.GetValueOrDefault(player), bought = (Wealth - rest) / WandPrice;
            Assert.Equal(Wealth, rest + bought * WandPrice);
            Assert.Contains(bought, Sums(player, deal => deal.Wands));
            Assert.Contains(account.Coins, Sums(player, deal => deal.Coins));
            (wands, coins) = (wands + bought, coins + account.Coins / CoinsPerReward);
        }

        // Items lie on the device that received them, so only the sum over both devices can be
        // compared.
        int[] owned = new int[4];
        foreach (char each in devices.Keys)
        {
            Open(each);
            foreach (var (i, item) in ((ProductId[])[Wand, CoinReward, TeamGift, NewsGift]).Index())
                owned[i] += Inventory.GetItemAmount(item);
            Assert.Equal((accounts[Me].Gold, 0, false, false),
                (Player.Gold, Services.Coins.LocalAmount, Progress.HasPendingWins(), Session.HasLostCalls));
            // Time left and time passed add up to the same sum all along, give or take a minute.
            Assert.InRange(
                Player.ImmortalityTimeLeftInSeconds + (long)RealtimeSinceStartup, EndlessSeconds - TimePeriod.Minute,
                EndlessSeconds + TimePeriod.Minute);
            // Only a lower bound, since an end that the player never heard of may have counted
            // too.
            foreach (var ((_, level), score) in scores.Where(won => won.Key.Device == each))
                Assert.InRange(Progress.GetScoreForLevel(new Level(level)), score, int.MaxValue);
        }
        Assert.Equal([wands, coins, teamGifts, newsGifts], owned);
    }

    /// <summary>All that is done, with any of what nobody has heard of.</summary>
    private HashSet<int> Sums(long player, Func<Deal, int> amount)
    {
        // Refused deals are left out. With 3 done and 1 and 2 unheard, the set grows from 3 to 3
        // and 4, then to 3, 4, 5 and 6. The inner copy is needed because a set can't grow while it
        // is being read.
        HashSet<int> sums = [deals.Where(deal => deal.Player == player && deal.IsDone == true).Sum(amount)];
        foreach (var deal in unheard.Where(deal => deal.Player == player)) sums.UnionWith([.. sums.Select(sum => sum + amount(deal))]);
        return sums;
    }

    private void TakeStep()
    {
        // The bounds add up: buying has 25 chances in a hundred, playing the 30 from 25 to 54.
        switch (random.Next(100))
        {
            case < 25:
                Buy(1 + random.Next(2));
                break;
            case < 55:
                PlayLevel(1 + random.Next(4));
                break;
            case < 66:
                Synchronization.Synchronize(allEvents: random.Next(2) == 0, force: random.Next(2) == 0);
                break;
            case < 70:
                backend.Control("logout");
                break;
            case < 77:
                SendTeamGift();
                // The answer doesn't matter here: a gift still open is taken after the wire has
                // healed.
                TakeTeamGift((_, _) => { });
                break;
            case < 82:
                backend.Control("event", $"player={Me}&id={(int)EventId.GoldProductsSetup}&data={Unreadable}");
                backend.Control("event", $"player={Me}&id={(int)EventId.FanpageRewardReceived}&data={{\"ids\":[{NewsGift}],\"amount\":1}}");
                // Counted at once, so an event that can't be read must not keep the gift sent with
                // it from arriving.
                newsGifts++;
                break;
            case < 86:
                IsOnline = !IsOnline;
                break;
            case < 91:
                // Closed first, since a device's clock takes its new error only in Open.
                Shut();
                RealtimeSinceStartup += random.Next(2 * TimePeriod.Hour);
                // Either it goes wrong, or somebody puts it right.
                behind[device] = behind.GetValueOrDefault(device) > TimeSpan.Zero ? TimeSpan.Zero : TimeSpan.FromHours(random.Next(60));
                Open(random.Next(2) == 0 ? 'a' : 'b');
                break;
            case < 97:
                // With 0 the very next write kills the game; the main loop then opens the device
                // again.
                devices[device].DieAfter(random.Next(8));
                break;
            default:
                ChangeOwner();
                break;
        }
    }

    private void Buy(int amount)
    {
        if (isBuyingWagon) return;
        var deal = Agree(amount, 0);
        // The player hears only once the result is kept. A game killed before that leaves IsDone
        // empty, and the deal becomes an unheard one.
        Session.Buy(Wand, amount, (_, result) => Store.WhenKept(() => deal.IsDone = result == Result.Finished));
    }

    /// <summary>The next level begins when the last one has ended.</summary>
    private void PlayLevel(int coins)
    {
        if (isPlaying) return;
        isPlaying = true;
        // No board comes before the first frame, which books what the last run has left.
        Live(1);
        JoinRound();
        // Next leaves out its upper bound, hence the 1 added: with level 12 current, any from 1 to
        // 12 may be played.
        var level = new Level(random.Next(1, Math.Min(LastLevel, Progress.CurrentLevel.ToInt()) + 1));
        int score = 100 * random.Next(2, 9);
        var reason = random.Next(4) == 0 ? LevelEndReason.OutOfMoves : LevelEndReason.Success;
        var deal = Agree(0, coins);
        bool isBooked = false, hasAd = false;
        if (reason == LevelEndReason.Success)
        {
            // From the moment this note is kept the deal counts as done, so even a game killed
            // before the end owes the coins and half the score.
            Session.NoteWin(level, false, score / 2, coins, 0);
            Store.WhenKept(() => Expect(score / 2));
            Live(random.Next(10));
            isBooked = random.Next(2) == 0;
        }
        if (isBooked)
        {
            // An ad follows, and the server hears of the end after it.
            Session.EndGameLocally(level, Progress.LastLevel, false, reason, score, coins, 0, false, (_, _, _) =>
                Store.WhenKept(() => Expect(score)));
            Live(random.Next(30));
            if (random.Next(2) == 0 && !devices[device].IsDead)
            {
                hasAd = true;
                // Counted at once, but keptAds only when the note is on disk; CompareOffers allows
                // for the ads between the two.
                watchedAds++;
                Session.NoteWatchedAd(level, Progress.LastLevel, false, score);
                Store.WhenKept(() => keptAds++);
                if (random.Next(3) == 0) IsOnline = false;
                Live(random.Next(10));
            }
        }
        // The deal stays as it is, and isPlaying stays set until Open clears it.
        if (devices[device].IsDead) return;
        // A booked end sends 0 coins, as EndGameLocally has been given them already; sent again
        // they would count twice.
        Session.EndGame(
            level, Progress.LastLevel, false, reason, score, isBooked ? 0 : coins, 0, hasAd, skipLocal: isBooked, forceOnline: isBooked,
            (_, _, _) => Store.WhenKept(() =>
            {
                isPlaying = false;
                // A lost level still earns its coins, but promises no score.
                Expect(reason == LevelEndReason.Success ? score : 0);
            }));

        void Expect(int least)
        {
            deal.IsDone = true;
            var place = (device, level.ToInt());
            // Up to three callbacks of one level come here, and earlier games too, so the best
            // score is kept.
            scores[place] = Math.Max(least, scores.GetValueOrDefault(place));
        }
    }

    private Deal Agree(int wands, int coins)
    {
        // The player is noted now, so a later change of owner doesn't move the deal to somebody
        // else.
        deals.Add(new Deal(Me, wands, coins));
        return deals[^1];
    }

    private void SendTeamGift()
    {
        if (HasTeamGift) return;
        // Control goes straight to the server, past the wire, so the gift can be counted without
        // waiting for an answer.
        backend.Control("ask", $"friend={Me}&item={TeamGift}");
        backend.Control("help", $"player={Me}&friend={backend.Use(realm => realm.Accounts.First(other => other.Id != Me).Id)}");
        teamGifts++;
    }

    private long TakeTeamGift(ResponseDelegate answer) =>
        Session.RequestCenter(get: true, TeamGift, 1, (id, result, _, _) => answer(id, result));

    private bool HasTeamGift => backend.Use(realm =>
        JsonNode.Parse(Encoding.UTF8.GetString(Response.Json(realm.Account(Me).Notes).Body))["Wishes"]["open"].Count > 0);

    /// <summary>Nobody buys anything while it isn't clear who they are.</summary>
    private void ChangeOwner()
    {
        Shut();
        Open(device);
        if (!IsOnline) return;
        var (person, way) = (Anybody, AnyWay);
        Become(person, way);
        // The sign-in has a hundred frames on the faulty wire. Then the faults stop, because
        // Settle insists on success.
        Live(100);
        if (devices[device].IsDead) Open(device);
        wire.IsFaulty = false;
        Settle(person, way);
    }

    private void Become(Person person, Way way)
    {
        owners[device] = (person, way);
        // The tokens come before the announcement, as the network chooses between login and logout
        // by whether it has one.
        ShowTokens();
        if (way == Way.ByNetwork) network.SignIn.Announce();
        else signIn.Announce();
    }

    private void ShowTokens()
    {
        // Where nobody has signed in yet the person is null, and so are both tokens.
        var (person, way) = owners.GetValueOrDefault(device);
        network.SignIn.Token = way == Way.BySystem ? null : person?.Network;
        signIn.Token = way == Way.ByNetwork ? null : person?.System;
    }

    private void Shut()
    {
        ((LocalSession)Session).FinishOnDevice();
        Time.Note();
        // A game closed in peace has told its player how every deal ended; only a dead one, or one
        // with unsaved files, may leave some open.
        if (!devices[device].IsDead && !Store.HasUnsaved) Assert.DoesNotContain(deals, deal => deal.IsDone is null && deal.Player == Me);
    }

    private void Open(char next)
    {
        (device, isPlaying) = (next, false);
        if (devices[next].IsDead && random.Next(2) == 0) devices[next].CutPower(random);
        // Start revives the disk and shuts out the former run, so IsDead has to be asked before
        // it.
        Store = devices[next].Start();
        Machine.Clock = new DeviceClock(Today - behind.GetValueOrDefault(next), this);
        // Otherwise the next announcement would also reach the game that was closed.
        network.SignIn.Forget();
        signIn.Restart(null);
        ShowTokens();
        unheard.AddRange(deals.Where(deal => deal.IsDone is null));
        deals.RemoveAll(deal => deal.IsDone is null);
        Restart();
        JoinRound();
        OpenOffers();
    }

    private void Furnish()
    {
        FillUniverse(LastLevel + 2);
        foreach (var product in (ProductId[])[Wand, CoinReward, TeamGift, NewsGift])
            Products.Set(product, ProductCategory.GameBooster, $"product{product}", WandPrice, 1, Level.Invalid, true);
        WinLevels(1, WonLevels);
        FurnishOffers();
    }

    private void Live(int frames)
    {
        // A dead game gets no more frames, so callers must look at IsDead afterwards.
        for (int i = 0; i < frames && !devices[device].IsDead; i++)
        {
            Frame();
            WatchSaves();
            Thread.Sleep(1);
        }
    }

    /// <summary>Synchronizes as that person until nothing is open.</summary>
    private void Settle(Person person, Way way)
    {
        FreeDisk();
        // Whoever is signed in already stays so, whatever way is asked for.
        if (owners.GetValueOrDefault(device).Person != person) Become(person, way);
        // Synchronizes at least once, and again as long as lost calls remain.
        for (int tries = 0; tries == 0 || Session.HasLostCalls; tries++)
        {
            Assert.True(tries < 20, "Some call never gets through.");
            WaitUntil(() => !Synchronization.IsPending());
            // This one must succeed, and a busy machine needs the time of an answer for real.
            SecondsPerFrame = Unhurried;
            Assert.Equal(ErrorCause.NoError, Synchronize(force: true));
            SecondsPerFrame = Hurried;
        }
    }

    /// <summary>By what the two sign-ins know them.</summary>
    private sealed record Person(string Network, string System);
}
