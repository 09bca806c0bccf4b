/*
 * Turns a log entry into one line with the local time and writes it to the console; Logger uses
 * Write as its default sink, and LogFile takes over Format.
 */
namespace Noxa;

public static class ConsoleLog
{
    public static void Write(Logger.Level level, string text, object? context)
    {
        // Relies on the order of Level: Error and Exception go to the error stream.
        var output = level >= Logger.Level.Error ? Console.Error : Console.Out;
        output.WriteLine(Format(level, text, context));
    }

    public static void WriteTrouble(Logger.Level level, string text, object? context)
    {
        if (level >= Logger.Level.Warning) Write(level, text, context);
    }

    public static string Format(Logger.Level level, string text, object? context) =>
        $"{DateTime.Now:HH:mm:ss.fff} {level,-9} {text}{(context is null ? "" : $" ({context})")}";
}
