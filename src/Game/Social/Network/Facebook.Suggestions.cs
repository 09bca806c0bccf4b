/*
 * Decides from the server's config, the running events and cookies whether the game may suggest a
 * like, the page for fans or a login. The constructor calls ReadSuggestions once, and the Do and
 * Can methods then compare the player's level with what it stored. Nothing here sets the cookies
 * that hold a suggestion back; they are only read.
 */
using System.Globalization;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>When the game may bring up the network by itself.</summary>
public sealed partial class Facebook
{
    private const string AtStart = "init", WithoutLives = "noLives";

    private bool likeSuggestEnabled, fanpageWhenNoLives;
    private int minLikeLevelId, maxLikeLevelId, fanpageMinLevel;
    private Level benefitsLevel;
    private EventId[] RelatedEvents = [];

    public int LikeInterval { get; private set; }

    public int FanpageInterval { get; private set; }

    public string FanpageDefaultUrl { get; private set; } = "";

    public int BenefitsReward { get; private set; }

    /// <summary>What the server has to say about the page for fans at the moment.</summary>
    public static FanpageSuggestionControlEvent? FanpageControl =>
        Events.instance?.RunningEvents.GetEvent(EventId.FanpageSuggestionControlEvent)?.Event as FanpageSuggestionControlEvent;

    /// <summary>
    /// Both bounds are exclusive: with a minimum of 5 and a maximum of 10, levels 6 to 9 qualify.
    /// </summary>
    public bool DoSuggestLike(Level currentLevel) => likeSuggestEnabled
        && currentLevel.ToInt() > minLikeLevelId && currentLevel.ToInt() < maxLikeLevelId
        && !CookieManager.instance?.Get(Cookie.LIKE_SUGGESTION);

    public bool DoSuggestFanpage(Level currentLevel, string place)
    {
        // Without lives, either the running event or the config is enough. At the start only the
        // event counts, so with no event running the answer is no. Other places are open.
        bool isAllowed = place switch
        {
            WithoutLives => FanpageControl?.OnNolives == true || fanpageWhenNoLives,
            AtStart => FanpageControl?.OnInit == true,
            _ => true,
        };
        // Unlike the bounds for likes, this minimum is inclusive.
        return isAllowed && new Level(fanpageMinLevel) <= currentLevel && !CookieManager.instance?.Get(Cookie.FANPAGE_SUGGESTION);
    }

    /// <summary>
    /// Matches the one configured level only; a player beyond it gets false.
    /// </summary>
    public bool CanShowBenefits(Level level) => !IsLoggedIn && level == benefitsLevel;

    public bool IsEventRelated(EventId id) => RelatedEvents.Contains(id);

    public IEnumerable<EventId> GetRelatedEvents() => RelatedEvents;

    private void ReadSuggestions(IConfig config)
    {
        LikeInterval = config.GetInt("facebook.like.suggest_interval");
        minLikeLevelId = config.GetInt("facebook.like.suggest_minlevel");
        maxLikeLevelId = config.GetInt("facebook.like.suggest_maxlevel");
        likeSuggestEnabled = config.GetInt("facebook.like.enabled") != 0;
        FanpageInterval = config.GetInt("facebook.fanpage.suggest.interval");
        FanpageDefaultUrl = config.GetString("facebook.fanpage.url");
        fanpageMinLevel = config.GetInt("facebook.fanpage.suggest.minlevel");
        fanpageWhenNoLives = config.GetInt("facebook.fanpage.suggest.nolives") != 0;
        benefitsLevel = new Level(config.GetInt("facebook.benefits.level"));
        BenefitsReward = config.GetInt("facebook.benefits.reward");
        // The ids arrive as text, so "12" becomes (EventId)12. Text that is no number throws,
        // which also ends the constructor.
        RelatedEvents =
            [.. config.GetStringArray("facebook.related_events").Select(id => (EventId)int.Parse(id, CultureInfo.InvariantCulture))];
    }
}
