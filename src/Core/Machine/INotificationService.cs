namespace Noxa;

/// <summary>Where the system shows short messages outside the game's window. It shows them at once and plans nothing.</summary>
public interface INotificationService
{
    NotificationPermission Permission { get; }

    /// <summary>The system may ask the player; the answer shows in <see cref="Permission"/>, perhaps only later.</summary>
    void RequestPermission();

    /// <summary>Takes the place of one with the same id.</summary>
    void Show(int id, string title, string text);

    void Remove(int id);

    /// <summary>The player has clicked the message with this id.</summary>
    event Action<int>? Clicked;
}
