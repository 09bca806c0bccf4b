namespace Noxa;

/// <summary>Keeps named documents across runs. It never looks inside a text.</summary>
public interface IStatePersistence
{
    /// <summary>The disk has refused some document its place.</summary>
    bool HasUnsaved => false;

    /// <summary>The document's text, or null when there is none that can be trusted.</summary>
    string? Load(string name);

    void Save(string name, string state);

    /// <summary>For what is saved often, and no loss after a power cut: does not wait for the disk.</summary>
    void Jot(string name, string state) => Save(name, state);

    /// <summary>
    /// Whatever the work saves and removes is kept as a whole: a program killed in the middle, or a disk that refuses one file, leaves all
    /// of it or nothing. Inside, a document may be saved more than once.
    /// </summary>
    void Together(Action work) => work();

    /// <summary>
    /// Runs once the disk has all that was saved until now: at once, after the work under way, or when the disk takes it at last.
    /// </summary>
    void WhenKept(Action work) => work();

    /// <summary>Tries once more what could not be saved.</summary>
    void SaveAgain() { }

    void Remove(string name);

    void ClearAll();

    IEnumerable<string> List();

    bool Exists(string name);
}
