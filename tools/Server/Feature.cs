namespace Noxa.Server;

/// <summary>
/// One subject of the server. Every subclass is found and made by itself, so a new subject is a new file. Calls are answered one at a time.
/// A feature keeps nothing that changes in fields: what is in <see cref="Notes"/> is stored, and undone when a call is refused.
/// </summary>
public abstract class Feature
{
    public Realm Realm { get; internal set; } = null!;

    protected Catalogue Catalogue => Realm.Catalogue;

    protected Scenario Scenario => Realm.Scenario;

    protected DateTime Now => Realm.Now;

    /// <summary>Names its addresses. Called once at each start, before any call comes.</summary>
    public virtual void Map(Routes routes)
    {
    }

    /// <summary>Checks the tokens of other services that came with a login.</summary>
    public virtual IEnumerable<Identity> Identify(Call login) => [];

    /// <summary>How soon it reports, compared with the others: of what wants a popup, only the first gets one.</summary>
    public virtual Turn TurnOf(Account account) => Turn.Offer;

    /// <summary>The events that it has for this answer, beside those that wait in the account.</summary>
    public virtual IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion) => [];

    /// <summary>Adds its members to the record of the user.</summary>
    public virtual void Describe(PlayerCall call, Dictionary<string, object?> user)
    {
    }

    /// <summary>A synchronization or the end of a level has come, and its wins are booked.</summary>
    public virtual void OnPlayed(PlayerCall call)
    {
    }

    public virtual void OnWon(Account account, Win win)
    {
    }

    /// <summary>The player has paid gold for it.</summary>
    public virtual void OnBought(Account account, Item item)
    {
    }

    /// <summary>The player has paid money for it, and has its gold.</summary>
    public virtual void OnPaid(Account account, int goldProduct)
    {
    }

    /// <summary>The player has earned it. Apart from gold, a device keeps such things by itself.</summary>
    public virtual void OnGiven(Account account, Item item)
    {
    }

    protected int LevelOf(Account account) => Realm.Feature<Progress>().CurrentLevel(account);

    /// <summary>The feature's section of the scenario, if the player has come to the level that it names.</summary>
    protected T? PlanFor<T>(Account account, string section) where T : Plan =>
        Scenario.Read<T>(section) is { } plan && LevelOf(account) >= plan.FromLevel ? plan : null;

    /// <summary>Whether its popup may come now.</summary>
    protected bool TakeTurn(Account account) => Realm.Feature<Pace>().GiveTurn(account);

    /// <summary>Whether the game shall hear of it: whenever it asks for all, and after each level until its popup has come.</summary>
    protected static bool IsDue(Run run, Occasion occasion) =>
        occasion == Occasion.Everything || (occasion == Occasion.LevelEnd && !run.IsAnnounced);

    /// <summary>Where the game shall show it: once in a popup, when its turn has come, and else only on the map.</summary>
    protected string Announce(Account account, Run run)
    {
        if (run.IsAnnounced || !TakeTurn(account)) return "map";
        run.IsAnnounced = true;
        return "all";
    }

    /// <summary>For control calls, which make no sense without it.</summary>
    protected T Require<T>(string section) => Scenario.Read<T>(section) ?? throw Refusal.Unknown($"The scenario has no '{section}'.");
}
