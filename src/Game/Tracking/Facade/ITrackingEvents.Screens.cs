namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <param name="level">The level that was loaded.</param>
    /// <param name="seconds">How long that took, pauses included.</param>
    /// <param name="sleepSeconds">Pauses alone.</param>
    /// <param name="sinceStartupSeconds">Real time since the program started, or −1 when it is of no interest.</param>
    /// <param name="nightmare">Whether it is played as a nightmare.</param>
    /// <param name="gameHash">Names this game in reports.</param>
    void LevelTime(Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash) { }

    void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds) { }

    void StartScreenPlayClicked() { }

    void PopupLoaded(string sceneName, float totalSeconds, float sleepSeconds) { }

    void LoadPopup(string sceneName) { }

    /// <summary>What the player did when asked for a rating.</summary>
    void AppRating(string status) { }

    /// <summary>What the player did with the terms.</summary>
    void PrivacyPolicy(string status, string terms) { }

    void NewAppRatingFlowQueued() { }

    void NewAppRatingShown() { }

    /// <param name="days">Since the player was last asked for a rating.</param>
    void LastAppRating(int days) { }

    void NewAppRatingQualified() { }

    /// <param name="product">The products on offer, with commas between them.</param>
    void PopupEndSwipeShown(string product) { }

    void PopupBuyLivesShown() { }

    void PopupBuyItemShown(ProductId product) { }
}
