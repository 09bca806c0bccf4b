/*
 * Keeps a small social network in the ledger's notes: who is logged in with which token, what they
 * allowed and what they posted. LogIn issues a token, Guard checks it before the routes that need
 * a login, and Identify accepts the same token when a player signs in to the game. People is
 * worked out anew on each use from the fixed test accounts and those friends of the scenario that
 * have a social id.
 */
using System.Security.Cryptography;

namespace Noxa.Server;

/// <summary>Plays a social network, below "social/". Whoever names a test account is that person, and all people are friends.</summary>
public sealed class SocialNetwork : Feature
{
    private const string Publish = "publish_actions";
    /// <summary>
    /// Ids follow the position in TestAccounts: the first is 7001 and the sixth 7006. Moving an
    /// entry gives its id to somebody else, and logins and links that are already stored hold the
    /// ids.
    /// </summary>
    private const int FirstId = 7001;

    /// <summary>The last three try the screens' patience with names.</summary>
    private static readonly (string Name, string Picture)[] TestAccounts =
    [
        ("Anna Reed", "mouse.png"), ("Ben Holm", "dog.png"), ("Cleo Park", "panda.png"), ("Дарья Волкова", "sheep.png"),
        ("Maximiliane-Friederike von Hohenstein", "pig.png"), ("<b>{0}</b> & Co", "chick.png"),
    ];

    /// <summary>The test accounts, and the scenario's friends.</summary>
    public IEnumerable<Person> People => TestAccounts.Select((account, i) => new Person($"{FirstId + i}", account.Name, account.Picture))
        .Concat(from friend in Realm.Feature<Friends>().All
                where friend.Entry.SocialId is not null
                select new Person(friend.Entry.SocialId!, friend.Entry.Name, friend.Entry.Avatar ?? "fox.png"));

    public NetworkBook Book => Realm.Ledger.Notes.Of<NetworkBook>();

    public override void Map(Routes routes)
    {
        // Taking the first entries works only because People lists the test accounts before the
        // scenario's friends. An account is taken once a player's links hold its id.
        routes.Get("social/accounts", _ => Response.Json(People.Take(TestAccounts.Length).Select(person =>
            new { person.Id, person.Name, isTaken = Realm.Players.Any(player => player.Links.ContainsValue(person.Id)) })));
        routes.Post("social/login", LogIn);
        routes.Post("social/logout", call => Response.Json(new { success = Book.Logins.Remove(call.Text("access_token")) }));
        routes.Get("social/me", Guard((_, login) => new { id = login.Person, login.Permissions }));
        routes.Get("social/{id}/picture", call => Response.Png(Portraits.Png(Find(call.Text("id")).Picture)));
        // Each entry of the batch gets its own code, in the order asked. Only the part before the
        // question mark counts, so "7001?fields=name" asks for 7001; an entry without a
        // relative_url finds nobody and gets 404.
        routes.Post("social", Guard((call, _) => call.Json<Dictionary<string, string>[]>("batch").Select(asked =>
            new { code = People.Any(person => person.Id == asked.GetValueOrDefault("relative_url")?.Split('?')[0]) ? 200 : 404 })));
        routes.Post("social/me/{story}", Guard((call, login) => login.Permissions.Contains(Publish)
            ? Post(new Posting(login.Person, call.Text("story"), null))
            : throw Refusal.Forbidden("The player has not allowed stories.")));
        routes.Post("social/share", Guard((call, login) => Post(new Posting(login.Person, call.Text("link"), call["to"]))));
        // The logins stay in the book and are only marked, so that Guard can answer with subcode
        // 463 for an expired token and 458 for one it does not know.
        routes.Control("expire", _ => Book.Logins.Values.ToList().ForEach(login => login.IsExpired = true));
    }

    public override IEnumerable<Identity> Identify(Call login)
    {
        if (login["access_token"] is not { } token) return [];
        return Book.Logins.GetValueOrDefault(token) is { IsExpired: false } known
            ? [new Identity(Identity.SocialNetwork, known.Person, Find(known.Person).Name)]
            : throw Refusal.Forbidden("The social network does not know this token.");
    }

    public Person Find(string id) =>
        People.FirstOrDefault(person => person.Id == id) ?? throw Refusal.Unknown($"The network has nobody with the id {id}.");

    /// <summary>Answers only those who show a token that is good.</summary>
    internal Func<Call, Response> Guard(Func<Call, NetworkLogin, object> answer) => call =>
        Book.Logins.GetValueOrDefault(call["access_token"] ?? "") switch
        {
            null => Response.Json(new { error = new { code = 190, error_subcode = 458 } }, 400),
            { IsExpired: true } => Response.Json(new { error = new { code = 190, error_subcode = 463 } }, 400),
            var login => Response.Json(answer(call, login)),
        };

    /// <summary>A second login adds to what the first has allowed.</summary>
    private Response LogIn(Call call)
    {
        var login = new NetworkLogin { Person = Find(call.Text("account")).Id, Permissions = [.. call.Text("permissions").Split(',')] };
        // The former token is removed in any case and stops working, but its permissions carry
        // over only if it belonged to the same person.
        if (Book.Logins.Remove(call["access_token"] ?? "", out var former) && former.Person == login.Person)
            login.Permissions.UnionWith(former.Permissions);
        string token = RandomNumberGenerator.GetHexString(32, lowercase: true);
        Book.Logins[token] = login;
        return Response.Json(new { access_token = token, user_id = login.Person, login.Permissions });
    }

    private object Post(Posting posting)
    {
        Book.Postings.Add(posting);
        // The id is the count after adding, so the first posting is "1". Ids stay unique only as
        // long as postings are never removed.
        return new { id = $"{Book.Postings.Count}" };
    }

    public sealed record Person(string Id, string Name, string Picture);
}
