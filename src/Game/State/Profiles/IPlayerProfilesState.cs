namespace Noxa;

public interface IPlayerProfilesState : IPlayerProfiles
{
    void AddHats(PlayerId id, int amount);

    void SetProgress(PlayerId id, Level level);

    void MergeProfile(
        PlayerId id, FacebookId facebookId, string? name, string? firstName, string? avatar, int? hatCount,
        IEnumerable<Level>? currentLevels, bool extra, bool saveImmediately);

    /// <summary>Drops friends who are none without the social network.</summary>
    void RemoveInvalidProfiles(PlayerId localPlayerId, bool fbConnected);

    /// <summary>Does not save.</summary>
    void Remove(PlayerId id);
}
