using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>
/// What becomes of the server's answers: where it knows more it wins, and nothing that was reached on this device is lost.
/// </summary>
public sealed partial class LocalSession
{
    private bool InitializingOffline;

    /// <summary>The program is a new version, whose catalogue replaces the old one.</summary>
    private bool OfflineFullUpdate;

    /// <summary>The kinds that the latest events section brought.</summary>
    private readonly HashSet<EventId> EventsOnSync = [];

    /// <summary>Done here, but unknown to the server.</summary>
    private readonly HashSet<string> TutorialsDifference = [];

    private FriendProfileDto[]? PreviousProfiles;

    public void InitWithOfflineData(JsonNode data, bool fullUpdate)
    {
        (InitializingOffline, OfflineFullUpdate) = (true, fullUpdate);
        Api.ParseAndTriggerResponse(data);
        InitializingOffline = false;
        if (Services.Player.Id.IsValid) return;
        // No server has ever set a limit for this player: an update of the game may bring more levels.
        Services.Progress.UpdateRemoteLevelLimit(Services.Progress.LastLevel);
    }

    /// <summary>The server does not know yet what was bought without it.</summary>
    public override void HandleUser(UserDto user)
    {
        MergePlayer(user.Id, user.Gold - Services.OfflineStore.CalcSpentGold(), user.Paying, user.IsFan);
        base.HandleUser(user);
    }

    public void HandleInventory(InventoryItem[] inventory) =>
        // What the player owns is this device's business.
        Services.Coins.InventoryHandled = Services.SpecialItems.InventoryHandled = true;

    public void HandleTutorials(string[] tutorials)
    {
        TutorialsDifference.UnionWith(Services.Tutorials.AllTutorials.Except(tutorials));
        foreach (string name in tutorials) Services.Tutorials.SetDone(name, true);
    }

    public void HandleProducts(Product[] products)
    {
        if (!InitializingOffline || OfflineFullUpdate || Services.Products.Count == 0)
        {
            foreach (var product in products)
                Services.Products.Set(product.Id, product.Category, product.Name, product.Price, product.Amount, product.Level,
                    saveImmediately: false);
        }
        Services.Products.Save();
    }

    public void HandleGoldProducts(GoldProduct[] goldProducts)
    {
        foreach (var product in goldProducts) Services.GoldProducts.Set(product.Id, product);
        Services.GoldProducts.Save();
    }

    public void HandleFriendProfiles(FriendProfileDto[] profiles)
    {
        var (ownId, isConnected) = (Services.Player.Id, Services.Facebook.IsLoggedIn);
        foreach (var gone in Services.Profiles.AllProfiles.Except(profiles.Select(profile => profile.Id)).Where(id => id != ownId).ToArray())
            Services.Profiles.Remove(gone);
        bool hasNewFriends = profiles.Length > PreviousProfiles?.Length;
        PreviousProfiles = profiles;
        foreach (var friend in profiles)
        {
            if (!PlayerProfiles.CanMergeProfile(ownId, isConnected, friend.Id, friend.Extra)) continue;
            Services.Profiles.MergeProfile(
                friend.Id, friend.FacebookId, friend.Name, friend.FirstName, friend.Avatar, friend.HatCount, [friend.CurrentLevel],
                friend.Extra, saveImmediately: false);
        }
        Services.Profiles.RemoveInvalidProfiles(ownId, isConnected);
        TrackPlayerProfiles(hasNewFriends);
        Services.Facebook.QueueFriendsToValidation(Services.Profiles.GetAllFacebookIdsExcept(ownId));
    }

    public void HandleEvents(Event[] events)
    {
        EventsOnSync.Clear();
        foreach (var e in events)
        {
            if (!Services.Facebook.IsLoggedIn && Services.Facebook.IsEventRelated(e.Id)) continue;
            EventsOnSync.Add(e.Id);
            Services.Events.AddEvent(e, saveImmediately: false);
            Services.RewardTracker.TrackEvent(e);
            HandleSpecificEvent(e);
        }
        Services.Events.Save();
    }

    public void HandleToplist(Level level, ToplistEntryDto[] toplist) => Services.Toplists.Set(level, toplist);

    public void HandleSpeed(float speed) => Services.SpeedController.SetSpeed(speed);

    public void HandleAvatars(AvatarsDto avatars)
    {
        Services.Avatars.SetBaseUrl(avatars.BaseUrl);
        foreach (var avatar in avatars.Avatars) Services.Avatars.AddDefault(avatar.Url, avatar.Crc);
    }
}
