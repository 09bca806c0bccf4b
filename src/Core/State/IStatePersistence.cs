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

    /// <summary>
    /// Whatever the work saves is kept as a whole: a program killed in the middle leaves all of it or nothing. Inside, a document may be
    /// saved more than once.
    /// </summary>
    void Together(Action work) => work();

    /// <summary>Runs once the document has the text that was saved last: at once, or when all that belongs together is kept.</summary>
    void WhenKept(Action work) => work();

    /// <summary>Tries once more what could not be saved.</summary>
    void SaveAgain() { }

    void Remove(string name);

    void ClearAll();

    IEnumerable<string> List();

    bool Exists(string name);
}
