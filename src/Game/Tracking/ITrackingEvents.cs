namespace Noxa.Backend;

/// <summary>Everything that the game reports about itself. Each area adds its reports in a file of its own.</summary>
public partial interface ITrackingEvents
{
    void LoadPopup(string sceneName);

    void PopupLoaded(string sceneName, float totalSeconds, float sleepSeconds);
}
