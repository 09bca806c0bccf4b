namespace Noxa.Tests.Backend;

/// <summary>The documents of a device that can be killed at any save: from then on nothing is kept.</summary>
internal sealed class MortalStore : IStatePersistence
{
    private readonly Dictionary<string, string> kept = [];
    private readonly Pact pact;
    private int savesLeft = int.MaxValue;

    public MortalStore() => pact = new Pact(Keep);

    public bool IsDead => savesLeft < 1;

    /// <param name="saves">So many still succeed.</param>
    public void DieAfter(int saves) => savesLeft = saves + 1;

    public void Rise() => savesLeft = int.MaxValue;

    public string? Load(string name) => pact.Agreed?.GetValueOrDefault(name) ?? kept.GetValueOrDefault(name);

    public void Save(string name, string state)
    {
        if (pact.Agreed is { } agreed) agreed[name] = state;
        else if (kept.GetValueOrDefault(name) != state && Lives()) kept[name] = state;
    }

    public void Together(Action work) => pact.Together(work);

    public void WhenKept(Action work) => pact.WhenKept(() =>
    {
        if (!IsDead) work();
    });

    public void Remove(string name) => kept.Remove(name);

    public void ClearAll() => kept.Clear();

    public IEnumerable<string> List() => [.. kept.Keys];

    public bool Exists(string name) => kept.ContainsKey(name);

    private void Keep(Dictionary<string, string> agreed)
    {
        bool changes = agreed.Any(document => kept.GetValueOrDefault(document.Key) != document.Value);
        if (changes && !Lives()) return;
        foreach (var (name, state) in agreed) kept[name] = state;
    }

    private bool Lives() => savesLeft == int.MaxValue || --savesLeft > 0;
}
