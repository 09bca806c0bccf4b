namespace Noxa.Tests.Backend;

/// <summary>The documents of a device that can be killed at any save: from then on nothing is kept.</summary>
internal sealed class MortalStore : IStatePersistence
{
    private readonly Dictionary<string, string> kept = [];
    private readonly List<Action> whenKept = [];
    private Dictionary<string, string>? pact;
    private int savesLeft = int.MaxValue;

    public bool IsDead => savesLeft < 1;

    /// <param name="saves">So many still succeed.</param>
    public void DieAfter(int saves) => savesLeft = saves + 1;

    public void Rise()
    {
        savesLeft = int.MaxValue;
        pact = null;
        whenKept.Clear();
    }

    public string? Load(string name) => pact?.GetValueOrDefault(name) ?? kept.GetValueOrDefault(name);

    public void Save(string name, string state)
    {
        if (pact is not null) pact[name] = state;
        else if (kept.GetValueOrDefault(name) != state && Lives()) kept[name] = state;
    }

    public void Together(Action work)
    {
        if (pact is not null)
        {
            work();
            return;
        }
        pact = [];
        try
        {
            work();
        }
        finally
        {
            var agreed = pact;
            pact = null;
            bool changes = agreed.Any(document => kept.GetValueOrDefault(document.Key) != document.Value);
            if (!changes || Lives())
                foreach (var (name, state) in agreed) kept[name] = state;
            Action[] waiting = [.. whenKept];
            whenKept.Clear();
            if (!IsDead)
                foreach (var next in waiting) next();
        }
    }

    public void WhenKept(Action work)
    {
        if (pact is not null) whenKept.Add(work);
        else if (!IsDead) work();
    }

    public void Remove(string name) => kept.Remove(name);

    public void ClearAll() => kept.Clear();

    public IEnumerable<string> List() => [.. kept.Keys];

    public bool Exists(string name) => kept.ContainsKey(name);

    private bool Lives() => savesLeft == int.MaxValue || --savesLeft > 0;
}
