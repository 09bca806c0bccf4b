using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>Takes over what the server's answers bring, section by section.</summary>
public interface IResponseHandler
{
    /// <summary>All that the work saves belongs to one answer.</summary>
    void Together(Action work) => work();

    /// <summary>Runs once all that was saved until now is on the disk.</summary>
    void WhenKept(Action work) => work();

    /// <summary>The server has ended the session, and refused calls wait for a login.</summary>
    void LogInAgain();

    void HandleLogin(PlayerId userId);

    void HandleCurrentLevel(Level level, int secondsToUnlock);

    void HandleCurrentLevelForPlayerProfile(Level level);

    void HandleEvents(Event[] events);

    void HandleFriendProfiles(FriendProfileDto[] profiles);

    void HandleGoldProducts(GoldProduct[] goldProducts);

    void HandleInventory(InventoryItem[] inventory);

    void HandleProducts(Product[] products);

    void HandleProgress(LevelProgressDto[] progress);

    void HandleToplist(Level level, ToplistEntryDto[] toplist);

    /// <param name="tutorials">The names of those that are done.</param>
    void HandleTutorials(string[] tutorials);

    void HandleUniverse(LevelDefinitionDto[] universe);

    void HandleUser(UserDto user);

    void HandleTexts(IReadOnlyDictionary<string, string> texts);

    void HandleCurrentGameResult(bool win, LevelProgressDto currentGameResult);

    void HandleSpeed(float speed);

    /// <summary>Before all other sections.</summary>
    void PreHandleABTests(IReadOnlyDictionary<string, ABTest> abTests);

    /// <summary>After all other sections, if there are tests.</summary>
    void PostHandleABTests();

    /// <param name="dto">Nothing when the player has no machine.</param>
    void HandleSpecialBoosters(SpecialBoostersDto? dto);

    void HandleGoldMine(GoldMineDto goldMine);

    void HandleAvatars(AvatarsDto avatars);

    void HandleRequests(RequestDto[] requests);

    void HandleNextRequests(NextRequestDto[] nextRequests);
}
