using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>The desktop's own notifications. The native library has them; its binding knows only their clicks.</summary>
public sealed unsafe partial class DesktopNotifications : INotificationService
{
    private const string Library = "SDL3";
    private const string AskedKey = "Noxa.NotificationsAsked";

    /// <summary>The desktop's numbers of the messages, by the game's.</summary>
    private readonly Dictionary<int, uint> shown = [];
    private NotificationPermission permission;

    public event Action<int>? Clicked;

    /// <summary>
    /// A desktop tells only when it is asked. It does not ask the player twice, so who was asked once is asked in every run.
    /// </summary>
    public NotificationPermission Permission
    {
        get
        {
            if (permission == NotificationPermission.NotRequested && Machine.Preferences.HasKey(AskedKey)) RequestPermission();
            return permission;
        }
    }

    public void RequestPermission()
    {
        Machine.Preferences.SetInt(AskedKey, 1);
        permission =
            SDL_RequestNotificationPermission() ? NotificationPermission.Allowed : NotificationPermission.NotificationsBlockedForApp;
    }

    public void Show(int id, string title, string text)
    {
        Remove(id);
        var message = SDL_CreateProperties();
        SDL_SetStringProperty(message, "SDL.notification.title", title);
        SDL_SetStringProperty(message, "SDL.notification.message", text);
        uint number = SDL_ShowNotificationWithProperties(message);
        SDL_DestroyProperties(message);
        if (number != 0)
        {
            shown[id] = number;
            return;
        }
        Logger.LogWarning($"The desktop shows no notifications: {SDL_GetError()}");
        permission = NotificationPermission.NotificationsBlockedForApp;
    }

    public void Remove(int id)
    {
        if (shown.Remove(id, out uint number)) SDL_RemoveNotification(number);
    }

    /// <returns>Whether the message is one of this run's.</returns>
    internal bool Click(uint number)
    {
        if (shown.Where(message => message.Value == number).Select(message => message.Key).ToArray() is not [var id]) return false;
        Remove(id);
        Clicked?.Invoke(id);
        return true;
    }

    [LibraryImport(Library)]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RequestNotificationPermission();

    [LibraryImport(Library)]
    private static partial uint SDL_ShowNotificationWithProperties(SDL_PropertiesID properties);

    [LibraryImport(Library)]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RemoveNotification(uint number);
}
