/*
 * Forwards errors, a start screen click, a rating step and times through Tell, with the arguments
 * unchanged. Lambdas for calls without arguments are static, as they capture nothing; the others
 * hold their arguments until Tell runs them.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void Error(string text) => Tell(provider => provider.Error(text));

    public void StartScreenPlayClicked() => Tell(static provider => provider.StartScreenPlayClicked());

    public void NewAppRatingQualified() => Tell(static provider => provider.NewAppRatingQualified());

    public void LevelTime(Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash) =>
        Tell(provider => provider.LevelTime(level, seconds, sleepSeconds, sinceStartupSeconds, nightmare, gameHash));

    public void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds) =>
        Tell(provider => provider.MapTime(seconds, sleepSeconds, sinceStartupSeconds));
}
