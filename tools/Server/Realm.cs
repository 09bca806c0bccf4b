namespace Noxa.Server;

/// <summary>The server's world, as its features see it.</summary>
public sealed class Realm
{
    internal Realm(ServerOptions options, Ledger ledger)
    {
        (Options, Ledger) = (options, ledger);
        Catalogue = new Catalogue(options.ContentFolder);
        Features =
        [
            .. typeof(Feature).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
                .OrderBy(type => type.Name).Select(type => (Feature)Activator.CreateInstance(type)!),
        ];
        foreach (var feature in Features) feature.Realm = this;
    }

    public ServerOptions Options { get; }

    public Catalogue Catalogue { get; }

    public Scenario Scenario => Options.Scenario;

    /// <summary>Replaced when a call is undone: hold on to nothing in it beyond a call.</summary>
    public Ledger Ledger { get; internal set; }

    public IReadOnlyList<Feature> Features { get; }

    /// <summary>The server's own address, with a slash at its end.</summary>
    public string Url { get; internal set; } = "";

    public DateTime Now => DateTime.UtcNow + Ledger.ClockShift;

    public IReadOnlyList<Account> Accounts => Ledger.Accounts;

    /// <summary>The accounts that somebody plays.</summary>
    public IEnumerable<Account> Players => Accounts.Where(account => account.Devices.Count > 0);

    public T Feature<T>() where T : Feature => Features.OfType<T>().Single();

    public Account Account(long id) =>
        Accounts.FirstOrDefault(account => account.Id == id) ?? throw Refusal.Unknown($"There is no player {id}.");

    /// <summary>The player that a control call names, or all of them.</summary>
    public IEnumerable<Account> Addressees(Call call) => call["player"] is null ? Players : [Account(call.Long("player"))];

    public Account OpenAccount()
    {
        var account = new Account { Id = Ledger.NextAccountId++ };
        Ledger.Accounts.Add(account);
        return account;
    }

    public void Give(Account account, params IEnumerable<Item> items)
    {
        foreach (var item in items)
        {
            if (item.Id == ProductId.GoldBar) account.Gold += item.Amount;
            foreach (var feature in Features) feature.OnGiven(account, item);
        }
    }

    /// <summary>Whole seconds, and none when the time has passed.</summary>
    public int SecondsUntil(DateTime time) => (int)Math.Clamp(Math.Ceiling((time - Now).TotalSeconds), 0, int.MaxValue);

    internal Session FindSession(Call call) => call.Cookie is null && Options.ServesBrowser
        ? Feature<Logins>().BrowserSession()
        : Ledger.Sessions.GetValueOrDefault(call.Cookie ?? "") ?? throw Refusal.Forbidden("Log in first.");
}
