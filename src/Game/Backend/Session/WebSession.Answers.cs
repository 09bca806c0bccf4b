using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>What the server says replaces what the browser had, lives and inventory too.</summary>
public sealed partial class WebSession
{
    public void LogInAgain()
    {
        // Only the page around the game can.
    }

    public void HandleLogin(PlayerId userId)
    {
        // The account comes with the user section.
    }

    public void HandleCurrentLevel(Level level, int secondsToUnlock)
    {
        // The progress section tells all of it.
    }

    public override void HandleUser(UserDto user)
    {
        user.MergeInto(Services.Player);
        base.HandleUser(user);
    }

    public void HandleEvents(Event[] events) => TakeEvents(events);

    public void HandleFriendProfiles(FriendProfileDto[] profiles) => MergeFriends(profiles, _ => true);

    public void HandleProducts(Product[] products) => StoreProducts(products);

    public void HandleInventory(InventoryItem[] inventory)
    {
        Services.Coins.InventoryHandled = Services.SpecialItems.InventoryHandled = true;
        foreach (var (product, amount) in inventory) Services.Inventory.SetItemAmount(product, Math.Max(0, amount));
    }

    public void HandleProgress(LevelProgressDto[] progress)
    {
        foreach (var (level, score, stars, nightmare, secondsToUnlock) in progress) Merge(level, score, stars, nightmare, secondsToUnlock);
        Services.Progress.Save();
    }

    public void HandleTutorials(string[] tutorials)
    {
        foreach (string name in tutorials) Services.Tutorials.SetDone(name, true);
    }

    public void HandleUniverse(LevelDefinitionDto[] universe)
    {
        foreach (var (level, type, timeLock, scores) in universe)
            Services.Universe.SetLevel(level, type, timeLock, scores, saveImmediately: false);
        Services.Universe.Save();
        Services.Progress.UpdateRemoteLevelLimit(new Level(universe.Length));
    }

    /// <summary>A server that has no machine for the player stops it.</summary>
    public void HandleSpecialBoosters(SpecialBoostersDto? dto)
    {
        if (dto is not null) Services.SpecialBoosters.SetupFromBackend(dto);
        else Services.SpecialBoosters.UpdateData(new SpecialBoostersEvent(EventId.SpecialBoosters) { State = SpecialBoostersState.Freeze });
    }
}
