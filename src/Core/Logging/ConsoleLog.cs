namespace Noxa;

public static class ConsoleLog
{
    public static void Write(Logger.Level level, string text, object? context)
    {
        var output = level >= Logger.Level.Error ? Console.Error : Console.Out;
        output.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {level,-9} {text}{(context is null ? "" : $" ({context})")}");
    }
}
