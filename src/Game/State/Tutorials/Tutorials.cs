namespace Noxa;

/// <summary>
/// What the player has been shown already: tutorials, hints and introductions, each by a name that its owner chooses. They follow the
/// player to other devices, so the server hears of each.
/// </summary>
public sealed class Tutorials(ISession session, ITutorialsState state)
{
    public static Tutorials? instance;

    public IEnumerable<string> AllTutorials => state.AllTutorials;

    public bool IsDone(string name) => state.IsDone(name);

    public void SetDone(string name)
    {
        if (state.IsDone(name)) return;
        session.SetTutorial(name, null);
        state.SetDone(name, true);
    }

    /// <summary>For testers.</summary>
    public void SetNotDone(string name)
    {
        string[] finished = [.. state.AllTutorials];
        Reset();
        foreach (string other in finished)
            if (other != name) SetDone(other);
    }

    /// <summary>For testers.</summary>
    public void Reset()
    {
        foreach (string name in state.AllTutorials.ToArray()) state.SetDone(name, false);
        session.DebugResetTutorials(null);
    }
}
