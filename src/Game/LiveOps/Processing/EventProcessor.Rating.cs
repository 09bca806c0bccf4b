using Noxa.Remote;

namespace Noxa;

public sealed partial class EventProcessor
{
    /// <summary>90 days.</summary>
    private const int UsualRatingInterval = 3 * 2592000;

    /// <summary>Asks now and then, and never again who has rated, unless the game's operators want that.</summary>
    private bool SuggestRating()
    {
        if (!Ui.RatingOffer.IsPossible || CookieManager.instance is not { } cookies) return false;
        const string asked = Cookie.RATING_SUGGEST_SHOWED;
        if (cookies.IsPermanent(asked) && RemoteConfig.instance?.AppRatingMultiple == true) cookies.Remove(asked);
        if (cookies.Get(asked)) return false;
        int interval = RemoteConfig.instance?.AppRatingInterval ?? 0;
        if (interval < 1) interval = UsualRatingInterval;
        else Logger.Log($"Found app rating interval value in firebase. Setting to: {interval}");
        cookies.Set(asked, true, interval);
        return Queue<FlowAction>(EventId.RatingSuggestion);
    }
}
