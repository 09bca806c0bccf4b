namespace Noxa;

/// <summary>Keeps named documents across runs. It never looks inside a text.</summary>
public interface IStatePersistence
{
    /// <summary>The document's text, or null when there is none that can be trusted.</summary>
    string? Load(string name);

    void Save(string name, string state);

    void Remove(string name);

    void ClearAll();

    IEnumerable<string> List();

    bool Exists(string name);
}
