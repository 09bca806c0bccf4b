/*
 * Turns entries of the scenario into events. The section "standing" goes out whenever the game
 * asks for everything, and "once" after a level, with the ids already told kept in the account's
 * notes. The control call skips both and puts its event straight among those waiting in the
 * addressed accounts.
 */
using System.Text.Json.Nodes;

namespace Noxa.Server;

/// <summary>Events without rules: those that the scenario repeats in each run, those that it tells once, and any that is queued.</summary>
public sealed class Announcements : Feature
{
    public override void Map(Routes routes) => routes.Control("event", call =>
    {
        var news = new GameEvent(call.Int("id"), call["data"] is null ? null : call.Json<JsonObject>("data"));
        foreach (var account in Realm.Addressees(call)) account.Waiting.Add(news);
    });

    public override Turn TurnOf(Account account) => Turn.Gift;

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        int level = LevelOf(call.Account);
        var told = call.Account.Notes.Of<Told>().Ids;
        // The order of the three tests matters: an entry already told uses up no turn, and one
        // that gets no turn is not noted, so it is tried again after a later level.
        return occasion switch
        {
            Occasion.Everything => Due("standing"),
            Occasion.LevelEnd => Due("once").Where(news =>
                !told.Contains(news.Id) && TakeTurn(call.Account) && told.Add(news.Id)),
            _ => [],
        };

        IEnumerable<GameEvent> Due(string section) =>
            from entry in Scenario.Read<Entry[]>(section) ?? [] where level >= entry.FromLevel && level <= entry.ToLevel
            select new GameEvent(entry.Id, InsertAddress(entry.Data));
    }

    /// <summary>
    /// Replacing in the serialized text finds the placeholder at any depth, and leaves the
    /// scenario's own data as it was.
    /// </summary>
    private object? InsertAddress(JsonObject? data) =>
        data is null ? null : JsonObject.Parse(data.ToJsonString().Replace("{server}", Realm.Url, StringComparison.Ordinal));

    private sealed record Entry(int Id, JsonObject? Data = null, int FromLevel = 0, int ToLevel = int.MaxValue);

    private sealed class Told
    {
        public HashSet<int> Ids { get; init; } = [];
    }
}
