namespace Noxa;

public interface ITutorialsState
{
    /// <summary>The names of all that the player has finished.</summary>
    IEnumerable<string> AllTutorials { get; }

    bool IsDone(string name);

    void SetDone(string name, bool done);
}
