using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>Shows a picture from the web.</summary>
public sealed class UrlImagePopup : InteractivePopup
{
    public string Url = "";
    public string BackgroudName = "";
}
