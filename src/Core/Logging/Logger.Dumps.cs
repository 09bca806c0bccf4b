using System.Text;

namespace Noxa;

public static partial class Logger
{
    private static readonly UTF8Encoding Utf8WithMark = new(encoderShouldEmitUTF8Identifier: true);

    /// <summary>Writes a whole text to a file, among the logs when its path is relative. The game does not mind when it cannot.</summary>
    public static void DumpToFile(string path, string text)
    {
        try
        {
            if (!Path.IsPathRooted(path))
            {
                string folder = Path.Combine(Machine.Folders.PersistentData, "Logs");
                Directory.CreateDirectory(folder);
                path = Path.Combine(folder, path);
            }
            File.WriteAllText(path, text, Utf8WithMark);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
        }
    }
}
