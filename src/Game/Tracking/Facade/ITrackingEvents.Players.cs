namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void Launch() { }

    /// <summary>A first launch of the install (new or old player).</summary>
    void Install(string? source, string user) { }

    void GameSpeed(float speed) { }

    /// <summary>Install attribution (conversion) data as text.</summary>
    void Conversion(string data) { }

    /// <summary>Another player is here than last time.</summary>
    void InstallChangedBackendId(string oldId, string newId) { }

    /// <summary>The player is a test user.</summary>
    void TestUser() { }

    /// <summary>Another player is here than the first one.</summary>
    void InstallChangedBackendIdFB(string oldId, string newId) { }

    /// <summary>The player came back on the second day.</summary>
    void Active2ndDay() { }

    void SetUserPropertyCurrentLevel(Level level) { }

    void SetUserPropertyPayer(bool payer) { }

    void SetUserPropertyLast20(bool last20) { }

    void SetUserPropertyLast40(bool last40) { }

    void SetUserPropertyOldUser(bool oldUser) { }

    /// <summary>The backend user id.</summary>
    void SetUserId(PlayerId id) { }

    /// <summary>The install attribution data was parsed.</summary>
    void ConversionDataParsed() { }

    void UserPropertiesSet() { }

    void SoundStatusEffects(SoundStatus status) { }

    void SoundStatusMusic(SoundStatus status) { }

    /// <summary>The minutes played in the first session.</summary>
    void SetFirstSessionTime(int minutes) { }

    void SetCustomUserProperty(string key, string value) { }
}
