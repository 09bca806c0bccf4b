namespace Noxa;

/// <summary>Keeps named documents across runs. It never looks inside a text.</summary>
public interface IStatePersistence
{
    /// <summary>A save has failed, and its document waits in memory.</summary>
    bool HasUnsaved => false;

    /// <summary>The document's text, or null when there is none that can be trusted.</summary>
    string? Load(string name);

    void Save(string name, string state);

    /// <summary>For what is saved often, and no loss after a power cut: does not wait for the disk.</summary>
    void Jot(string name, string state) => Save(name, state);

    /// <summary>Tries once more what could not be saved.</summary>
    void SaveAgain() { }

    void Remove(string name);

    void ClearAll();

    IEnumerable<string> List();

    bool Exists(string name);
}
