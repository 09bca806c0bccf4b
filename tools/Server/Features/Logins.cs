/*
 * Turns a signed device token into an account and a session cookie. LogIn looks up the device's
 * account or opens one, lets Follow settle each outside identity that the features find in the
 * call, then stores the session under a random cookie. Follow either moves the device to another
 * account or has Link merge two into one. Map has to run first, as it makes the token reader that
 * LogIn and FindByToken need.
 */
using System.Security.Cryptography;

namespace Noxa.Server;

/// <summary>Which device plays which account.</summary>
public sealed class Logins : Feature
{
    private LoginToken tokens = null!;

    public override void Map(Routes routes)
    {
        tokens = new LoginToken(Catalogue.Config.GetProperty("backend").GetProperty("api_key").GetString()!);
        routes.Open("api/login", LogIn);
        routes.Api("api/removeAccount", RemoveAccount);
        routes.Api("tools/resetApple", call => call.Account.Links.Remove(Identity.SecondSignIn));
        routes.Bare("tools/removeDevice", call =>
        {
            // The device's next login no longer finds this account by it, and opens a new one
            // unless another account lists the device.
            call.Account.Devices.Remove(call.Session.Device);
            EndSessions(session => session.Device == call.Session.Device);
        });
        routes.Control("logout", call => EndSessions(session => call["player"] is null || session.AccountId == call.Long("player")));
        routes.Control("link", call => Link(Realm.Account(call.Long("player")), Realm.Account(call.Long("to"))));
    }

    /// <summary>Nothing has happened in a browser that the server doesn't know of.</summary>
    internal Session BrowserSession()
    {
        var account = FindByDevice(Session.Browser) ?? Welcome(Session.Browser);
        account.KnowsGold = true;
        return new Session(account.Id, Session.Browser, IsConnected: true);
    }

    /// <summary>
    /// Opens no account, unlike a login: a device that nobody plays gives null, while a bad token
    /// is refused by the reader.
    /// </summary>
    internal Account? FindByToken(Call call) => FindByDevice(tokens.ReadDevice(call["token"] ?? ""));

    private Response LogIn(Call call)
    {
        string device = tokens.ReadDevice(call["token"] ?? "");
        var account = FindByDevice(device) ?? Welcome(device);
        Identity[] identities = [.. Realm.Features.SelectMany(feature => feature.Identify(call))];
        // Each identity starts from the account that the one before it led to.
        foreach (var identity in identities) account = Follow(identity, account, device);

        string cookie = RandomNumberGenerator.GetHexString(32, lowercase: true);
        // Following an identity may have changed the account, so the device's sessions on any
        // other one end; those on the same account stay.
        EndSessions(session => session.Device == device && session.AccountId != account.Id);
        Realm.Ledger.Sessions[cookie] = new Session(account.Id, device, identities.Any(id => id.Service == Identity.SocialNetwork));
        return Response.Json(new { id = account.Id }) with { SetCookie = cookie };
    }

    private Account? FindByDevice(string device) => Realm.Accounts.FirstOrDefault(account => account.Devices.Contains(device));

    private Account Welcome(string device)
    {
        var account = Realm.OpenAccount();
        account.Devices.Add(device);
        account.Gold = Scenario.Read<int>("welcomeGold");
        return account;
    }

    /// <returns>The account that the device plays from now on.</returns>
    private Account Follow(Identity identity, Account own, string device)
    {
        var owner = Realm.Accounts.FirstOrDefault(account => account.Links.GetValueOrDefault(identity.Service) == identity.Id);
        // Say the device's account is linked to a service as 5 and the login brings 7. If nobody
        // has 7, the device moves to a new account; if somebody has, it moves to theirs, as 5 and
        // 7 are two people. Had the account no link to that service, it would take 7 itself, or be
        // merged into the account that has it if no other service tells them apart.
        bool belongsToAnother = owner is null ? own.Links.ContainsKey(identity.Service) : AreTwoPeoples(own, owner);
        if (belongsToAnother)
        {
            own.Devices.Remove(device);
            // The gold on the device stays the first account's.
            if (owner is null) (owner = Welcome(device)).KnowsGold = own.KnowsGold;
            owner.Devices.Add(device);
        }
        else if (owner is not null)
        {
            Link(own, owner);
        }
        owner ??= own;
        owner.Links[identity.Service] = identity.Id;
        owner.Name ??= identity.Name;
        return owner;
    }

    /// <summary>A service knows each as somebody else.</summary>
    private static bool AreTwoPeoples(Account one, Account other) =>
        one.Links.Any(link => other.Links.TryGetValue(link.Key, out string? id) && id != link.Value);

    /// <summary>Two accounts turn out to be one player's: the second takes over the devices, and the best of both.</summary>
    private void Link(Account guest, Account owner)
    {
        // Merging an account with itself would end in Close removing it.
        if (guest == owner) return;
        foreach (var (level, score) in guest.Scores) owner.Scores[level] = Math.Max(score, owner.Scores.GetValueOrDefault(level));
        foreach (var (service, id) in guest.Links) owner.Links.TryAdd(service, id);
        owner.Devices.UnionWith(guest.Devices);
        owner.Hats.UnionWith(guest.Hats);
        owner.Tutorials.UnionWith(guest.Tutorials);
        owner.Waiting.AddRange(guest.Waiting);
        // The gate further along wins: a guest's at 20 replaces an owner's at 10 or a missing one.
        // If the guest has none, the comparison is false and the owner's stays.
        if (guest.Gate?.Level > (owner.Gate?.Level ?? 0)) owner.Gate = guest.Gate;
        (owner.Name, owner.Avatar) = (owner.Name ?? guest.Name, owner.Avatar ?? guest.Avatar);
        (owner.IsPaying, owner.KnowsGold) = (owner.IsPaying || guest.IsPaying, owner.KnowsGold || guest.KnowsGold);

        // Every newcomer is welcomed with gold, but a player only once.
        owner.Gold += Math.Max(0, guest.Gold - Scenario.Read<int>("welcomeGold"));
        // Comes last, when all has been taken over. The guest's sessions end too, so its devices
        // must log in again.
        Close(guest);
    }

    private void RemoveAccount(PlayerCall call)
    {
        switch (call.Text("source"))
        {
            case "apple":
                call.Answer["revoked"] = call.Account.Links.Remove(Identity.SecondSignIn);
                break;
            case "devices":
                Close(call.Account);
                call.Answer["revoked"] = true;
                break;
            default:
                throw Refusal.Unacceptable("'source' names nothing that can be removed.");
        }
    }

    private void Close(Account account)
    {
        Realm.Ledger.Accounts.Remove(account);
        EndSessions(session => session.AccountId == account.Id);
    }

    private void EndSessions(Func<Session, bool> ends)
    {
        // Removes entries while enumerating, which .NET's Dictionary allows but not every
        // collection does.
        foreach (var (cookie, session) in Realm.Ledger.Sessions)
            if (ends(session)) Realm.Ledger.Sessions.Remove(cookie);
    }
}
