using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Sections of an answer that mean the same wherever the game is kept.</summary>
public abstract partial class Session
{
    protected FriendProfileDto[]? PreviousProfiles { get; set; }

    public void HandleGoldProducts(GoldProduct[] goldProducts)
    {
        foreach (var product in goldProducts) Services.GoldProducts.Set(product.Id, product);
        Services.GoldProducts.Save();
    }

    public void HandleCurrentGameResult(bool win, LevelProgressDto currentGameResult)
    {
        if (!win) return;
        var (level, score, stars, nightmare, seconds) = currentGameResult;
        Merge(level, score, stars, nightmare == true ? true : Services.Progress.GetNightmareStateForLevel(level), seconds);
        Services.Progress.Save();
    }

    public void HandleCurrentLevelForPlayerProfile(Level level) => Services.Profiles.SetProgress(Services.Player.Id, level);

    public void HandleTexts(IReadOnlyDictionary<string, string> texts) => Services.Texts?.Update(texts);

    public void HandleToplist(Level level, ToplistEntryDto[] toplist) => Services.Toplists.Set(level, toplist);

    public void HandleSpeed(float speed) => Services.SpeedController.SetSpeed(speed);

    public void HandleAvatars(AvatarsDto avatars)
    {
        // It needs the session, and so comes to life after it.
        if (PlayerAvatars.instance is not { } pictures) return;
        pictures.SetBaseUrl(avatars.BaseUrl);
        foreach (var avatar in avatars.Avatars) pictures.AddDefault(avatar.Url, avatar.Crc);
    }

    /// <summary>A number that no level can have would lead the player past all of them.</summary>
    protected void Merge(Level level, int score, int stars, bool? nightmare, int secondsToUnlock)
    {
        if (level > Services.Progress.MaxLevel) return;
        Services.Progress.MergeProgressForLevel(level, score, stars, nightmare, secondsToUnlock, saveImmediately: false);
    }

    protected void StoreProducts(Product[] products)
    {
        foreach (var product in products)
        {
            Services.Products.Set(
                product.Id, product.Category, product.Name, product.Price, product.Amount, product.Level, saveImmediately: false);
        }
        Services.Products.Save();
    }

    protected void TakeEvents(Event[] events)
    {
        foreach (var e in events)
        {
            try
            {
                Take(e);
            }
            catch (Exception error)
            {
                // The next ones may bring gifts.
                Logger.LogException(error);
            }
        }
        Services.Events.Save();
    }

    private void Take(Event e)
    {
        bool isNew = !Services.Events.HasEvent(e);
        Services.Events.AddEvent(e, saveImmediately: false);
        Services.RewardTracker.TrackEvent(e);
        HandleSpecificEvent(e);
        // One that was dropped gets no popup, which alone would take its modifiers off again.
        if (isNew) e.SetModifiers();
    }

    protected void MergeFriends(FriendProfileDto[] profiles, Func<FriendProfileDto, bool> isWanted)
    {
        bool hasNewFriends = profiles.Length > PreviousProfiles?.Length;
        PreviousProfiles = profiles;
        foreach (var friend in profiles.Where(isWanted))
        {
            Services.Profiles.MergeProfile(
                friend.Id, friend.FacebookId, friend.Name, friend.FirstName, friend.Avatar, friend.HatCount, [friend.CurrentLevel],
                friend.Extra, saveImmediately: false);
        }
        Services.Profiles.RemoveInvalidProfiles(Services.Player.Id, Services.Facebook.IsLoggedIn);
        // Its news and its week may still name somebody who has left.
        Services.Team.ClearNonExistingFriends();
        TrackPlayerProfiles(hasNewFriends);
        Services.Facebook.QueueFriendsToValidation(Services.Profiles.GetAllFacebookIdsExcept(Services.Player.Id));
    }
}
