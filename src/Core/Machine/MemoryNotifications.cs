namespace Noxa;

/// <summary>For runs that nobody sees: keeps the messages that a desktop would show.</summary>
public sealed class MemoryNotifications : INotificationService
{
    public event Action<int>? Clicked;

    public NotificationPermission Permission { get; set; }

    /// <summary>What comes of a request.</summary>
    public NotificationPermission Answer { get; set; } = NotificationPermission.Allowed;

    public OrderedDictionary<int, (string Title, string Text)> Shown { get; } = [];

    public void RequestPermission() => Permission = Answer;

    public void Show(int id, string title, string text) => Shown[id] = (title, text);

    public void Remove(int id) => Shown.Remove(id);

    public void Click(int id)
    {
        if (Shown.Remove(id)) Clicked?.Invoke(id);
    }
}
