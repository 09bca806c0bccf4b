/*
 * Checks the Facebook service call by call: requests are written down in Sdk.Calls and stay open
 * until the test answers them, so that it decides about delays, errors and repetitions. Some tests
 * also move the clock or make a second service over the same store, as at a new start of the game.
 */
using Noxa.StateFlow;

namespace Noxa.Tests.Social;

public sealed class NetworkTests : NetworkRun
{
    /// <summary>
    /// This pair of codes leads to a new login; the same code with subcode 1 does not.
    /// </summary>
    private const string Expired = """{"error":{"code":190,"error_subcode":460}}""";
    private const string Publish = FacebookPermissions.Post.Publish;

    [Fact]
    public void TheGameGoesOnWithoutASlowNetworkAndTakesItUpWhenItComes()
    {
        var (time, clock) = Respondent.Of<ITime>();
        var network = new Facebook(Sdk, time, Config.instance!, false, Store, new ShareLinkPlaces(Config.instance!));
        int logins = 0;
        network.OnLoggedIn += () => logins++;
        // The start begins at 3 seconds and the config allows 15, so the service still waits at
        // 17.9 and gives up at 18.
        clock.Answers["RealtimeSinceStartup"] = 3f;
        var init = network.Init();
        Assert.True(init.MoveNext());
        clock.Answers["RealtimeSinceStartup"] = 17.9f;
        Assert.True(init.MoveNext());
        clock.Answers["RealtimeSinceStartup"] = 18f;
        Assert.False(init.MoveNext());
        Assert.Equal((false, "FacebookInitFaild(False, 0)"), (network.IsInitialized, Assert.Single(Reports)));

        // The library comes after the timeout was reported; the service must still take it up and
        // announce the login once.
        Sdk.GetReady();
        Sdk.LetIn();
        Assert.Equal((true, 1), (network.IsInitialized, logins));
    }

    [Fact]
    public void ALogoutCountsOnceItIsConfirmedAndIsNotUndoneAtTheNextStart()
    {
        int logouts = 0;
        Network.OnLoggedOut += () => logouts++;
        Sdk.Token = ScriptedSdk.TokenWith();
        Network.Logout();
        // The token is still there, so the logout is not confirmed and nobody is told yet.
        Network.Update();
        Assert.Equal(0, logouts);
        Sdk.Token = null;
        // The missing token confirms it. The second update must not announce it again.
        Network.Update();
        Network.Update();
        Assert.Equal(1, logouts);

        Sdk.GetReady();
        // The new service is done at the first step and has asked for no login.
        Assert.False(MakeNetwork().Init().MoveNext());
        Assert.Equal(["logout"], Sdk.Calls);
    }

    /// <summary>
    /// An empty token fails, and so does a token that comes with an error. A listener that throws
    /// turns the login into a failure too, but the caller still hears one result and not two. Only
    /// a success is remembered in the options.
    /// </summary>
    [Theory]
    [InlineData("token", null, false, false, FacebookResult.Success)]
    [InlineData("", null, false, false, FacebookResult.Failed)]
    [InlineData(null, null, true, false, FacebookResult.Cancelled)]
    [InlineData("token", "no", false, false, FacebookResult.Failed)]
    [InlineData("token", null, false, true, FacebookResult.Failed)]
    public void ALoginAnswersExactlyOnce(string? token, string? error, bool cancelled, bool listenerThrows, FacebookResult expected)
    {
        List<FacebookResult> results = [];
        if (listenerThrows) Network.OnLoggedIn += () => throw new InvalidOperationException();
        Network.Login(results.Add);
        Sdk.Token = token is null ? null : new SocialToken(token, "70", []);
        Sdk.Answer(new SocialAnswer("", error, cancelled));
        Assert.Equal([expected], results);
        Assert.Equal(expected == FacebookResult.Success, Options.instance!.EverLoggedToFacebook);
    }

    [Fact]
    public void SeveralAnswersAboutAnExpiredTokenStartOneLoginAndOtherErrorsNone()
    {
        // Every answer in this test is an error, so each of the four callbacks must receive null.
        for (int i = 0; i < 4; i++) Network.GetAppRequests(Assert.Null);
        Sdk.Answer("""{"error":{"code":190,"error_subcode":1}}""", "HTTP 400");
        Sdk.Answer("<html>");
        // Two of four requests are still open; a login started by the first two answers would make
        // it three.
        Assert.Equal(2, Sdk.Unanswered);
        Sdk.Answer(Expired, "HTTP 400");
        Sdk.Answer(Expired, "HTTP 400");
        // The first four calls are the requests, so one login is all that both expired answers
        // have caused.
        Assert.Equal("login email,user_friends", Assert.Single(Sdk.Calls.Skip(4)));
    }

    [Fact]
    public void FriendsAreCheckedFiftyAtATimeAndEachOnlyOnce()
    {
        FacebookId[] friends = [.. Enumerable.Range(1, 120).Select(i => new FacebookId($"{i}"))];
        Network.QueueFriendsToValidation(friends);
        // Without a token nothing is sent, and the friends do not count as checked: the same list
        // is sent after the login.
        Assert.Empty(Sdk.Calls);
        Sdk.Token = ScriptedSdk.TokenWith();
        Network.QueueFriendsToValidation(friends);
        Network.QueueFriendsToValidation(friends);
        // Only one batch is on its way at a time, although the list was queued twice.
        Assert.StartsWith("""POST ? include_headers=false batch=[{"method":"GET","relative_url":"1?fields=id"},""",
            Assert.Single(Sdk.Calls));
        // A friend counts as valid until an answer says otherwise.
        Assert.True(Network.IsValid(friends[1]));

        // Only the second entry gets a 404, which makes the second friend invalid.
        Sdk.Answer($"[{string.Join(',', Enumerable.Range(0, 50).Select(i => $$"""{"code":{{(i == 1 ? 404 : 200)}}}"""))}]");
        Sdk.Answer("no JSON");
        Sdk.Answer("", "HTTP 500");
        // Counts the friends in each batch: 120 are split into 50, 50 and 20. An unreadable or
        // failed answer does not hold up the next batch.
        Assert.Equal([50, 50, 20], Sdk.Calls.Select(call => call.Split("relative_url").Length - 1));
        Assert.Equal([true, false, true], friends[..3].Select(Network.IsValid));

        Network.QueueFriendsToValidation(friends);
        // The first 50 were answered and are not asked again. The later batches failed, so the new
        // one begins with friend 51.
        Assert.Contains("\"51?fields", Sdk.Calls[3].Split(',')[1]);
    }

    /// <summary>
    /// The player has not allowed publishing, so the first story asks for it and is refused. After
    /// exactly three days even a new service does not ask again; one second later it does, and once
    /// the permission is given the story is posted.
    /// </summary>
    [Fact]
    public void AStoryAsksForThePermissionOnceInThreeDaysAndIsTriedThreeTimes()
    {
        Sdk.Token = ScriptedSdk.TokenWith("email");
        Run(new OpenGraphEpisode { EpisodeId = 3 });
        Sdk.Answer(SocialAnswer.Cancel);
        Facebook.instance = MakeNetwork();
        Clock.UtcNow += TimeSpan.FromDays(3);
        Run(new OpenGraphEpisode { EpisodeId = 3 });
        Assert.Equal(["login " + Publish], Sdk.Calls);

        Clock.UtcNow += TimeSpan.FromSeconds(1);
        Run(new OpenGraphFriends { Type = OG.TypeFriend.Passed, FriendId = new PlayerId(9) });
        Sdk.LetIn(Publish);
        Assert.Equal("POST me/quillmeretales:pass profile=9", Sdk.Calls[^1]);
        Sdk.Answer();

        // From here only the tries of one story are counted. Each failed answer brings another try
        // until the third, after which nothing is open and the loop ends.
        Sdk.Calls.Clear();
        Run(new OpenGraphLevel { Level = new Level(5, 3, 1), Gameplay = GameplayType.Nightmare });
        while (Sdk.Unanswered > 0) Sdk.Answer("", "HTTP 500");
        Assert.Equal(Enumerable.Repeat("POST me/quillmeretales:complete level=https://game.example/fb/og/level?number=5&world_id=2", 3),
            Sdk.Calls);
    }

    /// <summary>
    /// Only an answer with payment data is a success. Text that is no JSON fails with code 0 even
    /// if no error was given. Id, price and currency are empty without a receipt, hence the run of
    /// spaces, and the last field then carries the error.
    /// </summary>
    [Theory]
    [InlineData("""{"response":{"payment_id":"7","amount":"1.99","currency":"EUR","signed_request":"s"}}""",
        null, false, "Success 7 1.99 EUR s")]
    [InlineData("", null, true, "Cancelled    ")]
    [InlineData("""{"error":{"code":13}}""", "no", false, "Failed    Error code: 13, Error: no")]
    [InlineData("<html>", null, false, "Failed    Error code: 0, Error: ")]
    public void APaymentCountsOnlyWithItsReceipt(string text, string? error, bool cancelled, string expected)
    {
        string? heard = null;
        Network.Purchase(31, "r", (result, id, price, currency, blob) => heard = $"{result} {id} {price} {currency} {blob}");
        Sdk.Answer(new SocialAnswer(text, error, cancelled));
        Assert.Equal(("pay https://game.example/fb/og/gold?id=31", expected), (Sdk.Calls[0], heard));
    }

    [Fact]
    public void SuggestionsKeepToTheirLevelsAndPlacesAndAreNotRepeated()
    {
        int[] Levels(Func<Level, bool> suggests) => [.. Enumerable.Range(1, 10).Where(level => suggests(new Level(level)))];
        // Both limits from the config are left out here: above 5 and below 9.
        Assert.Equal([6, 7, 8], Levels(Network.DoSuggestLike));
        // Here the lowest level, 7, is included and there is no upper limit. The config names only
        // the place without lives, so "init" suggests nothing.
        Assert.Equal([7, 8, 9, 10], Levels(level => Network.DoSuggestFanpage(level, "noLives")));
        Assert.Empty(Levels(level => Network.DoSuggestFanpage(level, "init")));
        // The cookie marks the suggestion as made, which silences it at every level.
        CookieManager.instance!.Set(Cookie.FANPAGE_SUGGESTION, true, 60);
        Assert.Empty(Levels(level => Network.DoSuggestFanpage(level, "noLives")));
    }

    [Fact]
    public void ADesktopSharesThroughTheClipboardOnly()
    {
        var share = new NativeShare(new ShareLinkPlaces(Config.instance!), new ClipboardShare(new IgnoreEventAction()));
        Assert.False(share.IsSharePossible<MessengerShare>() || share.Share<MessengerShare>("", "invite", "")
            || share.Share<SmsShare>("", "none", ""));
        share.ShareDialog("Come!", "invite", "42");
        // The link is the address of the "invite" place with the last argument added to its end.
        Assert.Equal("Come! https://game.example/?by=42", Clipboard.Text);
    }
}
