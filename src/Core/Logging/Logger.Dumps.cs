using System.Text;

namespace Noxa;

public static partial class Logger
{
    private static readonly UTF8Encoding Utf8WithMark = new(encoderShouldEmitUTF8Identifier: true);

    public static string Folder => Path.Combine(Machine.Folders.PersistentData, "Logs");

    /// <summary>Writes a whole text to a file, among the logs when its path is relative. The game does not mind when it cannot.</summary>
    public static void DumpToFile(string path, string text)
    {
        try
        {
            if (!Path.IsPathRooted(path))
            {
                Directory.CreateDirectory(Folder);
                path = Path.Combine(Folder, path);
            }
            File.WriteAllText(path, text, Utf8WithMark);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
        }
    }
}
