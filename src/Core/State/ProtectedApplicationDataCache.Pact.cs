namespace Noxa;

/// <summary>
/// Documents that are kept together or not at all: first all of them go into one file, then each into its own. A start that finds the one
/// file goes on from there.
/// </summary>
public sealed partial class ProtectedApplicationDataCache
{
    private const string PactName = "Together.dat";

    private readonly Pact pact;

    public void Together(Action work) => pact.Together(work);

    public void WhenKept(Action work) => pact.WhenKept(work);

    private void Keep(Dictionary<string, string> agreed)
    {
        string path = CachePath + PactName;
        var changed = agreed.Where(document => onDisk.GetValueOrDefault(document.Key) != document.Value).ToArray();
        if (changed.Length > 1 && !SavedData.IsGivenUp)
        {
            var all = JsonNode.NewObject();
            foreach (var (name, state) in changed) all.Add(name, state);
            Attempt.Disk(() => SafeFile.Replace(path, SaveProtected(PactName, all.ToString()), toDisk: true));
        }
        foreach (var (name, state) in agreed) Save(name, state);
        // Whatever the disk has refused waits in memory; an old pact must not come back over what is saved later.
        if (changed.Length > 1) Attempt.Disk(() => File.Delete(path));
    }

    private void FinishPact() => Attempt.Disk(() =>
    {
        string path = CachePath + PactName;
        if (SafeFile.ReadIfThere(path) is not { } data) return;
        if (LoadProtected(PactName, data) is { } text)
            foreach (var (name, state) in JsonNode.Parse(text).Members) Save(name, state.AsText);
        File.Delete(path);
    });
}
