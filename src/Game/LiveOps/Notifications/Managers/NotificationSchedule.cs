namespace Noxa;

/// <summary>
/// A desktop plans no messages, so the running game does: it shows what has fallen due whenever its window is not in front. What no
/// return of the player would clear is kept for the next run.
/// </summary>
public sealed class NotificationSchedule
{
    public const string CacheName = "Noxa.NotificationSchedule.dat";
    private const string ListKey = "Planned";

    private readonly INotificationService Service;
    private readonly ITime Time;
    private readonly StateDocument Document;

    /// <summary>The earliest first.</summary>
    private readonly List<Message> Planned;

    public NotificationSchedule(INotificationService service, IStatePersistence persistence, ITime time)
    {
        (Service, Time, Document) = (service, time, new StateDocument(CacheName, persistence));
        var kept = Document.Load("Failed to load the planned notifications.")[ListKey].Select(Message.FromJson);
        Planned = [.. kept.Where(message => LocalNotification.Shipped.ContainsKey(message.Type))];
    }

    public void Add(LocalNotificationType type, string title, string text, long delayMs)
    {
        var message = new Message(type, Time.UnixTimestamp + (long)TimeSpan.FromMilliseconds(delayMs).TotalSeconds, title, text);
        Planned.RemoveAll(other => other.Type == type);
        Planned.Insert(Planned.FindLastIndex(other => other.Due <= message.Due) + 1, message);
        Keep(type);
    }

    public void Remove(LocalNotificationType type)
    {
        Service.Remove((int)type);
        if (Planned.RemoveAll(message => message.Type == type) > 0) Keep(type);
    }

    public void Update(bool isInFront)
    {
        if (!isInFront && Planned is [var first, ..] && first.Due <= Time.UnixTimestamp) ShowDue();
    }

    /// <summary>After a week away all gifts are due at once: of messages that replace each other, only the last is shown.</summary>
    private void ShowDue()
    {
        var due = Planned.FindAll(message => message.Due <= Time.UnixTimestamp);
        foreach (var message in due) Remove(message.Type);
        if (Service.Permission != NotificationPermission.Allowed) return;
        foreach (var alike in due.GroupBy(message => LocalNotification.Shipped[message.Type].MessageId))
        {
            foreach (var former in LocalNotification.Shipped.Values.Where(other => other.MessageId == alike.Key))
                Service.Remove((int)former.Id);
            var (type, _, title, text) = alike.Last();
            Service.Show((int)type, title, text);
        }
    }

    private void Keep(LocalNotificationType changed)
    {
        if (NotificationManager.CanClearScheduledNotification(changed)) return;
        var lasting = Planned.Where(message => !NotificationManager.CanClearScheduledNotification(message.Type));
        Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(lasting.Select(message => message.ToJson())))));
    }

    private sealed record Message(LocalNotificationType Type, long Due, string Title, string Text)
    {
        public static Message FromJson(JsonNode json) =>
            new((LocalNotificationType)json["Id"].AsInt, json["Due"].AsLong, json["Title"].AsText, json["Text"].AsText);

        public JsonNode ToJson() => JsonNode.NewObject(("Id", (int)Type), ("Due", Due), ("Title", Title), ("Text", Text));
    }
}
