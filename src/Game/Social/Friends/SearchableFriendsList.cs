/*
 * Keeps the ticks as a set of ids apart from the entries on screen, so that a friend who is not
 * shown can still be ticked. Configure comes first: it fills the friends and builds the entries,
 * which Search then reuses for other friends. A tick travels from an entry's toggle through
 * IsSelected to Select, which updates the set and raises OnChanged.
 */
namespace Noxa;

/// <summary>Friends to be ticked. However many there are, it shows fifty: a search brings those who match to the top.</summary>
public sealed class SearchableFriendsList : Component
{
    private const int MostEntries = 50;

    public Template? EntryTemplate;

    /// <summary>Told when the list is filled and at every tick.</summary>
    public Action? OnChanged;

    private readonly List<FriendListEntryConfigurator> VisibleEntries = [];
    private readonly HashSet<PlayerId> Selected = [];
    private PlayerId[] Friends = [];

    public int Count => Friends.Length;

    public int SelectedCount => Selected.Count;

    /// <summary>Of those that it shows.</summary>
    public int TickedCount => VisibleEntries.Count(entry => entry.IsSelected);

    /// <summary>All are ticked at first. The player is never among them.</summary>
    public void Configure(IEnumerable<PlayerId> friendsIds)
    {
        Friends = [.. friendsIds.Where(id => id != Player.instance?.Id).Distinct()];
        Selected.Clear();
        foreach (var entry in VisibleEntries) entry.SceneObject.Destroy();
        VisibleEntries.Clear();
        foreach (var friend in Friends.Take(MostEntries))
        {
            VisibleEntries.Add(EntryTemplate!.Instantiate<FriendListEntryConfigurator>(Transform));
            VisibleEntries[^1].Configure(this, friend, selected: true, matching: true);
        }
        SelectAll(true);
    }

    public void SelectAll(bool selected)
    {
        if (selected) Selected.UnionWith(Friends);
        else Selected.Clear();
        // The set is up to date by now, so the Select call that each entry makes here changes
        // nothing and stays silent; listeners hear once, after the loop.
        foreach (var entry in VisibleEntries) entry.IsSelected = selected;
        OnChanged?.Invoke();
    }

    public void Select(PlayerId friendId, bool selected)
    {
        // Tells only of a real change. An id that is not among Friends cannot be ticked, which
        // keeps Selected a subset of them.
        if (selected ? Friends.Contains(friendId) && Selected.Add(friendId) : Selected.Remove(friendId)) OnChanged?.Invoke();
    }

    public void Search(string filter)
    {
        // The sort is stable: if only C of A, B and C matches, the order becomes C, A, B.
        var found = Friends.Select(id => (Id: id, Matches: NameOf(id).Contains(filter, StringComparison.OrdinalIgnoreCase)))
            .OrderByDescending(friend => friend.Matches);
        foreach (var (entry, friend) in VisibleEntries.Zip(found))
            entry.Configure(this, friend.Id, Selected.Contains(friend.Id), friend.Matches);
        OnChanged?.Invoke();
        GetComponentInParent<ScrollArea>()?.VerticalNormalizedPosition = 1;
    }

    public IEnumerable<PlayerId> GetSelected() => Friends.Where(Selected.Contains);

    private static string NameOf(PlayerId id) => PlayerProfiles.instance?.GetNameForId(id) ?? "";
}
