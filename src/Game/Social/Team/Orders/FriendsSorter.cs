/*
 * Orders player ids by the level in their profiles, highest first, with names settling ties.
 */
namespace Noxa;

public interface IFriendsSorter
{
    /// <summary>Who has come furthest stands first.</summary>
    IReadOnlyList<PlayerId> SortFriends(IEnumerable<PlayerId> ids);
}

public sealed class FriendsSorter(IPlayerProfiles profiles) : IFriendsSorter
{
    public IReadOnlyList<PlayerId> SortFriends(IEnumerable<PlayerId> ids) =>
        [.. ids.OrderByDescending(id => profiles.GetProgressForId(id).ToInt()).ThenBy(profiles.GetNameForId, NameOrder.Instance)];
}
