using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Answers one request and takes it off the list. The popup closes after the last.</summary>
public sealed class RequestButtonController : Component
{
    private const float FadeSeconds = 0.25f;

    public FacebookSendRequest? OnSend;
    public FacebookSendRequest? OnSendBack;
    public long RequestId;
    public Requests.Type Type;

    public void AcceptRequest()
    {
        var inbox = Requests.instance!;
        if (Type != Requests.Type.ReceiveLifeBack && inbox.Get(RequestId) is { } request)
        {
            var answer = Type == Requests.Type.AskForLife ? OnSend : OnSendBack;
            this.Run(answer?.To(PlayerProfiles.instance!.GetIdForFacebookId(request.FriendId)));
        }
        inbox.Remove(RequestId);
        GetComponent<Button>()?.Interactable = false;
        StartRoutine(RemoveItem(GetComponentInParent<NotificationItemConfigurator>()?.SceneObject));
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
        if (Requests.instance!.Count == 0) this.Actions().CloseThisPopup();
        item?.Active = false;
    }
}
