namespace Noxa.Engine;

/// <summary>Everything that the game's services ask of a desktop computer.</summary>
public static class DesktopMachine
{
    /// <summary>Call it first of all, before the first service starts.</summary>
    public static void Furnish(IFolders folders)
    {
        Machine.Folders = folders;
        Machine.Application = new DesktopApplication();
        Machine.Notifications = new DesktopNotifications();
        Machine.Preferences = PreferencesFile.In(folders);
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
    }
}
