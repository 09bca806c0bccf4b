/*
 * Keeps the list of the game's own pictures and finds sprites by address, player or Facebook id.
 * The constructor restores the list and base address from the saved document, then starts the
 * routine that fills the atlases. SetBaseUrl and AddDefault change these values and write the
 * whole document at once, so the next run can begin without the server. Lookups only read the
 * atlases and never start a download.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Packs the pictures of each kind into one texture, so that a map full of friends is drawn at once.</summary>
public sealed partial class PlayerAvatars : IPlayerAvatars
{
    public const string CacheName = "Noxa.PlayerAvatarsState.dat";
    private const string UrlKey = "url", AvatarsKey = "avatars", CrcKey = "crc";
    /// <summary>
    /// The size decides how many fit into an atlas 2048 wide: 2048 / 167 = 12 a side, so 144 of the
    /// game's own, and 2048 / 64 = 32 a side, so 1024 others.
    /// </summary>
    private const int InGameSize = PlayerAvatarsCache.ShownSide, ExternalSize = 64;

    public static IPlayerAvatars? instance;

    private readonly PlayerAvatarsCache AvatarCache;
    private readonly IRoutineHost RoutineHost;
    private readonly ISession Session;
    private readonly IPlayerProfiles PlayerProfiles;
    private readonly IReachability Reachability;
    private readonly ITrackingEvents Tracking;
    private readonly StateDocument Document;
    private readonly AvatarAtlas InGameAtlas, ExternalAtlas;
    /// <summary>
    /// The order matters: when there are more pictures than room, only the first ones listed are
    /// loaded.
    /// </summary>
    private readonly OrderedDictionary<string, string> InGameAvatarsUrlToCrc = [];
    /// <summary>
    /// Empty means that no list has come yet, and both loaders wait for as long as it is.
    /// </summary>
    private string BaseUrl;

    public PlayerAvatars(
        PlayerAvatarsCache cache, IRoutineHost routineHost, ISession session, IPlayerProfiles profiles, IReachability reachability,
        IStatePersistence persistence, ITrackingEvents tracking)
    {
        (AvatarCache, RoutineHost, Session, PlayerProfiles) = (cache, routineHost, session, profiles);
        (Reachability, Tracking, Document) = (reachability, tracking, new StateDocument(CacheName, persistence));
        (InGameAtlas, ExternalAtlas) = (new AvatarAtlas(InGameSize, AnnounceAtlas), new AvatarAtlas(ExternalSize, AnnounceAtlas));
        var kept = Document.Load("Failed to load the list of avatars.");
        BaseUrl = kept[UrlKey].AsText;
        foreach (var avatar in kept[AvatarsKey]) InGameAvatarsUrlToCrc[avatar[UrlKey].AsText] = avatar[CrcKey].AsText;
        // Started last, because the routine uses the atlases and the restored list.
        routineHost.HostRoutine(AskForInGameAvatars());
    }

    public event Action? OnAtlasUpdated;

    public IReadOnlyDictionary<string, string> AllInGameAvatars => InGameAvatarsUrlToCrc;

    public bool IsReady() => BaseUrl != "";

    public void SetBaseUrl(string baseUrl)
    {
        BaseUrl = baseUrl;
        Save();
    }

    public void AddDefault(string url, string crc)
    {
        // A known address gets the new checksum but keeps its place in the order.
        InGameAvatarsUrlToCrc[url] = crc;
        Save();
    }

    /// <summary>
    /// Null also while a picture is still loading, so callers ask again after OnAtlasUpdated.
    /// </summary>
    public Sprite? Get(string? url) => string.IsNullOrEmpty(url) ? null : InGameAtlas.Get(url) ?? ExternalAtlas.Get(url);

    public Sprite? Get(PlayerId id) => Get(PlayerProfiles.GetAvatarUrl(id));

    public Sprite? Get(FacebookId id) => id.IsValid ? Get(PlayerProfiles.GetIdForFacebookId(id)) : null;

    public string GetFBAvatarUrl(FacebookId id, int resolution) => PlayerProfiles.GetFBAvatarUrl(id, resolution);

    /// <summary>
    /// Null unless the player's picture is external and a valid Facebook id is known; the loaders
    /// then have no second address to try.
    /// </summary>
    public string? GetFallbackFBAvatarUrl(PlayerId id, int resolution) =>
        IsExternal(id) && PlayerProfiles.GetFacebookIdForId(id) is { IsValid: true } person ? GetFBAvatarUrl(person, resolution) : null;

    private bool IsExternal(PlayerId id) => PlayerProfiles.GetAvatarType(id) == AvatarType.EXTERNAL;

    private void AnnounceAtlas() => OnAtlasUpdated?.Invoke();

    /// <summary>
    /// Must write the same keys that the constructor reads.
    /// </summary>
    private void Save() => Document.Save(JsonNode.NewObject((UrlKey, BaseUrl), (AvatarsKey, JsonNode.NewArray(
        InGameAvatarsUrlToCrc.Select(avatar => JsonNode.NewObject((UrlKey, avatar.Key), (CrcKey, avatar.Value)))))));
}
