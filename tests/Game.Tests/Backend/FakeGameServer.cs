/*
 * Answers a game's calls from memory: Answer picks a handler by path, and the handlers change the
 * gold, purchases, scores and tutorials that a test can read back. Login has to come first,
 * because the other paths get a 403 without the cookie that it hands out. Only purchases are told
 * apart by their hash; scores keep the maximum, so repeating them changes nothing.
 */
namespace Noxa.Tests.Backend;

/// <summary>Keeps one player's account as the real server does. The tries of one call carry one hash, and count once.</summary>
internal sealed class FakeGameServer
{
    public const int PlayerNumber = 4711;

    private readonly HashSet<string> done = [];

    public int Gold { get; set; } = 100;

    public List<string> Bought { get; } = [];

    public Dictionary<int, int> Scores { get; } = [];

    public List<string> Tutorials { get; } = [];

    public Reply Answer(TestCall call) => call.Path switch
    {
        "api/login" => new Reply($$"""{"id":{{PlayerNumber}}}""") { Headers = "Set-Cookie: sessionid=abc; expires=Sat, 01 Jan 2033 00:00:00 GMT; Path=/\r\n" },
        _ when call.Cookie != "sessionid=abc" => new Reply("", 403),
        "api/buy" => Buy(call),
        "api/endGame" => EndGame(call),
        "api/sync" => Sync(call),
        "api/setTutorial" => SetTutorial(call),
        _ => new Reply("{}"),
    };

    private bool IsNew(TestCall call) => done.Add(call["hash"]);

    private string User => $$"""{"user":{"id":{{PlayerNumber}},"gold":{{Gold}},"paying":false},"status":true}""";

    private Reply Buy(TestCall call)
    {
        // A repeated hash gets the present state of the account and no second charge, so a retry
        // looks like a success.
        if (!IsNew(call)) return new Reply(User);
        Bought.Add(call["itemId"] + "x" + call["amount"]);
        Gold -= 10 * int.Parse(call["amount"]);
        return new Reply(User);
    }

    private Reply EndGame(TestCall call)
    {
        int level = int.Parse(call["levelId"]);
        // Only reason 0 records a score, and the better one stays: 300 after 500 leaves 500.
        if (call["reason"] == "0") Scores[level] = Math.Max(Scores.GetValueOrDefault(level), int.Parse(call["score"]));
        return new Reply($$"""{"win":true,"level":{"levelId":{{level}},"episodeId":1,"worldId":1,"score":{{call["score"]}},"stars":3} }""");
    }

    private Reply Sync(TestCall call)
    {
        // Each entry is a pair of level and score.
        foreach (var win in JsonNode.Parse(call["progress"]))
            Scores[win[0].AsInt] = Math.Max(Scores.GetValueOrDefault(win[0].AsInt), win[1].AsInt);
        string tutorials = string.Join(",", Tutorials.Select(name => $"\"{name}\":1"));
        return new Reply($$"""{"user":{"id":{{PlayerNumber}},"gold":{{Gold}}},"tutorials":{ {{tutorials}} } }""");
    }

    private Reply SetTutorial(TestCall call)
    {
        Tutorials.Add(call["tutorial"]);
        return new Reply("{}");
    }
}
