/*
 * Declares what can be asked of the server, and holds no code or state itself. IApiSession extends
 * it as the wire and ISession as the game's side, so a member changed here must be changed behind
 * both. The id only names the call; the outcome comes as a Result, where NoResponse leaves open
 * whether the server did the work. Calls whose answer carries more than that have a delegate type
 * of their own.
 */
namespace Noxa.Backend;

/// <summary>
/// All that can be asked of the server. Every call returns its id at once and reports later, on the main thread, to the callback; a
/// callback whose scene object has gone is not called any more.
/// </summary>
public interface IApi
{
    bool IsLoggedIn { get; }

    long AppUpdate(AppUpdateResponseDelegate? responseDelegate);

    long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate);

    long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate);

    /// <summary>
    /// The callback also gets the hash of the request and an error text, and either may be null.
    /// </summary>
    long BuyItem(GoldProductId itemId, string price, string currency, string? code, BuyItemResponseDelegate? responseDelegate);

    /// <summary>
    /// Finished alone doesn't prove that the server knows of the end: the callback's local flag
    /// tells whether it was kept on this device only.
    /// </summary>
    long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate);

    /// <summary>
    /// Gives neither id nor callback, so the caller can't learn whether the log arrived.
    /// </summary>
    void GameErrorLog(string errorLog);

    long Init(ResponseDelegate? responseDelegate);

    long InitialData(ResponseDelegate? responseDelegate);

    /// <summary>
    /// Without a social login fbData is passed empty, with both tokens null, for it is a struct;
    /// appleData is itself null.
    /// </summary>
    long Login(
        FacebookLoginData fbData, AppleLoginData? appleData, bool immediately, ResponseDelegate? responseDelegate,
        RequestInfoDelegate? requestInfoDelegate);

    long Poll(ResponseDelegate? responseDelegate);

    long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate);

    long Request(PlayerId senderId, IEnumerable<FacebookId> targetFbIds, ResponseDelegate? responseDelegate);

    long InviteRequest(PlayerId inviterId, PlayerId invitedId, ResponseDelegate? responseDelegate);

    long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate);

    long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate);

    /// <summary>
    /// DtoWriter.WriteSyncProgress writes such a progress as pairs: a level of number 12 with score
    /// 3400 becomes [12,3400].
    /// </summary>
    long Sync(
        bool allEvents, Level[] nightmareLevels, IReadOnlyDictionary<Level, int> progress, Level lastLevel, Level currentLevel,
        PlayerId playerId, int goldAmount, int coinsAmount, int specialItemsAmount, int secondsToUnlockNextLevel, string? reward,
        ResponseDelegate? responseDelegate, RequestInfoDelegate? requestInfoDelegate);

    long Toplist(Level level, ResponseDelegate? responseDelegate);

    long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate);

    long SpecialBoosters(int collected, bool resetNextRecharge, ResponseDelegate? responseDelegate);

    long GoldMine(bool collect, ResponseDelegate? responseDelegate);

    long Avatars(ResponseDelegate? responseDelegate);

    long InstallSource(string source, ResponseDelegate? responseDelegate);

    /// <summary>
    /// Reports no Result: the callback gets the request's hash, the bytes sent, the response code
    /// and the id of the call.
    /// </summary>
    long Profile(string? name, string? avatar, RequestInfoDelegate? requestInfoDelegate);

    long RequestCenter(bool get, ProductId itemId, int itemAmount, RequestCenterResponseDelegate? responseDelegate);

    long DebugResetGold(ResponseDelegate? responseDelegate);

    long DebugResetProgress(Level level, ResponseDelegate? responseDelegate, bool withRocket);

    long DebugResetNightmare(int hatCount, Level minLevel, ResponseDelegate? responseDelegate);

    long DebugRemoveDevice(ResponseDelegate? responseDelegate);

    long DebugResetTutorials(ResponseDelegate? responseDelegate);

    long DebugResetInvites(ResponseDelegate? responseDelegate);

    long AskForItem(ProductId itemId, ResponseDelegate? responseDelegate);

    long ClaimProduct(int position, ResponseDelegate? responseDelegate);

    long HelpFriend(ProductId itemId, PlayerId friendId, ResponseDelegate? responseDelegate);

    long DebugResetProfile(ResponseDelegate? responseDelegate);

    long DebugResetApple(ResponseDelegate? responseDelegate);

    long RemoveAccount(AccountRemovalType removalType, RemoveAccountResponseDelegate? responseDelegate);
}
