namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>Something went wrong that the game could live with.</summary>
    void Error(string text);

    void StartScreenPlayClicked();

    void NewAppRatingQualified();

    /// <param name="level">The level that was loaded.</param>
    /// <param name="seconds">How long that took, pauses included.</param>
    /// <param name="sleepSeconds">Pauses alone.</param>
    /// <param name="sinceStartupSeconds">Real time since the program started, or −1 when it is of no interest.</param>
    /// <param name="nightmare">Whether it is played as a nightmare.</param>
    /// <param name="gameHash">Names this game in reports.</param>
    void LevelTime(Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash);

    void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds);
}
