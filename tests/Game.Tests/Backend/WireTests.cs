/*
 * Follows requests all the way from the form to the callback: signature, cookies, repeats, order,
 * and answers that arrive after another player has logged in. Many tests hold a reply back with a
 * TaskCompletionSource, start a call through Api and let frames pass until its callback has come.
 * OpenSessions and LogIn share two fields: person is the id in the next login's answer, and logins
 * numbers the session cookies s1, s2 and so on. Replies take real time, while repeats follow
 * RealtimeSinceStartup, which tests move by hand. Some later tests use the plain queue, the
 * recorder and the cookie store without Api.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa.Tests.Backend;

/// <summary>What goes over the wire, and what the client makes of answers that are late, broken or no answers at all.</summary>
public class WireTests : SessionRun
{
    /// <summary>
    /// Both are used when the server handles a login, so person has to be set before that login is
    /// sent.
    /// </summary>
    private int person = 5, logins;

    public WireTests()
    {
        IsOnline = true;
        FillUniverse(40);
    }

    [Fact]
    public void EachCallIsAFormThatNamesItselfAndTheGame()
    {
        Ask(answer => Api.Buy(new ProductId(2), 3, new Level(25), true, "map", "", answer));
        Ask(answer => Api.SetTutorial("a & b=c/ü", answer));
        Ask(answer => Api.Sync(
            true, [new Level(3)], new Dictionary<Level, int> { [new Level(25)] = 1234 }, new Level(40), new Level(26), new PlayerId(7), 12,
            0, 0, 0, null, answer, null));
        var calls = Server.Calls;
        Assert.Equal(["api/buy", "api/setTutorial", "api/sync"], calls.Select(call => call.Path));
        // The order counts too: hash, platform and version come before the call's own fields.
        Assert.Equal(["hash", "platform", "version", "itemId", "amount", "level", "nightmare", "source"], calls[0].Form.Keys);
        Assert.Equal(("standalone", "1.2.3", "2", "3", "25", "1"),
            (calls[0]["platform"], calls[0]["version"], calls[0]["itemId"], calls[0]["amount"], calls[0]["level"], calls[0]["nightmare"]));
        // Compares the raw body, because Form would already have undone the escaping. Characters
        // that mean something in a form are escaped, while "ü" travels as it is.
        Assert.EndsWith("&tutorial=a%20%26%20b%3Dc%2Fü", calls[1].Body);
        Assert.Equal(("[3]", "[[25,1234]]", """{"currentLevel":26,"id":7,"gold":12}"""),
            (calls[2]["nightmare"], calls[2]["progress"], calls[2]["user"]));
        // Distinct comes before the count, so 3 means that each call has a hash of its own and
        // that all three have the right shape.
        Assert.Equal(3,
            calls.Select(call => call["hash"]).Distinct().Count(hash => hash.Length == 24 && hash.All(char.IsAsciiLetterOrDigit)));
    }

    [Fact]
    public void TheLoginIsSignedAndItsCookieGoesAlongUntilTheServerRefuses()
    {
        Server.Answer = call => call.Path == "api/login" ? new Reply("""{"id":5}""") { Headers = "Set-Cookie: sessionid=s1; Path=/\r\n" }
            : call.Path == "api/poll" ? new Reply("", 403) : new Reply("{}");
        // Without this category no request would be logged, and the search for the login's line
        // below would find nothing.
        Logger.SetCategoryEnabled(Logger.Category.BackendRequests, true);
        Ask(answer => Api.Login(new FacebookLoginData("classic", "limited"), null, false, answer, null));
        Assert.True(Api.IsLoggedIn);
        Assert.Equal(5, Player.Id.Id);
        Ask(Api.InitialData);
        Assert.Equal(Result.Failed, Ask(Api.Poll));
        Assert.False(Api.IsLoggedIn);
        Ask(Api.InitialData);
        // The refused poll drops its cookie, logs in anew without one and is sent again with the
        // new one. The second 403 ends the session, so the last call goes without a cookie.
        Assert.Equal(["", "sessionid=s1", "sessionid=s1", "", "sessionid=s1", ""], Server.Calls.Select(call => call.Cookie));

        var login = Server.Calls[0];
        Assert.Equal(("classic", ""), (login["access_token"], login["limited_token"]));
        // The token is a signature, a dot and the content, both parts in Base64Url. The signature
        // covers the encoded content, not the JSON inside it.
        string[] token = login["token"].Split('.');
        Assert.Equal("""{"algorithm":"hmac-sha256","guid":"0123456789abcdef0123456789abcdef"}""",
            Encoding.UTF8.GetString(Base64Url.DecodeFromChars(token[1])));
        byte[] key = Encoding.UTF8.GetBytes(HangulUtil.UnpackHangul("뜗땩뛆뱭뙗뉥닗둡뛆땳"));
        Assert.Equal(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(token[1])), Base64Url.DecodeFromChars(token[0]));
        // Both secrets have to be masked in the log, and the cookie mustn't appear there at all.
        Assert.EndsWith("&token=***&access%5Ftoken=***", Logged.First(line => line.Text.Contains("api/login")).Text);
        Assert.DoesNotContain(Logged, line => line.Text.Contains("sessionid"));
    }

    [Fact]
    public void AnAnswerThatSomebodyElseHasAskedForChangesNothing()
    {
        var late = new TaskCompletionSource();
        OpenSessions(_ => new Reply("""{"user":{"gold":33}}""") { After = late.Task });
        LogIn();
        Result? heard = null;
        Api.AskForItem(ProductId.Amulet, (_, result) => heard = result);
        // The request has to reach the server under the first login. If the player changed
        // earlier, it could go out as the second player's.
        WaitUntil(() => Server.Calls[^1].Path == "api/request");
        person = 6;
        LogIn();
        late.SetResult();
        WaitUntil(() => heard is not null);
        // The callback still comes, as a failure, and the 33 gold meant for player 5 don't reach
        // player 6.
        Assert.Equal((6, Result.Failed, 0), (Player.Id.Id, heard, Player.Gold));
    }

    [Theory]
    [InlineData(5, Result.Finished)]
    [InlineData(6, Result.Failed)]
    public void ALateRefusalEndsNoNewSessionAndNobodyRepeatsWhatAnotherHasSaid(int next, Result expected)
    {
        var late = new TaskCompletionSource();
        // Only the first session is refused. The refusal is held until s2 is in use, so it speaks
        // of a session that is already gone.
        OpenSessions(call => new Reply("{}", call.Cookie == "sessionid=s1" ? 403 : 200) { After = late.Task });
        LogIn();
        Result? heard = null;
        Api.AskForItem(ProductId.Amulet, (_, result) => heard = result);
        WaitUntil(() => Server.Calls[^1].Path == "api/request");
        person = next;
        LogIn();
        late.SetResult();
        WaitUntil(() => heard is not null);
        // For the same player the request is repeated under s2 and succeeds; for another it fails.
        // Two logins in both cases show that the late refusal caused no third.
        Assert.Equal((expected, true, 2), (heard, Api.IsLoggedIn, logins));
        // A repeat carries the same body, hash included. For another player there is just the one
        // request.
        Assert.Single(Server.Calls.Where(call => call.Path == "api/request").Select(call => call.Body).Distinct());
    }

    /// <summary>It waits for a login, or for its answer, while somebody else signs in.</summary>
    [Theory]
    [InlineData(403)]
    [InlineData(200)]
    public void WhatAPlayerCallsThemselvesIsNeverSaidForTheNext(int code)
    {
        // again holds the answer to player 5's second login, next the one to player 6's, and
        // profile the answer to the name itself, which is held only in the case of 200.
        var (again, next, profile) = (new TaskCompletionSource(), new TaskCompletionSource(), new TaskCompletionSource());
        OpenSessions(_ => new Reply("{}", code) { After = code == 200 ? profile.Task : null });
        LogIn();
        var answer = Server.Answer;
        Server.Answer = call => call.Path == "api/login" ? answer(call) with { After = (person == 5 ? again : next).Task } : answer(call);
        long? heard = null;
        Api.Profile("Mia", null, (_, _, status, _) => heard = status);
        // With 403 the server has heard a login, the profile and a new login. With 200 it has
        // heard a login and the profile, whose answer is still held.
        int before = code == 200 ? 2 : 3;
        WaitUntil(() => Server.Calls.Length == before);
        person = 6;
        Result? login = null;
        Api.Login(new FacebookLoginData("", ""), null, false, (_, result) => login = result, null);
        WaitUntil(() => Server.Calls.Length == before + 1);
        again.SetResult();
        // These frames let the former player's login arrive and be dealt with while the next
        // player's is still open.
        for (int i = 0; i < 50; i++) Breathe();
        next.SetResult();
        WaitUntil(() => login is not null);
        // Tries start ten seconds apart, so a repeat of the profile that was still planned would
        // go out now and show up in the count below.
        RealtimeSinceStartup += 10;
        for (int i = 0; i < 50; i++) Breathe();
        profile.SetResult();
        WaitUntil(() => heard is not null);
        Assert.Equal((6, 0), (Player.Id.Id, heard));
        Assert.Equal("sessionid=s1", Assert.Single(Server.Calls, call => call.Path == "api/profile").Cookie);
    }

    /// <summary>The question was asked before anybody had logged in, and its answer is slow.</summary>
    [Fact]
    public void WhatTheFirstPlayerOfARunIsToldIsNotTheNexts()
    {
        var slow = new TaskCompletionSource();
        OpenSessions(_ => new Reply("{}") { After = slow.Task });
        Result? heard = null;
        Api.Login(default, null, false, null, null);
        Api.Avatars((_, result) => heard = result);
        // Player 5 has to be known and the question has to be at the server before the next login.
        // Otherwise the late answer wouldn't cross a change of player.
        WaitUntil(() => Player.Id.Id == 5 && Server.Calls.Length == 2);
        person = 6;
        LogIn();
        slow.SetResult();
        WaitUntil(() => heard is not null);
        Assert.Equal(Result.Failed, heard);
    }

    /// <summary>The server has ended a session. While the game logs in anew, somebody else signs in.</summary>
    [Fact]
    public void AnEarlierLoginDoesNotBringTheFormerPlayerBack()
    {
        var late = new TaskCompletionSource();
        OpenSessions(_ => new Reply("{}"));
        LogIn();
        var answer = Server.Answer;
        // Only answers for player 5 are held, so player 6 overtakes the login that was asked for
        // earlier.
        Server.Answer = call => answer(call) with { After = person == 5 ? late.Task : null };
        Result? heard = null;
        Api.Login(default, null, true, (_, result) => heard = result, null);
        WaitUntil(() => Server.Calls.Length == 2);
        person = 6;
        LogIn();
        late.SetResult();
        WaitUntil(() => heard is not null);
        Ask(Api.Avatars);
        // The held login was given s2 and player 6 got s3. The late answer is reported as
        // Finished, but neither its player nor its cookie is taken over.
        Assert.Equal((Result.Finished, 6, "sessionid=s3"), (heard, Player.Id.Id, Server.Calls[^1].Cookie));
    }

    /// <summary>It would open a new one.</summary>
    [Theory]
    [InlineData("api/avatars")]
    [InlineData("api/removeAccount")]
    public void NobodyLogsInBehindARemovedAccount(string last)
    {
        var (first, second) = (new TaskCompletionSource(), new TaskCompletionSource());
        // The reply to the path named by last is released second, so the refusal and the removal
        // meet in both orders. Logins don't come through here and are answered at once.
        OpenSessions(call => new Reply("{}", call.Path == "api/avatars" ? 403 : 200) { After = (call.Path == last ? second : first).Task });
        LogIn();
        Result? heard = null, removed = null;
        Api.Avatars((_, result) => heard = result);
        WaitUntil(() => Server.Calls.Length == 2);
        Api.RemoveAccount(AccountRemovalType.Devices, (_, result, _) => removed = result);
        WaitUntil(() => Server.Calls.Length == 3);
        first.SetResult();
        // The first answer has to be heard before the second is released, so that the client
        // really gets them in the order under test.
        WaitUntil(() => heard is not null || removed is not null);
        second.SetResult();
        WaitUntil(() => heard is not null && removed is not null);
        // A single login means that the refused avatars call didn't sign in again, as a 403
        // otherwise makes a call do.
        Assert.Equal((Result.Failed, Result.Finished, 1), (heard, removed, logins));
    }

    [Theory]
    [InlineData("<html>Welcome to our hotel</html>", Result.Failed)]
    [InlineData("[1,2]", Result.Failed)]
    [InlineData("", Result.Finished)]
    [InlineData("""{"products":5,"progress":[7],"universe":{"a":1},"events":"none","user":{"id":9,"gold":33}}""", Result.Failed)]
    public void WhoeverWaitsForAnAnswerHearsOfNonsenseToo(string body, Result expected)
    {
        // An empty body counts as a good answer, while HTML or a bare list doesn't. The last case
        // fails for its wrongly shaped parts, yet its gold is taken, and the 40 levels stay.
        Server.Answer = _ => new Reply(body);
        Assert.Equal(expected, Ask(Api.InitialData));
        // What can be read counts.
        Assert.Equal(body.Contains("gold") ? 33 : 0, Player.Gold);
        Assert.Equal(40, Universe.GetLastSupportedLevel().ToInt());
    }

    [Fact]
    public void TheFirstGoodAnswerCountsAndLaterOnesDoNot()
    {
        var hold = new TaskCompletionSource();
        // A call is already in the list when it is answered, so length 1 means the first call.
        // Only that one is held.
        Server.Answer = call => new Reply("""{"user":{"gold":1}}""") { After = Server.Calls.Length == 1 ? hold.Task : null };
        int answers = 0;
        // A success adds 1 and a failure 100, so a sum of 1 proves one success and nothing else.
        Api.Poll((_, result) => answers += result == Result.Finished ? 1 : 100);
        WaitUntil(() => Server.Calls.Length == 1);
        // Nine seconds are too few for another try, which the frames below confirm. The tenth
        // starts it.
        RealtimeSinceStartup += 9;
        for (int i = 0; i < 50; i++) Frame();
        Assert.Single(Server.Calls);
        RealtimeSinceStartup += 1;
        WaitUntil(() => answers > 0);
        Player.AddGold(5);
        hold.SetResult();
        Ask(Api.InitialData);
        // Three calls are the two tries of the poll and InitialData, which gives the held answer
        // time to arrive. The two tries share one hash.
        Assert.Equal((1, 3), (answers, Server.Calls.Length));
        Assert.Single(Server.Calls.Take(2).Select(call => call["hash"]).Distinct());
    }

    [Fact]
    public void BlockingCallsWaitForEachOtherAndOthersOnlyForTheirTurn()
    {
        var hold = new TaskCompletionSource();
        Server.Answer = call => new Reply("{}") { After = call.Path == "api/poll" ? hold.Task : null };
        var order = new List<string>();
        Api.Avatars((_, _) => order.Add("avatars"));
        Api.Poll((_, _) => order.Add("poll"));
        Api.InitialData((_, _) => order.Add("data"));
        WaitUntil(() => Server.Calls.Length == 2 && order.Count == 1);
        // The answer to InitialData isn't held. If that call went out before the poll had its
        // answer, "data" would get ahead of "poll" in the list.
        for (int i = 0; i < 50; i++) Frame();
        hold.SetResult();
        WaitUntil(() => order.Count == 3);
        Assert.Equal(["avatars", "poll", "data"], order);
    }

    [Fact]
    public void OverlappingCallsToOneAddressAreMeasuredWithoutAnError()
    {
        _ = new Noxa.Performance.PerformanceMonitoring();
        var hold = new TaskCompletionSource();
        // Holding both replies makes sure that the two calls overlap. Otherwise the first could be
        // over before the second begins.
        Server.Answer = _ => new Reply("{}") { After = hold.Task };
        int answers = 0;
        Api.Toplist(new Level(1), (_, _) => answers++);
        Api.Toplist(new Level(2), (_, _) => answers++);
        WaitUntil(() => Server.Calls.Length == 2);
        hold.SetResult();
        WaitUntil(() => answers == 2);
        Assert.DoesNotContain(Logged, line => line.Level >= Logger.Level.Error);
    }

    [Fact]
    public void ADeadServerIsTriedThreeTimesAndALoginThatFailedOnce()
    {
        Server.Dispose();
        Result? poll = null;
        Api.Poll((_, result) => poll = result);
        // Tries start at 0, 10 and 20 seconds. The clock reaches 20 only as the loop ends, so the
        // third has not run yet and the poll is still open.
        for (int second = 0; second < 20; second++, RealtimeSinceStartup++)
            for (int i = 0; i < 20; i++) Breathe();
        Assert.Null(poll);
        WaitUntil(() => poll is not null);
        Assert.Equal(Result.Failed, poll);
        Result? login = null;
        Api.Login(default, null, false, (_, result) => login = result, null);
        RealtimeSinceStartup += 30;
        // Move returns false, so the wait goes on, but each time it is asked the clock jumps ten
        // seconds and the tries run out quickly.
        WaitUntil(() => login is not null || Move(10));
        login = null;
        Api.Login(default, null, false, (_, result) => login = result, null);
        // SecondsPerFrame is 0 here and nobody moves the clock, so this login can fail only if it
        // doesn't wait for a further try.
        WaitUntil(() => login is not null);
        Assert.Equal(Result.Failed, login);
    }

    [Theory]
    [InlineData("Request timeout", 0, "a1 b1 b:Finished a2 a3 a:Failed")]
    [InlineData("Nobody listens", 0, "a1 a:Failed b1 b:Finished")]
    [InlineData(null, 500, "a1 a:Failed b1 b:Finished")]
    public void ThePlainQueueTriesAgainOnlyWhatTimedOut(string? error, int code, string expected)
    {
        var heard = new List<string>();
        var queue = new RequestSender(new ScriptedSender((url, attempt) =>
        {
            heard.Add(url + attempt);
            // With code 0 the sender reports an error, and its message decides. A timeout lets "b"
            // go ahead and gives "a" three tries in all. Another message, or a code of 500, fails
            // "a" at the first.
            return url == "a"
                ? new SendResult { IsError = code == 0, ErrorMessage = error, ResponseCode = code }
                : new() { ResponseCode = 200 };
        }), Time);
        foreach (string url in (string[])["a", "b"])
            queue.Send(0, url, null, null, true, false, (_, result, _, _, _, _) => heard.Add($"{url}:{result}"));
        var frames = queue.ProcessQueue();
        // One step of the queue for each second, for a minute, which leaves room for the pauses
        // between tries.
        for (int second = 0; second < 60; second++, RealtimeSinceStartup++) frames.MoveNext();
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void RecordedAnswersPlayWithoutAServer()
    {
        // Hides the inherited Play within this test. It builds a sender of its own around the
        // recorder, sends three polls and joins what they report.
        string Play(RequestMode mode, string server)
        {
            var web = new EngineWebRequestSender(server, new CookieStore(), Time, new WireLog(Logger.Category.BackendRequests));
            var sender = new ApiRequestSender(new RequestRecorder(web, mode, server), Time, null);
            var queue = sender.ProcessQueue();
            var heard = new List<string>();
            for (int i = 1; i <= 3; i++)
                sender.Send(i, "api/poll", null, null, true, false, (_, result, _, code, text, _) => heard.Add($"{result} {code} {text}"));
            // The condition steps this queue itself, because Frame moves only the one that Restart
            // made.
            WaitUntil(() => !queue.MoveNext() || heard.Count == 3);
            return string.Join(", ", heard);
        }

        int count = 0;
        Server.Answer = _ => ++count == 2 ? new Reply("", 404) : new Reply($"{count} of {Server.Url}");
        Assert.Equal(Expect(Server.Url), Play(RequestMode.Record, Server.Url));
        // With the server gone, the answers below can only come from the recording.
        Server.Dispose();
        // A development server often has another address the next time.
        const string later = "http://127.0.0.1:9/";
        // The recorded text named the old address and comes back with the new one, so the recorder
        // adapts addresses within bodies too.
        Assert.Equal(Expect(later), Play(RequestMode.Playback, later));

        // The second answer has an empty body, which explains the space before the comma.
        static string Expect(string server) => $"Finished 200 1 of {server}, Failed 404 , Finished 200 3 of {server}";
    }

    [Theory]
    [InlineData("a=1; expires=Sat, 01 Jan 2033 00:00:00 GMT; HttpOnly; Path=/", "a=1")]
    [InlineData("a=1; Path=/,b=x=y; Path=/", "a=1; b=x=y")]
    public void CookiesComeOutOfHeadersWithDates(string header, string expected)
    {
        var cookies = new CookieStore();
        // The name is recognised in capitals and with a space at its end, while "set-cookie-2" is
        // not taken. A comma within a date doesn't end a cookie, but one before the next name
        // does, and "x=y" keeps its own "=".
        cookies.ExtractFromResponseHeaders(new Dictionary<string, string> { ["SET-COOKIE "] = header, ["set-cookie-2"] = "c=3" });
        Assert.Equal(expected, cookies.Cookie);
    }

    /// <summary>
    /// Answers logins itself and leaves other paths to the test. The cookie's number rises when a
    /// login reaches the server, not when its answer is released.
    /// </summary>
    private void OpenSessions(Func<TestCall, Reply> answer) => Server.Answer = call => call.Path == "api/login"
        ? new Reply($$"""{"id":{{person}}}""") { Headers = $"Set-Cookie: sessionid=s{++logins}; Path=/\r\n" }
        : answer(call);

    private void LogIn() => Ask(answer => Api.Login(new FacebookLoginData("", ""), null, false, answer, null));

    /// <summary>
    /// A frame with a millisecond of real time, so that the server's threads get on while the
    /// game's clock may stand still.
    /// </summary>
    private void Breathe()
    {
        Frame();
        Thread.Sleep(1);
    }

    /// <summary>
    /// Made for use within a condition: it moves the clock and never fulfils the wait.
    /// </summary>
    private bool Move(double seconds)
    {
        RealtimeSinceStartup += seconds;
        return false;
    }

    /// <summary>
    /// A sender without a network. Sending only stores what to report, so IsDone is true at once,
    /// and the script is asked when the queue calls DoCallback. Clear makes it ready for the next
    /// request, and a clone shares the script, so attempts from several senders end up in the same
    /// list.
    /// </summary>
    private sealed class ScriptedSender(Func<string, int, SendResult> answer) : IInternalSender
    {
        private Action? report;

        public void SendRequestInternal(string url, long id, int attemptId, byte[]? data, string contentType, int timeoutSeconds,
            SendDoneCallback callback) => report = () => callback(answer(url, attemptId));

        public IInternalSender Clone() => new ScriptedSender(answer);

        public bool IsDone() => report is not null;

        public void DoCallback() => report!();

        public void Ignore() => throw new NotSupportedException();

        public void Clear() => report = null;

        public long GetRequestId() => 0;

        public ulong GetSenderId() => 0;
    }
}
