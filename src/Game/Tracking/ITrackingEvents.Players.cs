/*
 * Declares the reports about a run, its timings, the player's properties and the settings, and
 * forwards them in TrackingEvents to each provider through Tell. Values go through unchanged, null
 * and −1 included, so each provider must cope with them itself. TrackingEvents is an
 * ITrackingEvents too, but must not be added to its own Providers, or a report would call itself
 * without end.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void Launch();

    /// <param name="category">What took the time.</param>
    /// <param name="timeSeconds">Pauses included.</param>
    /// <param name="sleepSeconds">Pauses alone; −1 when nobody counted.</param>
    /// <param name="inventory">What the player has in stock by then.</param>
    void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory);

    /// <summary>
    /// Nothing here ties this to the SetUserProperty calls; a caller that wants the properties to
    /// arrive first must send them first.
    /// </summary>
    void UserPropertiesSet();

    /// <summary>Another player is here than last time.</summary>
    void InstallChangedBackendId(string oldId, string newId);

    /// <summary>Another player is here than the first one.</summary>
    void InstallChangedBackendIdFB(string oldId, string newId);

    /// <summary>
    /// The value is handed on and not remembered, so a provider that is added later doesn't learn
    /// of it until the next call.
    /// </summary>
    void SetUserPropertyPayer(bool payer);

    void SetUserPropertyCurrentLevel(Level level);

    void SetUserPropertyLast20(bool last20);

    void SetUserPropertyLast40(bool last40);

    void SetUserPropertyOldUser(bool oldUser);

    void SoundStatusEffects(SoundStatus status);

    void SoundStatusMusic(SoundStatus status);

    void GameSpeed(float speed);

    /// <param name="days">Since the player was last asked for a rating.</param>
    void LastAppRating(int days);
}

public sealed partial class TrackingEvents
{
    public void Launch() => Tell(static provider => provider.Launch());

    /// <summary>
    /// Time without pauses is timeSeconds minus sleepSeconds, but only if the latter isn't −1: 12
    /// and 3 give 9, while 12 and −1 would wrongly give 13.
    /// </summary>
    public void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory) =>
        Tell(provider => provider.Timing(category, timeSeconds, sleepSeconds, inventory));

    public void UserPropertiesSet() => Tell(static provider => provider.UserPropertiesSet());

    /// <summary>
    /// Both ids are strings, so the compiler won't notice if they are swapped; the old one comes
    /// first.
    /// </summary>
    public void InstallChangedBackendId(string oldId, string newId) => Tell(provider => provider.InstallChangedBackendId(oldId, newId));

    public void InstallChangedBackendIdFB(string oldId, string newId) => Tell(provider => provider.InstallChangedBackendIdFB(oldId, newId));

    public void SetUserPropertyPayer(bool payer) => Tell(provider => provider.SetUserPropertyPayer(payer));

    public void SetUserPropertyCurrentLevel(Level level) => Tell(provider => provider.SetUserPropertyCurrentLevel(level));

    public void SetUserPropertyLast20(bool last20) => Tell(provider => provider.SetUserPropertyLast20(last20));

    public void SetUserPropertyLast40(bool last40) => Tell(provider => provider.SetUserPropertyLast40(last40));

    public void SetUserPropertyOldUser(bool oldUser) => Tell(provider => provider.SetUserPropertyOldUser(oldUser));

    public void SoundStatusEffects(SoundStatus status) => Tell(provider => provider.SoundStatusEffects(status));

    public void SoundStatusMusic(SoundStatus status) => Tell(provider => provider.SoundStatusMusic(status));

    public void GameSpeed(float speed) => Tell(provider => provider.GameSpeed(speed));

    public void LastAppRating(int days) => Tell(provider => provider.LastAppRating(days));
}
