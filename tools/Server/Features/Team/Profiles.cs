namespace Noxa.Server;

/// <summary>Names and faces. All who have a name on this server are one team; those on the social network are friends there, too.</summary>
public sealed class Profiles : Feature
{
    private const int LongestName = 40;

    /// <summary>Stands for the picture that the player has on the social network.</summary>
    private const string SocialPicture = "fb";

    public override void Map(Routes routes) => routes.Api("api/profile", Change);

    public IEnumerable<Account> FriendsOf(Account account) => Realm.Accounts.Where(other => other != account && other.Name is not null);

    /// <summary>The game forgets whoever is not among them, and without the social network it takes only the extra ones.</summary>
    public void AddAll(PlayerCall call) => call.Answer["profiles"] = FriendsOf(call.Account)
        .Select(friend => Describe(friend, isExtra: !call.Session.IsConnected || friend.SocialId is null))
        .Prepend(Describe(call.Account, isExtra: false));

    public object Describe(Account account, bool isExtra)
    {
        var level = new Level(LevelOf(account));
        return new
        {
            account.Id, account.Name,
            avatar = account.Avatar is null or SocialPicture ? account.Avatar : Realm.Feature<Portraits>().BaseUrl + account.Avatar,
            first_name = account.Name?.Split(' ')[0],
            facebookId = account.SocialId,
            hatCount = account.Hats.Count,
            extra = isExtra,
            currentLevels = new[] { new { level.LevelId, level.EpisodeId, level.WorldId } },
        };
    }

    private void Change(PlayerCall call)
    {
        var (account, name, avatar) = (call.Account, call["name"]?.Trim(), call["avatar"]);
        if (name is not null && IsRefused(name)) throw Refusal.Unacceptable("This name can't be had.");
        if (avatar is not (null or SocialPicture) && !Portraits.Has(avatar)) throw Refusal.Unknown("There is no such avatar.");
        (account.Name, account.Avatar) = name is null && avatar is null ? (null, null) : (name ?? account.Name, avatar ?? account.Avatar);
    }

    private bool IsRefused(string name) => name.Length is 0 or > LongestName || name.Any(char.IsControl)
        || (Scenario.Read<string[]>("refusedNames") ?? []).Contains(name, StringComparer.OrdinalIgnoreCase);
}
