using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A button of a proposal: it opens a link, or passes it on.</summary>
public sealed class ContentSuggestionButtonConfigurator : Component
{
    public LocalizedText? ButtonText;

    private string Url = "";
    private ContentSuggestAction Action;

    /// <param name="text">Empty keeps what the button says.</param>
    /// <param name="url">What is opened or passed on.</param>
    /// <param name="action">Which of the two, and how.</param>
    public void Configure(string text, string url, ContentSuggestAction action)
    {
        (Url, Action) = (url, action);
        if (text != "") ButtonText.Say(text);
        if (action == ContentSuggestAction.Messenger && GetComponent<Button>() is { } button)
            button.Interactable = NativeShare.instance?.IsSharePossible<MessengerShare>() == true;
    }

    public void OnClick()
    {
        // Where nothing can be passed on, the player does that from the opened page.
        if (Action == ContentSuggestAction.Open || NativeShare.instance is not { } share) URLOpener.instance?.OpenUrl(Url);
        else if (Action == ContentSuggestAction.Native || !share.ShareURL<MessengerShare>("", Url)) share.ShareDialogURL("", Url);
    }

    protected override void Awake()
    {
        if (GetComponent<Button>() is { } button) button.OnClick += OnClick;
    }
}
