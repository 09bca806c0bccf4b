namespace Noxa;

/// <summary>Gathers the documents that a piece of work saves, so that a store can keep them as a whole.</summary>
/// <param name="keep">Gets the last text of each, when the outermost work is done.</param>
public sealed class Pact(Action<Dictionary<string, string>> keep)
{
    private readonly List<Action> whenKept = [];

    /// <summary>What the work under way has saved so far; none without such work.</summary>
    public Dictionary<string, string>? Agreed { get; private set; }

    public void Together(Action work)
    {
        if (Agreed is not null)
        {
            work();
            return;
        }
        Agreed = [];
        try
        {
            work();
        }
        finally
        {
            var agreed = Agreed;
            Agreed = null;
            keep(agreed);
            Action[] waiting = [.. whenKept];
            whenKept.Clear();
            foreach (var next in waiting) next();
        }
    }

    public void WhenKept(Action work)
    {
        if (Agreed is null) work();
        else whenKept.Add(work);
    }
}
