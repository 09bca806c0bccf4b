/*
 * Passes launches, installs, identity changes and user properties on to the tracking providers.
 * Each method hands Tell a lambda that makes the same call on the provider. The setters keep no
 * copy of the value, so it cannot be read back here, and setting the same value twice reports it
 * twice.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// The static lambda captures nothing, so the compiler can reuse one delegate, whereas lambdas
    /// that carry arguments need a new closure per call.
    /// </summary>
    public void Launch() => Tell(static provider => provider.Launch());

    public void Install(string? source, string user) => Tell(provider => provider.Install(source, user));

    public void GameSpeed(float speed) => Tell(provider => provider.GameSpeed(speed));

    public void Conversion(string data) => Tell(provider => provider.Conversion(data));

    /// <summary>
    /// The old id comes first; both are strings, so a reversed pair compiles and reports the change
    /// backwards. The two ids are not compared, so equal ones are reported as well.
    /// </summary>
    public void InstallChangedBackendId(string oldId, string newId) => Tell(provider => provider.InstallChangedBackendId(oldId, newId));

    public void TestUser() => Tell(static provider => provider.TestUser());

    public void InstallChangedBackendIdFB(string oldId, string newId) => Tell(provider => provider.InstallChangedBackendIdFB(oldId, newId));

    public void Active2ndDay() => Tell(static provider => provider.Active2ndDay());

    public void SetUserPropertyCurrentLevel(Level level) => Tell(provider => provider.SetUserPropertyCurrentLevel(level));

    public void SetUserPropertyPayer(bool payer) => Tell(provider => provider.SetUserPropertyPayer(payer));

    public void SetUserPropertyLast20(bool last20) => Tell(provider => provider.SetUserPropertyLast20(last20));

    public void SetUserPropertyLast40(bool last40) => Tell(provider => provider.SetUserPropertyLast40(last40));

    public void SetUserPropertyOldUser(bool oldUser) => Tell(provider => provider.SetUserPropertyOldUser(oldUser));

    public void SetUserId(PlayerId id) => Tell(provider => provider.SetUserId(id));

    public void ConversionDataParsed() => Tell(static provider => provider.ConversionDataParsed());

    /// <summary>
    /// Not raised by the setters above; the caller has to make this call itself once it has set the
    /// properties.
    /// </summary>
    public void UserPropertiesSet() => Tell(static provider => provider.UserPropertiesSet());

    public void SoundStatusEffects(SoundStatus status) => Tell(provider => provider.SoundStatusEffects(status));

    public void SoundStatusMusic(SoundStatus status) => Tell(provider => provider.SoundStatusMusic(status));

    public void SetFirstSessionTime(int minutes) => Tell(provider => provider.SetFirstSessionTime(minutes));

    public void SetCustomUserProperty(string key, string value) => Tell(provider => provider.SetCustomUserProperty(key, value));
}
