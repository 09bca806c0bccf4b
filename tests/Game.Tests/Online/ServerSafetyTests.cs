using System.Diagnostics;
using System.Text;
using Noxa.Server;

namespace Noxa.Tests.Online;

public sealed class ServerSafetyTests : IDisposable
{
    private readonly DevelopmentServer server = new(new ServerOptions(ContentFolder.Root, Scenario.Shipped));

    private string Books => server.Use(realm => Encoding.UTF8.GetString(Response.Json(realm.Ledger).Body));

    public void Dispose() => server.Dispose();

    [Fact]
    public void ABadCallHearsWhyAndChangesNothing()
    {
        var (player, other) = (new Caller(server.Url), new Caller(server.Url, 'b'));
        player.Sync();
        string hash = Caller.NewHash(), token = Caller.TokenFor('c');
        (int Status, string Path, string Form, string Cookie)[] calls =
        [
            (403, "api/login", hash, ""),
            (403, "api/login", $"{hash}&token={token.Split('.')[0]}.{Caller.TokenFor('a').Split('.')[1]}", ""),
            (403, "api/login", $"{hash}&token=%FF.%00", ""),
            (403, "api/poll", hash, ""),
            (403, "api/poll", hash, "sessionid=guessed"),
            (403, "api/sync", $"{hash}&{other.SyncForm()}", player.Cookie),
            (403, "api/request", $"{hash}&code=2&sender_id={player.Id}&invitedUser={other.Id}", player.Cookie),
            (404, "api/nothing", hash, player.Cookie),
            (404, "api/profile", $"{hash}&avatar=../../secret.png", player.Cookie),
            (413, "api/gameErrorLog", $"{hash}&message={new string('x', 2_000_000)}", player.Cookie),
            (418, "api/poll", "hash=short", player.Cookie),
            (418, "api/profile", $"{hash}&name=admin", player.Cookie),
            (418, "api/buy", $"{hash}&itemId=1&amount=-5", player.Cookie),
            (418, "api/buy", $"{hash}&itemId=1&amount=2147483647", player.Cookie),
            (418, "api/endGame", $"{hash}&levelId=1&episodeId=900&reason=0&score=1", player.Cookie),
            (418, "api/claim_reward", hash, player.Cookie),
            (418, "recorded_input/upload", "{", ""),

            // These are found out when a win, and the gold for it, are booked already.
            (418, "api/sync", $"{hash}&{player.SyncForm(3, "progress=[[2,500],[99999,1]]")}", player.Cookie),
            (418, "api/sync", $"{hash}&{player.SyncForm(3, "progress=[[2,500],null]")}", player.Cookie),
            (418, "api/sync", $"{hash}&{player.SyncForm(3, "progress=[[2,500]]&coins=many")}", player.Cookie),
        ];
        string before = Books;
        Assert.All(calls, call =>
        {
            var reply = Relay.Send(server.Url, call.Path, call.Form, call.Cookie);
            Assert.Equal(call.Status, reply.Code);
            Assert.NotEmpty(JsonNode.Parse(reply.Body)["error"].AsText);
            Assert.Equal(before, Books);
        });
    }

    [Fact]
    public async Task OverlappingCopiesOfACallAreBookedOnceAndGetOneAnswer()
    {
        var player = new Caller(server.Url);
        int gold = player.Sync()["user"]["gold"].AsInt;
        string form = Caller.NewHash() + "&itemId=1&amount=2";
        var replies = await Task.WhenAll(
            Enumerable.Range(0, 3).Select(_ => Task.Run(() => Relay.Send(server.Url, "api/buy", form, player.Cookie))));
        Assert.True(JsonNode.Parse(Assert.Single(replies.Distinct()).Body)["status"].AsBool);
        Assert.Equal(gold - 18, player.Gold);
    }

    [Fact]
    public async Task KilledAtAnyMomentItKnowsAllThatItHasAnswered()
    {
        using var folders = new TestFolders();
        Caller? player = null;
        int answered = 0;
        for (int run = 0; run < 4; run++)
        {
            string[] arguments = [typeof(DevelopmentServer).Assembly.Location, "--data", folders.PersistentData];
            using var program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
            Task? paying = null;
            try
            {
                string url = program.StandardOutput.ReadLine()!.Split(' ')[^1];
                Assert.StartsWith("http://127.0.0.1:", url);
                _ = program.StandardOutput.ReadToEndAsync();
                (player ??= new Caller(url)).Server = url;
                Assert.Equal(200, Relay.Send(url, "avatars/fox.png", "").Code);

                // The payment that was under way comes again, as from a game; the session has lasted, too.
                player.Pay(31, $"sandbox:{answered++}");
                Assert.Equal(150 + 10 * answered, player.Sync()["user"]["gold"].AsInt);
                paying = Task.Run(() =>
                {
                    for (; ; answered++) player.Pay(31, $"sandbox:{answered}");
                });
                await Task.Delay(40 + 7 * run);
            }
            finally
            {
                program.Kill();
                await program.WaitForExitAsync();
            }
            await Assert.ThrowsAsync<HttpRequestException>(() => paying);
        }
    }
}
