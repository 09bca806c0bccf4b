/*
 * Loads profiles into State, changes them there and writes them back. Changes to a single known
 * profile go through Change, which finds it, applies the action and saves; the other methods work
 * on State directly. Save writes the whole list and then raises OnUpdated, so what Remove or a
 * merge without saving has done is neither stored nor announced until a later save.
 */
namespace Noxa;

/// <summary>How profiles come, change and go, and the document that keeps them.</summary>
public sealed partial class PlayerProfiles
{
    public const string CacheName = "Noxa.PlayerProfiles.dat";
    private const string ListKey = "PlayerProfiles";

    private readonly StateDocument Document;

    /// <param name="ownId">The player's own profile stays without a social network too.</param>
    public PlayerProfiles(IStatePersistence persistence, PlayerId ownId)
    {
        Document = new StateDocument(CacheName, persistence);
        foreach (var item in Document.Load("Failed to load player profile cache.")[ListKey])
        {
            var id = new PlayerId(item["Id"].AsLong);
            // Without a valid id only the profile with the default name is kept, which is the
            // player's before the server has given an id. The player's own is kept as it is;
            // others need both a name and a Facebook id.
            bool isWhole = !id.IsValid ? item["Name"].AsText == DefaultName
                : id == ownId || (item["Name"].AsText != "" && item["FacebookId"].AsText != "");
            if (isWhole) UpdateAvatarData(State[id] = FriendProfile.FromJson(item));
        }
    }

    public void AddHats(PlayerId id, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        // A missing count starts at 0, so adding 3 to nothing gives 3.
        Change(id, profile => profile.HatCount = (profile.HatCount ?? 0) + amount);
    }

    public void SetProgress(PlayerId id, Level level) => Change(id, profile => profile.CurrentLevels = [level]);

    public void UpdateName(PlayerId id, string name) => Change(id, profile => profile.Name = name);

    public void UpdateAvatar(PlayerId id, string avatar) => Change(id, profile =>
    {
        profile.AvatarUrl = avatar;
        UpdateAvatarData(profile);
    });

    public void MergeProfile(
        PlayerId id, FacebookId facebookId, string? name, string? firstName, string? avatar, int? hatCount,
        IEnumerable<Level>? currentLevels, bool extra, bool saveImmediately)
    {
        // A known profile is overwritten in place and keeps its position; a new one goes to the
        // end.
        if (Find(id) is not { } profile) State[id] = profile = new FriendProfile();
        (profile.FacebookId, profile.Name, profile.FirstName, profile.HatCount) = (facebookId, name, firstName, hatCount);
        (profile.AvatarUrl, profile.Extra) = (avatar ?? "", extra);
        profile.CurrentLevels = [.. currentLevels ?? []];
        UpdateAvatarData(profile);
        if (saveImmediately) Save();
    }

    public void RemoveInvalidProfiles(PlayerId localPlayerId, bool fbConnected)
    {
        var invalid =
            State.Where(entry => !CanMergeProfile(localPlayerId, fbConnected, entry.Key, entry.Value.Extra)).Select(entry => entry.Key);
        // The query reads State lazily, so the ids are copied before the loop removes entries from
        // it.
        foreach (var id in invalid.ToArray()) State.Remove(id);
        Save();
    }

    public void Remove(PlayerId id) => State.Remove(id);

    public void UpdatePlayerProfile(PlayerId id, PlayerId newId)
    {
        // A profile that already stands under newId wins, and the old one is dropped.
        if (Find(id) is { } profile) State.TryAdd(newId, profile);
        State.Remove(id);
        Save();
    }

    public void CreatePlayerProfile(PlayerId id, int? hats)
    {
        if (State.Count > 0) return;
        State[id] = new FriendProfile { Name = DefaultName, HatCount = hats };
        Save();
    }

    private void Change(PlayerId id, Action<FriendProfile> change)
    {
        // An unknown id changes nothing, and so neither saves nor raises the event.
        if (Find(id) is not { } profile) return;
        change(profile);
        Save();
    }

    private void Save()
    {
        Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(State.Select(entry => entry.Value.ToJson(entry.Key))))));
        OnUpdated?.Invoke();
    }
}
