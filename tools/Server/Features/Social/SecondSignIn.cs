/*
 * Plays a second way to sign in: it hands out a random token for a test account and later turns
 * that token back into an identity. Map's sign-in route stores the token with the person's id in
 * the ledger's notes, and Identify looks it up there when a login carries one. The people come
 * from SocialNetwork, so an account has the same id in both.
 */
using System.Security.Cryptography;

namespace Noxa.Server;

/// <summary>Plays the sign-in of a device's system, for the same test accounts as the social network.</summary>
public sealed class SecondSignIn : Feature
{
    /// <summary>For each token, whom it vouches for.</summary>
    private Dictionary<string, string> Tokens => Realm.Ledger.Notes.Of<SignIns>().Tokens;

    public override void Map(Routes routes)
    {
        routes.Post("social/signin", call =>
        {
            var person = Realm.Feature<SocialNetwork>().Find(call.Text("account"));
            string token = Secret();
            Tokens[token] = person.Id;
            return Response.Json(new { user = person.Id, email = $"{person.Id}@example.org", person.Name, token, code = Secret() });
        });
        // A person is authorized as long as at least one token names them, so after "revoke" a
        // known person reads "Revoked" and an unknown id "NotFound".
        routes.Get("social/signin/state", call => Response.Json(new
        {
            state = Tokens.ContainsValue(call.Text("user")) ? "Authorized"
                : Realm.Feature<SocialNetwork>().People.Any(person => person.Id == call.Text("user")) ? "Revoked" : "NotFound",
        }));
        routes.Control("revoke", _ => Tokens.Clear());
    }

    public override IEnumerable<Identity> Identify(Call login)
    {
        // No token means no identity from here, while a token that is not in the book refuses the
        // login.
        if (login["apple_id_token"] is not { } token) return [];
        string id = Tokens.GetValueOrDefault(token) ?? throw Refusal.Forbidden("The sign-in does not know this token.");
        return [new Identity(Identity.SecondSignIn, id, Realm.Feature<SocialNetwork>().Find(id).Name)];
    }

    private static string Secret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    public sealed class SignIns
    {
        public Dictionary<string, string> Tokens { get; init; } = [];
    }
}
