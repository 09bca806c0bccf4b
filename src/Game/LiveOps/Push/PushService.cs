/*
 * Polls a server for push messages and shows them as notifications. Start arms the timer, and
 * Update, which has to be called repeatedly, sends a request when one is due and takes the answer
 * once it is done. Shown messages are remembered by id until clicked, when the listener looks for
 * a reward in them.
 */
using System.Text;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>
/// A desktop has no network that would push messages to it: the running game asks for them now and then, signed like a login. Without an
/// address in the settings it asks nobody.
/// </summary>
public sealed class PushService
{
    /// <summary>Those below belong to the game's own messages.</summary>
    private const int FirstId = 1000;
    private const int TimeoutSeconds = 20;

    private readonly INotificationService Service;
    private readonly IConfig Config;
    private readonly ISystemFingerprint Fingerprint;
    private readonly NoxaPushListener Listener = new();
    private readonly Dictionary<int, PushMessage> Shown = [];
    private WebRequest? request;
    /// <summary>
    /// Never reached, so Update asks nothing until Start sets it to 0.
    /// </summary>
    private double nextQuestion = double.PositiveInfinity;
    private int nextId = FirstId;
    private bool isStarted;
    /// <summary>
    /// Null until the first request has ended, so that its outcome is reported either way;
    /// afterwards only a change is. Success, success, failure gives two reports.
    /// </summary>
    private bool? isRegistered;

    public PushService(INotificationService service, IConfig config, ISystemFingerprint fingerprint)
    {
        (Service, Config, Fingerprint) = (service, config, fingerprint);
        service.Clicked += OnClicked;
    }

    private string Url => Config.GetString("notifications.push_url");

    public void Start()
    {
        if (isStarted || Url == "") return;
        (isStarted, nextQuestion) = (true, 0);
    }

    public void Update()
    {
        if (request is null && Machine.Clock.RealtimeSinceStartup >= nextQuestion) Ask();
        if (request is not { IsDone: true } done) return;
        request = null;
        // Counted from when the finished request is noticed, not from when it was sent, so a slow
        // answer also puts off the next question.
        nextQuestion = Machine.Clock.RealtimeSinceStartup + Config.GetInt("notifications.push_interval_seconds");
        using (done) Take(done);
    }

    /// <summary>
    /// Without permission the time stays due, so each Update tries again and the first one after
    /// consent asks.
    /// </summary>
    private void Ask()
    {
        // The server hands each message out once: none is fetched that could not be shown.
        if (Service.Permission != NotificationPermission.Allowed) return;
        string token = LoginTokenGenerator.GetForGuid(Fingerprint.GeneratedLocalId, Config.GetString("backend.api_key"));
        request = new WebRequest(Url, "POST", Encoding.UTF8.GetBytes("token=" + token), "application/x-www-form-urlencoded")
        {
            TimeoutSeconds = TimeoutSeconds,
        };
        request.SendExtension();
    }

    private void Take(WebRequest done)
    {
        var answer = JsonNode.Null;
        bool works = done.IsAnswered() && JsonNode.TryParse(done.Text, out answer);
        if (works && isRegistered != true) Listener.OnPushServiceRegistrationSuccessful(Machine.Application.DeviceId);
        if (!works && isRegistered != false) Listener.OnPushServiceRegistrationFailed(done.Error ?? "The answer cannot be read.");
        isRegistered = works;
        foreach (var message in answer["messages"].Select(PushMessage.FromJson)) Show(message);
    }

    private void Show(PushMessage message)
    {
        if (message.Title == "")
        {
            Listener.OnInvisibleNotificationReceived();
            return;
        }
        Listener.OnPushNotificationReceived(message);
        Shown[nextId] = message;
        Service.Show(nextId++, message.Title, message.Text);
    }

    private void OnClicked(int id)
    {
        // Removing the message lets it be opened only once; ids that are not in Shown, like those
        // of the game's own messages, are passed over.
        if (Shown.Remove(id, out var message)) Listener.OnPushNotificationOpened(message);
    }
}
