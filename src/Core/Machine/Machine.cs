/*
 * Holds one static slot for each machine service, through which code such as Logger, Platform and
 * SystemDisk reaches the machine. A getter returns what was set; on an empty slot it throws for
 * folders and texts, and for the others creates a default and keeps it.
 */
namespace Noxa;

/// <summary>
/// What the services ask of the machine below them. The host fills these slots before the first service starts;
/// a test fills what it needs and leaves the rest to the harmless defaults.
/// </summary>
public static class Machine
{
    /// <summary>
    /// Clearing a run sets these fields to null, so the next run meets empty slots again.
    /// </summary>
    [PerRun] private static IFolders? folders;
    [PerRun] private static IDisk? disk;
    [PerRun] private static IPreferences? preferences;
    [PerRun] private static ITextResources? texts;
    [PerRun] private static IClock? clock;
    [PerRun] private static IApplication? application;
    [PerRun] private static IHostBridge? bridge;
    [PerRun] private static INotificationService? notifications;
    [PerRun] private static IncomingLinks? links;

    public static IFolders Folders
    {
        get => folders ?? throw new InvalidOperationException("The host has named no folders.");
        set => folders = value;
    }

    public static IDisk Disk
    {
        // Kept once made, because SystemDisk remembers the latest file time of each folder.
        get => disk ??= new SystemDisk();
        set => disk = value;
    }

    public static ITextResources Texts
    {
        get => texts ?? throw new InvalidOperationException("The host has brought no text resources.");
        set => texts = value;
    }

    public static IPreferences Preferences
    {
        get => preferences ??= new MemoryPreferences();
        set => preferences = value;
    }

    public static IClock Clock
    {
        // SystemClock counts from its own creation; a new one for each read would stay near zero.
        get => clock ??= new SystemClock();
        set => clock = value;
    }

    public static IApplication Application
    {
        get => application ??= new PlainApplication();
        set => application = value;
    }

    public static IHostBridge Bridge
    {
        get => bridge ??= new NoHostBridge();
        set => bridge = value;
    }

    public static INotificationService Notifications
    {
        get => notifications ??= new MemoryNotifications();
        set => notifications = value;
    }

    public static IncomingLinks Links
    {
        // Waiting links live in this object, so replacing it leaves them behind in the old queue.
        get => links ??= new IncomingLinks();
        set => links = value;
    }
}
