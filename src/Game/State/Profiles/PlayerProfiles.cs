/*
 * Answers questions about people from State, the dictionary that loading and all changes work on
 * too. Lookups by id go through Find, whose null for an unknown id each method turns into its own
 * empty answer, such as Level.Invalid or CUSTOM.
 */
using System.Text;

namespace Noxa;

public sealed partial class PlayerProfiles : IPlayerProfilesState
{
    public delegate void PlayerProfilesUpdatedCallback();

    public delegate void FacebookLifeSendedCallback(PlayerId id);

    /// <summary>How the player is called before anybody has given them a name.</summary>
    private const string DefaultName = "Player";

    public static IPlayerProfiles? instance;

    /// <summary>
    /// Keeps the order in which profiles were added; saving and loading follow it, so it outlasts a
    /// restart.
    /// </summary>
    private readonly OrderedDictionary<PlayerId, FriendProfile> State = [];

    /// <summary>Raised after every save.</summary>
    public static event PlayerProfilesUpdatedCallback? OnUpdated;

    public static event FacebookLifeSendedCallback? OnLifeSended;

    public IReadOnlyList<PlayerId> AllProfiles => new ReadOnlyCollectionWrapper<PlayerId>(State.Keys);

    /// <summary>
    /// Builds a new list at each call, so State may change while a caller walks through it.
    /// </summary>
    public IReadOnlyList<PlayerId> AllNonExtraProfiles => [.. State.Where(entry => !entry.Value.Extra).Select(entry => entry.Key)];

    /// <summary>
    /// Without the social network only extras and the player's own profile pass; an invalid id
    /// fails in every case.
    /// </summary>
    public static bool CanMergeProfile(PlayerId playerId, bool fbConnected, PlayerId friendId, bool extra) =>
        friendId.IsValid && (fbConnected || extra || friendId == playerId);

    public bool CanSendLifeToId(PlayerId id) =>
        !GetExtraForId(id) && !(bool)CookieManager.instance?.Get(SendLifeCookie.CreateKey(id.ToString()));

    public FacebookId GetFacebookIdForId(PlayerId id) => Find(id)?.FacebookId ?? FacebookId.Invalid;

    /// <summary>
    /// Searches in the order of State, so the first profile wins if two share a Facebook id.
    /// </summary>
    public PlayerId GetIdForFacebookId(FacebookId facebookId)
    {
        foreach (var (id, profile) in State)
            if (profile.FacebookId == facebookId) return id;
        return PlayerId.Invalid;
    }

    public string? GetNameForId(PlayerId id) => Find(id)?.Name;

    /// <summary>The first word; some names begin with an emoji.</summary>
    public string? GetFirstNameForId(PlayerId id)
    {
        string[]? parts = GetNameForId(id)?.Split(' ');
        // "★ Player One" gives "Player", as the star has no letter or digit. If no part has one,
        // the first part is taken; Split returns at least one, even for an empty name.
        return parts is null ? null : Array.Find(parts, part => part.EnumerateRunes().Any(Rune.IsLetterOrDigit)) ?? parts[0];
    }

    public string? GetAvatarUrl(PlayerId id) => Find(id)?.AvatarUrl;

    public int? GetHatCountForId(PlayerId id) => Find(id)?.HatCount;

    public Level GetProgressForId(PlayerId id) => Find(id)?.CurrentLevels is [var level, ..] ? level : Level.Invalid;

    public bool GetExtraForId(PlayerId id) => Find(id)?.Extra ?? false;

    public AvatarType GetAvatarType(PlayerId id) => Find(id)?.AvatarType ?? AvatarType.CUSTOM;

    public IEnumerable<FacebookId> GetAllFacebookIdsExcept(PlayerId localPlayer) =>
        [.. State.Where(entry => entry.Key != localPlayer && entry.Value.FacebookId.IsValid).Select(entry => entry.Value.FacebookId)];

    /// <summary>
    /// Only raises the event; State stays as it is and nothing is saved.
    /// </summary>
    public void OnSendLifeToId(PlayerId id) => OnLifeSended?.Invoke(id);

    private FriendProfile? Find(PlayerId id) => State.GetValueOrDefault(id);
}
