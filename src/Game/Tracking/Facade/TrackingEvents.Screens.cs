/*
 * Passes loading times, popups and rating prompts on to the tracking providers through lambdas
 * given to Tell. No clock is read here; the caller measures the times.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// Three floats follow one another, so their order matters. The first includes the pauses: 12
    /// seconds with 5 of sleep means 7 of real work, a subtraction left to the receiver. A startup
    /// time of −1 passes through unchanged, so a provider must be ready for it.
    /// </summary>
    public void LevelTime(Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash) =>
        Tell(provider => provider.LevelTime(level, seconds, sleepSeconds, sinceStartupSeconds, nightmare, gameHash));

    public void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds) =>
        Tell(provider => provider.MapTime(seconds, sleepSeconds, sinceStartupSeconds));

    public void StartScreenPlayClicked() => Tell(static provider => provider.StartScreenPlayClicked());

    /// <summary>
    /// The total comes before the sleep time, as in LevelTime, but there is no startup time.
    /// </summary>
    public void PopupLoaded(string sceneName, float totalSeconds, float sleepSeconds) =>
        Tell(provider => provider.PopupLoaded(sceneName, totalSeconds, sleepSeconds));

    public void LoadPopup(string sceneName) => Tell(provider => provider.LoadPopup(sceneName));

    public void AppRating(string status) => Tell(provider => provider.AppRating(status));

    public void PrivacyPolicy(string status, string terms) => Tell(provider => provider.PrivacyPolicy(status, terms));

    public void NewAppRatingFlowQueued() => Tell(static provider => provider.NewAppRatingFlowQueued());

    public void NewAppRatingShown() => Tell(static provider => provider.NewAppRatingShown());

    public void LastAppRating(int days) => Tell(provider => provider.LastAppRating(days));

    public void NewAppRatingQualified() => Tell(static provider => provider.NewAppRatingQualified());

    /// <summary>
    /// Several products travel in one comma-separated string, which is neither split nor checked
    /// here.
    /// </summary>
    public void PopupEndSwipeShown(string product) => Tell(provider => provider.PopupEndSwipeShown(product));

    public void PopupBuyLivesShown() => Tell(static provider => provider.PopupBuyLivesShown());

    public void PopupBuyItemShown(ProductId product) => Tell(provider => provider.PopupBuyItemShown(product));
}
