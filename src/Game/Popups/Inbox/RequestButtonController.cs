/*
 * Answers a single request of the inbox. AcceptRequest locks the button and runs an answer chosen
 * by type; EndRequest then either unlocks the button for another try or removes the request and
 * fades out its row. RequestId and Type must be set before the first click, which
 * NotificationItemConfigurator does.
 */
using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Answers one request and then takes it off the list. The popup closes after the last.</summary>
public sealed class RequestButtonController : Component
{
    private const float FadeSeconds = 0.25f;

    public FacebookSendRequest? OnSend;
    public FacebookSendRequest? OnSendBack;
    public long RequestId;
    public Requests.Type Type;

    public void AcceptRequest()
    {
        if (Requests.instance!.Get(RequestId) is not { } request) return;
        GetComponent<Button>()?.Interactable = false;
        var template = Type switch
        {
            Requests.Type.AskForLife => OnSend,
            Requests.Type.ReceiveLifeBack => null,
            _ => OnSendBack,
        };
        // A life that was sent back has no template, since it needs no reply, and counts as done
        // at once.
        if (template?.BackTo(request.FriendId) is not { } answer)
        {
            EndRequest(isDone: true);
            return;
        }
        answer.OnEnd = EndRequest;
        this.Run(answer);
    }

    /// <summary>What has not been answered stays for another try. The popup may be gone by now.</summary>
    private void EndRequest(bool isDone)
    {
        // The request leaves the inbox even if the popup is gone; only the rest needs a living
        // button.
        if (isDone) Requests.instance?.Remove(RequestId);
        if (!this.IsAlive()) return;
        GetComponent<Button>()?.Interactable = !isDone;
        if (isDone) StartRoutine(RemoveItem(GetComponentInParent<NotificationItemConfigurator>()?.SceneObject));
    }

    private IEnumerator RemoveItem(SceneObject? item)
    {
        if (item is not null)
        {
            var fading = item.Add<CanvasGroup>();
            for (float passed = 0; passed < FadeSeconds; passed += Time.UnscaledDeltaTime)
            {
                fading.Alpha = 1 - passed / FadeSeconds;
                yield return null;
            }
        }
        // Counted after the fade, so the last row is seen to vanish before the popup closes.
        if (Requests.instance!.Count == 0) this.Actions().CloseThisPopup();
        item?.Active = false;
    }
}
