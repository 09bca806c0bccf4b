namespace Noxa;

/// <summary>
/// Keeps documents together or not at all. What belongs together goes into one file first, and so does whatever a document's own place
/// refuses. That file, the pact, is the truth until all that it names have found their places, also for a later start.
/// </summary>
public abstract class PactPersistence : IStatePersistence
{
    private const string PactName = "Together.dat";

    /// <summary>By then every disk has also the names of its files for good.</summary>
    private const double SecondsUntilSettled = 60;

    /// <summary>The last text of each document that is not in its place yet. One without a text shall go.</summary>
    private readonly Dictionary<string, string?> open = [];

    /// <summary>These may be whole, and whoever saves one knows nothing of what it holds.</summary>
    private readonly HashSet<string> unreadable = [];

    /// <summary>The disk has refused these, and that is told.</summary>
    private readonly HashSet<string> refused = [];

    private readonly List<Action> whenKept = [];

    /// <summary>When each document was last saved, in seconds since the start.</summary>
    private readonly Dictionary<string, double> lastSaves = [];

    /// <summary>What the work under way has saved so far.</summary>
    private Dictionary<string, string?>? agreed;

    /// <summary>While there is a pact, nothing gets past it: a start would undo whatever is newer.</summary>
    private bool hasPact;

    /// <summary>The disk has the last text of each document, be it in the pact.</summary>
    private bool isKept = true;

    public bool HasUnsaved => open.Count > 0;

    /// <exception cref="UnreadableDocumentException">The document is there, but the disk keeps it back.</exception>
    public string? Load(string name)
    {
        if (IsChanged(name, out string? state)) return state;
        try
        {
            state = Read(name, out _);
            unreadable.Remove(name);
            return state;
        }
        catch (UnreadableDocumentException)
        {
            unreadable.Add(name);
            throw;
        }
    }

    public bool Exists(string name) => IsChanged(name, out string? state) ? state is not null : !Holds(name, null);

    public abstract IEnumerable<string> List();

    public void Save(string name, string state)
    {
        lastSaves[name] = Machine.Clock.RealtimeSinceStartup;
        Set(name, state, toDisk: true);
    }

    /// <summary>In a power cut, what nobody has waited for may take along the save that it has just replaced.</summary>
    public void Jot(string name, string state) => Set(name, state,
        toDisk: lastSaves.TryGetValue(name, out double last) && Machine.Clock.RealtimeSinceStartup - last < SecondsUntilSettled);

    public void Remove(string name) => Set(name, null, toDisk: true);

    public void Together(Action work)
    {
        if (agreed is not null)
        {
            work();
            return;
        }
        agreed = [];
        try
        {
            work();
        }
        finally
        {
            var all = agreed;
            agreed = null;
            foreach (var (name, state) in all) Open(name, state);
            SaveAgain();
        }
    }

    public void WhenKept(Action work)
    {
        if (agreed is null && isKept) work();
        else if (!whenKept.Contains(work)) whenKept.Add(work);
    }

    public void SaveAgain()
    {
        if (SavedData.IsGivenUp) return;
        // One alone needs no pact, if only its place takes it.
        if (!isKept) isKept = (!hasPact && open.Count == 1 && PlaceAll()) || MakePact();
        if (isKept && PlaceAll() && hasPact) hasPact = !TryWrite(PactName, null);
        while (isKept && agreed is null && whenKept is [var next, ..])
        {
            whenKept.RemoveAt(0);
            next();
        }
    }

    public void ClearAll()
    {
        agreed?.Clear();
        open.Clear();
        DeleteAll();
        (hasPact, isKept) = (!Holds(PactName, null), true);
    }

    /// <summary>Goes on from where the last run was stopped. Nothing may be read before.</summary>
    protected void Resume()
    {
        if (Read(PactName, out var made) is not { } pact) return;
        if (JsonNode.TryParse(pact, out var all) && all.Members.All(member => member.Value.Kind is JsonKind.Text or JsonKind.Null))
        {
            if (!all.Members.Any(member => IsOvertaken(member.Key, member.Value.TextOrNone, made)))
                foreach (var (name, state) in all.Members) open[name] = state.TextOrNone;
        }
        else Logger.LogError($"'{PactName}' holds no documents, and goes.");
        hasPact = true;
        SaveAgain();
    }

    /// <param name="name">Of the document.</param>
    /// <param name="saved">When that text was written.</param>
    protected abstract string? Read(string name, out DateTime saved);

    /// <summary>Throws when the disk refuses.</summary>
    /// <param name="name">Of the document.</param>
    /// <param name="state">Null deletes it.</param>
    /// <param name="toDisk">Waits until not even a power cut can take it.</param>
    protected abstract void Write(string name, string? state, bool toDisk);

    /// <summary>Whether the document already has this text, or is missing if that is null.</summary>
    protected abstract bool Holds(string name, string? state);

    protected abstract void DeleteAll();

    /// <summary>
    /// Nothing gets past a pact. So if a document is newer than that and says something else, the pact was fulfilled long ago, and only a
    /// power cut has brought it back.
    /// </summary>
    private bool IsOvertaken(string name, string? state, DateTime made)
    {
        try
        {
            return (Read(name, out var saved) ?? "") != (state ?? "") && saved > made;
        }
        catch (UnreadableDocumentException)
        {
            return false;
        }
    }

    private bool IsChanged(string name, out string? state)
    {
        state = null;
        return agreed?.TryGetValue(name, out state) == true || open.TryGetValue(name, out state);
    }

    private void Set(string name, string? state, bool toDisk)
    {
        if (SavedData.IsGivenUp || unreadable.Contains(name)) return;
        if (agreed is not null)
        {
            agreed[name] = state;
            return;
        }
        if (!hasPact && open.Count == 0 && TryWrite(name, state, toDisk)) return;
        Open(name, state);
        SaveAgain();
    }

    private void Open(string name, string? state)
    {
        if (open.TryGetValue(name, out string? waiting) ? waiting == state : Holds(name, state)) return;
        open[name] = state;
        isKept = false;
    }

    private bool MakePact()
    {
        var all = JsonNode.NewObject();
        foreach (var (name, state) in open) all.Add(name, state is null ? JsonNode.Null : state);
        bool isMade = TryWrite(PactName, all.ToString());
        // Also a failed try may leave one that a start would find.
        hasPact = !Holds(PactName, null);
        return isMade;
    }

    private bool PlaceAll()
    {
        foreach (var (name, state) in open)
            if (TryWrite(name, state)) open.Remove(name);
        return open.Count == 0;
    }

    private bool TryWrite(string name, string? state, bool toDisk = true)
    {
        try
        {
            // Waiting for the disk costs milliseconds, and many stores save without a change.
            if (!Holds(name, state)) Write(name, state, toDisk);
            refused.Remove(name);
            return true;
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            if (refused.Add(name)) Logger.LogError($"'{name}' can't be saved: {error.Message}");
            return false;
        }
    }
}
