using Noxa.StateFlow;

namespace Noxa;

/// <summary>Leads to the game's chat bot: in the messenger where there is one, else in the web.</summary>
public sealed class ChatBotSuggestionMobileConfigurator : PopupConfigurator
{
    /// <summary>Gone when there is no address.</summary>
    public SceneObject? Button;

    private string Url = "";

    protected override bool CanConfigure => true;

    public static string? GetNativeUrl() => Config.instance?.GetString("facebook.chat_bot_link");

    public void OpenURL()
    {
        if (Url != "") URLOpener.OpenUrl(GetNativeUrl(), Url);
    }

    protected override void Configure(object? action)
    {
        Url = (action as UrlImagePopup)?.Url ?? "";
        Button?.Active = Url != "";
    }
}
