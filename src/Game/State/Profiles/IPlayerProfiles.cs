namespace Noxa;

/// <summary>The people whom the game shows: friends, and the player. Whoever is asked for an unknown id gives nothing.</summary>
public interface IPlayerProfiles
{
    IReadOnlyList<PlayerId> AllProfiles { get; }

    IReadOnlyList<PlayerId> AllNonExtraProfiles { get; }

    /// <summary>Friends get one life a day.</summary>
    bool CanSendLifeToId(PlayerId id);

    FacebookId GetFacebookIdForId(PlayerId id);

    PlayerId GetIdForFacebookId(FacebookId facebookId);

    string? GetNameForId(PlayerId id);

    /// <summary>The name up to its first space.</summary>
    string? GetFirstNameForId(PlayerId id);

    string? GetAvatarUrl(PlayerId id);

    int? GetHatCountForId(PlayerId id);

    Level GetProgressForId(PlayerId id);

    bool GetExtraForId(PlayerId id);

    void OnSendLifeToId(PlayerId id);

    /// <summary>Moves a profile to the id that the server has given its player.</summary>
    void UpdatePlayerProfile(PlayerId id, PlayerId newId);

    /// <summary>Makes the player's own profile when there is none of anybody.</summary>
    void CreatePlayerProfile(PlayerId id, int? hats);

    IEnumerable<FacebookId> GetAllFacebookIdsExcept(PlayerId localPlayer);

    void UpdateName(PlayerId id, string name);

    void UpdateAvatar(PlayerId id, string avatar);

    string GetFBAvatarUrl(FacebookId facebookId, int resolution);

    AvatarType GetAvatarType(PlayerId id);

    AvatarType GetAvatarTypeFromURL(string? url);
}
