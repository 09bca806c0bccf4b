/*
 * Adds one unticked entry per friend beneath its own transform; they get no list, so nobody hears
 * of a tick.
 */
namespace Noxa;

/// <summary>Lists friends, only to be read.</summary>
public sealed class FriendsListPopulator : Component
{
    public Template? EntryTemplate;

    public void Configure(IEnumerable<PlayerId> friendIds)
    {
        foreach (var friend in friendIds.Where(id => id != Player.instance?.Id))
            EntryTemplate!.Instantiate<FriendListEntryConfigurator>(Transform).Configure(null, friend, selected: false, matching: true);
    }
}
