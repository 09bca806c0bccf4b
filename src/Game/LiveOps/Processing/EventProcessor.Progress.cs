using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Events of the player's own way: levels, episodes, nightmares, things to use, friends overtaken.</summary>
public sealed partial class EventProcessor
{
    private bool SetUpShop(GoldProductsSetup setup)
    {
        if (GoldProducts.instance is not IGoldProductsState shop) return false;
        shop.SetRecommendedProducts(setup.Products);
        shop.SetRecommendedLayout(setup.Layout);
        shop.SetVersion(setup.Version);
        shop.SetDisplayedRows(setup.DisplayedRows);
        shop.SetVariant(setup.Variant);
        shop.Save();
        return !setup.Show || Queue<GoldBuy>(setup.Id, popup => popup.Products = [.. setup.Products]);
    }

    private static bool SetUpBoosterMachine(SpecialBoostersEvent setup)
    {
        SpecialBoosters.instance?.UpdateData(setup);
        return true;
    }

    private static bool SuggestLevel()
    {
        if (Wishes is { } options) options.ShowPlayLevelOnMapEnter = true;
        return true;
    }

    private bool ShowUnlockedLevel(LevelEvent unlocked)
    {
        SuggestLevel();
        ProgressEventsOccured = true;
        if (PlayerProgress.instance is not { } progress) return false;
        var level = unlocked.Level;
        if (level is { LevelId: 1, EpisodeId: > 1 } && progress.IsLevelUnlocked(level))
            return Queue<EpisodePopup>(unlocked.Id, popup => popup.Level = level);
        return level > Level.Min && progress.GetSecondsToUnlockNextLevel(level.Prev()) > 0
            && Queue<EpisodePopup>(EventId.LevelLocked, popup => popup.Level = level.Prev());
    }

    private bool ShowNightmares(SpecialModeUnlock mode)
    {
        if (mode.Id == EventId.SpecialModeUnlock && !(NightmareMode.instance?.IsSupported == true && mode.ShowsPopup())) return true;
        return Queue<LevelNightmareUnlocked>(mode.Id, popup => (popup.FromLevel, popup.ToLevel) = (mode.From, mode.To));
    }

    /// <summary>Friends without a name cannot be shown.</summary>
    private bool ShowFriends(FriendEvent friends)
    {
        var known = friends.FriendIds.Where(friend => !string.IsNullOrEmpty(PlayerProfiles.instance?.GetNameForId(friend))).ToList();
        if (known.Count == 0) return true;
        bool isPassed = friends.Id == EventId.FriendsPassed;
        if (isPassed) AddProgressAnimPause();
        return Queue<FriendBeaten>(friends.Id, popup => popup.FriendIds = known, toEnd: isPassed);
    }

    private bool ShowItems(ItemEvent items)
    {
        foreach (int id in items.ItemIds)
        {
            var product = new ProductId(id);
            if (product == ProductId.StellarField || ProductHelper.IsSpecialBooster(product) || Products.instance?.Get(product) is null)
                continue;
            Queue<ItemPopup>(items.Id, popup => popup.Product = product);
        }
        return true;
    }
}
