namespace Noxa.Engine;

/// <summary>Everything that the game's services ask of a desktop computer.</summary>
public static class DesktopMachine
{
    /// <summary>Call it first of all, before the first service starts.</summary>
    public static void Furnish(string product)
    {
        Machine.Folders = new DesktopFolders(product);
        Machine.Application = new DesktopApplication();
        Machine.Preferences = new PreferencesFile(Path.Combine(Machine.Folders.PersistentData, "preferences.json"));
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
    }
}
