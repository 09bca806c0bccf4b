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

    /// <summary>The player has earned it. Apart from gold, a device keeps such things by itself.</summary>
    public virtual void OnGiven(Account account, Item item)
    {
    }
}

/// <param name="FormerScore">0 before the first win.</param>
/// <param name="IsFirst">The level was never won in that mode before.</param>
public sealed record Win(int Level, bool IsNightmare, int Score, int FormerScore, bool IsFirst);
