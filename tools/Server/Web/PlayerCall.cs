namespace Noxa.Server;

/// <summary>A call of a known player, and the answer as it grows.</summary>
public sealed record PlayerCall : Call
{
    private readonly Realm realm;

    internal PlayerCall(Call call, Realm realm, Session session) : base(call)
    {
        (this.realm, Session) = (realm, session);
        Account = realm.Account(session.AccountId);
    }

    public Session Session { get; }

    public Account Account { get; }

    /// <summary>What the player has just won, at the end of a level.</summary>
    public Win? Win { get; set; }

    /// <summary>The members of the JSON object that goes back.</summary>
    public Dictionary<string, object?> Answer { get; } = [];

    /// <summary>The number of the level that the form names by its place.</summary>
    public int Level() => realm.Catalogue.Check(
        Noxa.Level.ToLevelNumber(Int("levelId", 1, Noxa.Level.LevelsPerEpisode), Int("episodeId", 1, Noxa.Level.LevelsPerWorld), 1));

    public void RequireOwnId(long id)
    {
        if (id != Account.Id) throw Refusal.Forbidden($"This is not the session of player {id}.");
    }

    /// <summary>Adds the events that are due, and the account as it stands after them.</summary>
    public void AddNews(Occasion occasion)
    {
        List<GameEvent> events = [];
        foreach (var feature in realm.Features.OrderBy(feature => feature.TurnOf(Account))) events.AddRange(feature.Report(this, occasion));
        events.AddRange(Account.Waiting);
        Account.Waiting.Clear();
        Answer["events"] = events;
        AddUser();
    }

    /// <summary>The record overwrites the game's gold, so there is none until the server has learnt how much that is.</summary>
    public void AddUser()
    {
        if (Account.KnowsGold) Answer["user"] = DescribeUser();
    }

    public Dictionary<string, object?> DescribeUser()
    {
        var user = new Dictionary<string, object?>
        {
            ["id"] = Account.Id, ["gold"] = Math.Max(0, Account.Gold), ["paying"] = Account.IsPaying,
        };
        foreach (var feature in realm.Features) feature.Describe(this, user);
        return user;
    }

    internal Response Run(Action<PlayerCall> book)
    {
        book(this);
        return Response.Json(Answer);
    }
}
