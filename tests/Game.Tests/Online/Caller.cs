/*
 * Talks to the development server directly, so that tests can see replies that the game would
 * digest. The constructor logs in and keeps the id and the session cookie, which later calls send
 * along. `Send` returns the raw reply, `Ask` insists on success and parses it, and the named calls
 * build their forms on top of `Ask`. The extensions in `Answers` read the events of such an
 * answer.
 */
using System.Text.RegularExpressions;
using Noxa.Backend.Internal;
using Noxa.Tests.Backend;

namespace Noxa.Tests.Online;

/// <summary>A player who has logged in without a game around them, and sees the server's answers as they are.</summary>
internal sealed class Caller
{
    /// <summary>
    /// Comes from the game's own configuration, because login tokens are derived from it.
    /// </summary>
    private static readonly string ApiKey =
        new Config(File.ReadAllText(Path.Combine(ContentFolder.Root, "texts", "config.json"))).GetString("backend.api_key");

    /// <param name="device">The same letter is the same installation.</param>
    /// <param name="more">Fields of the login, such as the token of another service.</param>
    public Caller(string server, char device = 'a', string more = "")
    {
        // Has to be set before the login, since `Send` reads it. The cookie is still empty at that
        // point.
        Server = server;
        var reply = Send("api/login", $"token={TokenFor(device)}&{more}");
        Id = JsonNode.Parse(reply.Body)["id"].AsLong;
        // Without a match the value is an empty string, not null.
        Cookie = Regex.Match(reply.Headers, "sessionid=\\w+").Value;
    }

    /// <summary>Somebody who has an account at the social network, too.</summary>
    public static Caller Connected(string server, char device, int person) => new(server, device, NetworkToken(server, person));

    public static string NetworkToken(string server, int person) =>
        "access_token=" + Vouch(server, "social/login", person)["access_token"].AsText;

    public static string SignInToken(string server, int person) =>
        "apple_id_token=" + Vouch(server, "social/signin", person)["token"].AsText;

    /// <summary>
    /// Can be changed after the login, so the same session can be continued at another address.
    /// </summary>
    public string Server { get; set; }

    public long Id { get; }

    public string Cookie { get; } = "";

    /// <summary>
    /// Takes 24 of the 32 hexadecimal digits. `Send` makes a new one per call; a form that repeats
    /// a request on purpose has to bring its own.
    /// </summary>
    public static string NewHash() => "hash=" + Guid.NewGuid().ToString("N")[..24];

    public static string TokenFor(char device) => LoginTokenGenerator.GetForGuid(new string(device, 32), ApiKey);

    public Reply Send(string path, string form = "") => Relay.Send(Server, path, $"{NewHash()}&{form}", Cookie);

    /// <summary>
    /// Fails the test with path, code and body on anything but 200. Use `Send` where a refusal is
    /// expected.
    /// </summary>
    public JsonNode Ask(string path, string form = "")
    {
        var reply = Send(path, form);
        Assert.True(reply.Code == 200, $"{path}: {reply.Code} {reply.Body}");
        return JsonNode.Parse(reply.Body);
    }

    /// <param name="more">Fields that hold over the usual ones.</param>
    public string SyncForm(int level = 1, string more = "") =>
        $"{more}&events=1&nightmare=[]&progress=[]&secondsToUnlock=0&coins=0&specialItems=0"
        + $$"""&user={"currentLevel":{{level}},"id":{{Id}},"gold":0}""";

    public JsonNode Sync(int level = 1, string more = "") => Ask("api/sync", SyncForm(level, more));

    public JsonNode Win(int level, string more = "") => Ask("api/endGame",
        $"{more}&levelId={new Level(level).LevelId}&episodeId={new Level(level).EpisodeId}&reason=0&score=900000&coins=0&specialItems=0");

    public JsonNode Pay(int product, string receipt) => Ask("api/buyItem", $"itemId={product}&code={receipt}");

    /// <summary>
    /// Reads the balance from the server with a new request each time.
    /// </summary>
    public int Gold => Ask("api/poll")["user"]["gold"].AsInt;

    private static JsonNode Vouch(string server, string path, int person) =>
        JsonNode.Parse(Relay.Send(server, path, $"account={person}&permissions=email").Body);
}

internal static class Answers
{
    public static int[] EventIds(this JsonNode answer) => [.. answer["events"].Select(news => news["id"].AsInt)];

    /// <summary>
    /// Fails unless the answer holds exactly one event with this id.
    /// </summary>
    public static JsonNode Event(this JsonNode answer, int id) => Assert.Single(answer["events"], news => news["id"].AsInt == id)["data"];
}
