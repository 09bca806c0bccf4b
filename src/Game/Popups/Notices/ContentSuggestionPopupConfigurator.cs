using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>A message with a picture from the web, and with a button for each thing that it proposes.</summary>
public sealed class ContentSuggestionPopupConfigurator : MessageToTheUserPopupConfigurator
{
    /// <summary>Sleeps until the picture is there.</summary>
    public Image? ImageHolder;

    public ContentSuggestionButtonSpawner? ButtonSpawner;

    private Texture? shown;

    protected override void Configure(object? action)
    {
        base.Configure(action);
        if (action is not ContentSuggestPopup proposal) return;
        if (ButtonSpawner.IsAlive()) ButtonSpawner.SpawnButtons(proposal);
        if (proposal.ImageUrl != "") RoutineHost.instance?.HostRoutine(FetchPicture(proposal.ImageUrl));
    }

    protected override void OnDestroy() => shown?.Dispose();

    /// <summary>The same proposal comes to the map again and again, so its picture is kept.</summary>
    private IEnumerator FetchPicture(string url)
    {
        var picture = DownloadCache.IsValid(url) ? DownloadCache.LoadTexture(url) : null;
        if (picture is null)
        {
            yield return new CachedWebRequest(url).Send();
            picture = DownloadCache.LoadTexture(url);
        }
        if (picture is not null) Show(picture.ToTexture());
    }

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
