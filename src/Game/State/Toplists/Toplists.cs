namespace Noxa;

/// <summary>
/// Gives screens the list that is there at once, and asks the server for a newer one, which they find when they look again.
/// </summary>
public sealed class Toplists
{
    private const int None = -1;

    public static Toplists? instance;

    private readonly ISession Session;
    private readonly IReachability Reachability;
    private readonly IToplistState State;
    private readonly HashSet<Level> RequestedToplists = [];
    private IReadOnlyList<ToplistEntry>? hatToplist;

    public Toplists(ISession session, IReachability reachability, IToplistState state)
    {
        (Session, Reachability, State) = (session, reachability, state);
        PlayerProfiles.OnUpdated += OnProfilesUpdate;
    }

    public IReadOnlyList<ToplistEntry>? GetForLevel(Level level)
    {
        var entries = State.Get(level);
        if (Reachability.InternetReachable && State.IsExpired(level) && RequestedToplists.Add(level)) Request(level);
        return entries;
    }

    public IReadOnlyList<ToplistEntry>? GetForLevel(Level level, ToplistType type) =>
        type == ToplistType.Hats ? GetHatToplist() : GetForLevel(level);

    public IReadOnlyList<ToplistEntry> GetHatToplist() => hatToplist ??= CreateHatToplist();

    /// <returns>-1 for somebody who is not in the list.</returns>
    public int GetScoreFor(Level level, PlayerId friendId) =>
        GetForLevel(level)?.FirstOrDefault(entry => entry.Id == friendId)?.Score ?? None;

    /// <returns>Counted from 1; -1 for somebody who is not in the list.</returns>
    public int GetPlaceFor(Level level, PlayerId friendId)
    {
        foreach (var (i, entry) in (GetForLevel(level) ?? []).Index())
            if (entry.Id == friendId) return i + 1;
        return None;
    }

    public void DebugResetLocal() => State.Clear();

    private static ToplistEntry[] CreateHatToplist() => PlayerProfiles.instance is { } profiles
        ? [.. profiles.AllProfiles.Where(id => profiles.GetHatCountForId(id) is not null)
            .Select(id => new ToplistEntry(id, profiles.GetHatCountForId(id)!.Value)).OrderByDescending(entry => entry.Score)]
        : [];

    private void Request(Level level) => Session.Toplist(level, (_, _) => RequestedToplists.Remove(level));

    private void OnProfilesUpdate() => hatToplist = null;
}
