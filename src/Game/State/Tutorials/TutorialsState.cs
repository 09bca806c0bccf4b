/*
 * Keeps the names of finished tutorials in a set, which the constructor reads from the cache and
 * each SetDone writes back whole.
 */
namespace Noxa;

public sealed class TutorialsState : ITutorialsState
{
    public const string CacheName = "Noxa.Tutorials.dat";
    private const string ListKey = "Tutorials";

    private readonly StateDocument Document;
    private readonly HashSet<string> TutorialsBeaten;

    public TutorialsState(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        TutorialsBeaten = [.. Document.Load("Failed to load tutorials cache.")[ListKey].Items.Select(name => name.AsText)];
    }

    /// <summary>
    /// This is the live set and not a copy, so a caller that changes tutorials while going through
    /// them copies it first, as Tutorials does.
    /// </summary>
    public IEnumerable<string> AllTutorials => TutorialsBeaten;

    public bool IsDone(string name) => TutorialsBeaten.Contains(name);

    public void SetDone(string name, bool done)
    {
        if (done) TutorialsBeaten.Add(name);
        else TutorialsBeaten.Remove(name);
        Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(TutorialsBeaten.Select(beaten => (JsonNode)beaten)))));
    }
}
