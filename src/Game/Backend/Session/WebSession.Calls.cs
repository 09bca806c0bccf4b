/*
 * Hands the calls of a browser build straight to the server's API and returns the call's id.
 * Nothing is queued, merged or answered here, so arguments and callbacks go through unchanged.
 * ClaimProduct is the exception: it wraps the callback, because the gifts have to be handed out in
 * the game once the server has agreed.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Calls that a device would put off or answer itself.</summary>
public sealed partial class WebSession
{
    public long Init(ResponseDelegate? responseDelegate) => Api.Init(responseDelegate);

    public long Login(
        FacebookLoginData fbData, AppleLoginData? appleData, bool immediately, ResponseDelegate? responseDelegate,
        RequestInfoDelegate? requestInfoDelegate) => Api.Login(fbData, appleData, immediately, responseDelegate, requestInfoDelegate);

    public long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate) =>
        Api.CurrentLevel(deviceId, immediately, responseDelegate);

    public long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate) =>
        Api.StartGame(level, nightmare, responseDelegate);

    /// <summary>
    /// The amounts go out exactly as the caller gives them; Synchronization passes 0 for both coins
    /// and special items.
    /// </summary>
    public long Sync(
        bool allEvents, Level[] nightmareLevels, IReadOnlyDictionary<Level, int> progress, Level lastLevel, Level currentLevel,
        PlayerId playerId, int goldAmount, int coinsAmount, int specialItemsAmount, int secondsToUnlockNextLevel, string? reward,
        ResponseDelegate? responseDelegate, RequestInfoDelegate? requestInfoDelegate) => Api.Sync(
            allEvents, nightmareLevels, progress, lastLevel, currentLevel, playerId, goldAmount, coinsAmount, specialItemsAmount,
            secondsToUnlockNextLevel, reward, responseDelegate, requestInfoDelegate);

    public long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate) => Api.SetTutorial(tutorialName, responseDelegate);

    public long SpecialBoosters(int collected, bool resetNextRecharge, ResponseDelegate? responseDelegate) =>
        Api.SpecialBoosters(collected, resetNextRecharge, responseDelegate);

    public long GoldMine(bool collect, ResponseDelegate? responseDelegate) => Api.GoldMine(collect, responseDelegate);

    public long Avatars(ResponseDelegate? responseDelegate) => Api.Avatars(responseDelegate);

    public long InstallSource(string source, ResponseDelegate? responseDelegate) => Api.InstallSource(source, responseDelegate);

    /// <summary>
    /// There is no response delegate here, unlike in the calls around it, so a caller can only pass
    /// a delegate for details of the request.
    /// </summary>
    public long Profile(string? name, string? avatar, RequestInfoDelegate? requestInfoDelegate) =>
        Api.Profile(name, avatar, requestInfoDelegate);

    /// <summary>
    /// Callers that only want to know the team's requests pass false, ProductId.Invalid, 0 and no
    /// callback.
    /// </summary>
    public long RequestCenter(bool get, ProductId itemId, int itemAmount, RequestCenterResponseDelegate? responseDelegate) =>
        Api.RequestCenter(get, itemId, itemAmount, responseDelegate);

    public long AskForItem(ProductId itemId, ResponseDelegate? responseDelegate) => Api.AskForItem(itemId, responseDelegate);

    public long ClaimProduct(int position, ResponseDelegate? responseDelegate)
    {
        // The spread copies the gifts now, so what is handed out is what lay at this position when
        // the player claimed it, even if the sale changes before the answer.
        GoldProductItem[] items = [.. SaleGifts.At(position)];
        return Api.ClaimProduct(position, (id, result) =>
        {
            // Any other result hands out nothing, but is still reported below.
            if (result == Result.Finished)
                foreach (var (product, amount) in items) SaleGifts.HandOut(product, amount);
            // Comes after the gifts, so that the caller's callback already finds them handed out.
            Report(responseDelegate, id, result);
        });
    }

    public long HelpFriend(ProductId itemId, PlayerId friendId, ResponseDelegate? responseDelegate) =>
        Api.HelpFriend(itemId, friendId, responseDelegate);
}
