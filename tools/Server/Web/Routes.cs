using System.Security.Cryptography;
using System.Text;

namespace Noxa.Server;

/// <summary>Who answers which address. A part of a path in braces stands for anything, and the call has it under that name.</summary>
public sealed class Routes(Realm realm)
{
    private const int HashLength = 24;

    /// <summary>
    /// A game repeats what is open before it tells anything new of that player, so their latest calls hold all that can come again.
    /// </summary>
    private const int AnswersKept = 100;

    private readonly List<(string Method, string[] Pattern, Func<Call, Response> Answer)> table = [];

    public void Get(string path, Func<Call, Response> answer) => Add("GET", path, answer);

    public void Post(string path, Func<Call, Response> answer) => Add("POST", path, answer);

    public void Delete(string path, Func<Call, Response> answer) => Add("DELETE", path, answer);

    /// <summary>A call of the game that needs no login.</summary>
    public void Open(string path, Func<Call, Response> answer) => Post(path, call => Once(call, "", answer));

    /// <summary>A call of a player who has logged in.</summary>
    public void Api(string path, Action<PlayerCall> book) => Post(path, call =>
    {
        var session = realm.FindSession(call);
        return Once(call, $"{session.AccountId}/{session.Device}", _ => new PlayerCall(call, realm, session).Run(book));
    });

    /// <summary>A player's call that has no form, and so no hash to know its copies by.</summary>
    public void Bare(string path, Action<PlayerCall> book) =>
        Post(path, call => new PlayerCall(call, realm, realm.FindSession(call)).Run(book));

    /// <summary>Lets a developer play fate: a POST below "control/" that answers nothing.</summary>
    public void Control(string name, Action<Call> act) => Post("control/" + name, call =>
    {
        act(call);
        return Response.Json(new { });
    });

    internal Response Answer(Call call)
    {
        string[] parts = call.Path.Split('/');
        if (parts[0] != "control") realm.Feature<Outages>().Check(call);
        foreach (var (method, pattern, answer) in table)
            if (method == call.Method && Match(pattern, parts) is { } captures) return answer(call with { Captures = captures });
        throw Refusal.Unknown($"Nobody answers {call.Method} /{call.Path}.");
    }

    private static Dictionary<string, string>? Match(string[] pattern, string[] parts)
    {
        if (pattern.Length != parts.Length) return null;
        var captures = new Dictionary<string, string>();
        foreach (var (wanted, part) in pattern.Zip(parts))
        {
            if (wanted is ['{', .. var name, '}']) captures[name] = part;
            else if (wanted != part) return null;
        }
        return captures;
    }

    private void Add(string method, string path, Func<Call, Response> answer) => table.Add((method, path.Trim('/').Split('/'), answer));

    /// <summary>
    /// The game repeats a call under one hash until it has its answer, at times after days: it is booked once, and every copy gets the
    /// first answer.
    /// </summary>
    /// <param name="caller">Nobody gets another's answer by naming its hash. Before a login only the whole form tells who it is.</param>
    private Response Once(Call call, string caller, Func<Call, Response> answer)
    {
        string hash = call.Text("hash");
        if (hash.Length != HashLength || !hash.All(char.IsAsciiLetterOrDigit)) throw Refusal.Unacceptable("'hash' is no request hash.");

        string key = caller == "" ? Convert.ToHexString(SHA256.HashData([.. Encoding.UTF8.GetBytes(call.Path), .. call.Body])) : hash;
        if (!realm.Ledger.Told.TryGetValue(caller, out var answers)) realm.Ledger.Told[caller] = answers = [];
        bool isKnown = answers.Remove(key, out var response);
        // One that comes again may come once more.
        answers[key] = response ??= answer(call);
        if (!isKnown && answers.Count > AnswersKept) answers.RemoveAt(0);
        return response;
    }
}
