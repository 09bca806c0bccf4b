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

    /// <summary>Won as nightmares, as the server's last word on the levels says.</summary>
    private Level[] hatsAtServer = [];

    /// <summary>Done here, but unknown to the server.</summary>
    private readonly HashSet<string> TutorialsDifference = [];

    /// <summary>The server has been told of them and has not answered yet.</summary>
    private readonly HashSet<string> tutorialsUnderWay = [];

    /// <summary>How the booster machine runs where no server says it.</summary>
    private SpecialBoostersEvent? ShippedMachine;

    public void InitWithOfflineData(JsonNode data, bool fullUpdate)
    {
        (InitializingOffline, OfflineFullUpdate) = (true, fullUpdate);
        Api.ParseAndTriggerResponse(data);
        InitializingOffline = false;
        if (Services.Player.Id.IsValid) return;
        // No server has ever set a limit for this player: an update of the game may bring more levels.
        Services.Progress.UpdateRemoteLevelLimit(Services.Progress.LastLevel);
    }

    /// <summary>
    /// What the player holds is the server's last word, less what it doesn't know yet. While some call has no answer, nobody can tell
    /// which of the two its gold is in, and the device's own figure stays.
    /// </summary>
    public override void HandleUser(UserDto user)
    {
        var player = Services.Player;
        int gold = (HasAllAnswers ? user.Gold - Services.OfflineStore.CalcSpentGold() : null) ?? player.Gold;
        MergePlayer(user.Id ?? player.Id, gold, user.Paying ?? player.IsPaying, user.IsFan ?? player.IsFan);
        // What the call under way has told counts as this device's until the call is settled.
        var told = underWay?.Player == Book.Player ? underWay : null;
        var (coins, specialItems) = (told?.Coins ?? 0, told?.SpecialItems ?? 0);
        base.HandleUser(user with { Coins = user.Coins - coins, SpecialItems = user.SpecialItems - specialItems });
    }

    public void HandleInventory(InventoryItem[] inventory) =>
        // What the player owns is this device's business.
        Services.Coins.InventoryHandled = Services.SpecialItems.InventoryHandled = true;

    public void HandleTutorials(string[] tutorials)
    {
        TutorialsDifference.Clear();
        TutorialsDifference.UnionWith(Services.Tutorials.AllTutorials.Except(tutorials).Except(tutorialsUnderWay));
        foreach (string name in tutorials) Services.Tutorials.SetDone(name, true);
    }

    public void HandleProducts(Product[] products) =>
        StoreProducts(!InitializingOffline || OfflineFullUpdate || Services.Products.Count == 0 ? products : []);

    public void HandleFriendProfiles(FriendProfileDto[] profiles)
    {
        var (ownId, isConnected) = (Services.Player.Id, Services.Facebook.IsLoggedIn);
        foreach (var gone in Services.Profiles.AllProfiles.Except(profiles.Select(profile => profile.Id).Append(ownId)).ToArray())
            Services.Profiles.Remove(gone);
        profiles =
            [.. profiles.Select(each => each.Id == ownId && each.HatCount is { } told ? each with { HatCount = CountHats(told) } : each)];
        MergeFriends(profiles, friend => PlayerProfiles.CanMergeProfile(ownId, isConnected, friend.Id, friend.Extra));
    }

    public void HandleEvents(Event[] events)
    {
        var wanted = Array.FindAll(events, e => Services.Facebook.IsLoggedIn || !Services.Facebook.IsEventRelated(e.Id));
        // What a server has said of the machine must not be overruled at the next start.
        if (InitializingOffline && Services.HasServer) wanted = Array.FindAll(wanted, e => e is not SpecialBoostersEvent);
        if (InitializingOffline) ShippedMachine = wanted.OfType<SpecialBoostersEvent>().FirstOrDefault() ?? ShippedMachine;
        EventsOnSync.Clear();
        EventsOnSync.UnionWith(wanted.Select(e => e.Id));
        TakeEvents(wanted);
    }

    public void HandleSpecialBoosters(SpecialBoostersDto? dto)
    {
        // The machine runs on this device.
    }

    /// <summary>The answer may have been written before the latest were won.</summary>
    private int CountHats(int told)
    {
        int untold = Services.Progress.GetPendingNightmareWins().Except(hatsAtServer).Count();
        return Math.Clamp(Services.Progress.CountNightmareHats() ?? 0, told, told + untold);
    }
}
