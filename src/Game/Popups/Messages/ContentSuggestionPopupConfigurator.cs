using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>A message with a picture from the web, and with a button for each thing that it proposes.</summary>
public sealed class ContentSuggestionPopupConfigurator : MessageToTheUserPopupConfigurator
{
    /// <summary>Sleeps until the picture is there.</summary>
    public Image? ImageHolder;

    /// <summary>Those that are not needed go to sleep.</summary>
    public Button[] Buttons = [];

    private ContentSuggestPopup? proposal;
    private Texture? shown;

    public void Choose(int index)
    {
        if (proposal is not null) URLOpener.instance?.OpenUrl(proposal.GetUrl(index));
    }

    protected override void Configure(object? action)
    {
        base.Configure(action);
        proposal = action as ContentSuggestPopup;
        if (proposal is null) return;
        for (int i = 0; i < Buttons.Length; i++)
        {
            Buttons[i].SceneObject.Active = i < proposal.Actions.Count;
            if (i >= proposal.Actions.Count) continue;
            // No messenger can be reached from here.
            Buttons[i].Interactable = proposal.Actions[i] != ContentSuggestAction.Messenger;
            if (proposal.GetButtonForAction(i) is { Length: > 0 } text)
                Buttons[i].SceneObject.GetComponentInChildren<LocalizedText>().Say(text);
        }
        if (proposal.ImageUrl != "") RoutineHost.instance?.HostRoutine(EpisodeTextures.DownloadTexture(proposal.ImageUrl, Show));
    }

    protected override void OnDestroy() => shown?.Dispose();

    /// <summary>The popup may be gone by now.</summary>
    private void Show(Texture picture)
    {
        if (!ImageHolder.IsAlive())
        {
            picture.Dispose();
            return;
        }
        shown = picture;
        ImageHolder.Sprite = new Sprite(picture);
        ImageHolder.SceneObject.Active = true;
    }
}
