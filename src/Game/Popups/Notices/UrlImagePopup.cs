namespace Noxa.StateFlow;

/// <summary>Shows a picture from the web.</summary>
public sealed class UrlImagePopup : InteractivePopup
{
    public string Url = "";
    public string BackgroudName = "";

    /// <summary>Takes the popup's place in a browser.</summary>
    public SceneReference WebPopup;

    public override void Start()
    {
        if (Platform.IsWeb && WebPopup.IsValid()) Popup = WebPopup;
        base.Start();
    }
}
