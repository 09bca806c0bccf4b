namespace Noxa;

/// <summary>The one log of the game. Entries go to <see cref="Sink"/>, which the host may replace.</summary>
public static partial class Logger
{
    public enum Level
    {
        Info,
        Warning,
        Error,
        Exception,
    }

    private static Level LoggingLevel;
    private static bool GloballyEnabled;

    static Logger() => StartClean();

    /// <summary>Receives the level, the text and the object that the entry is about (or none). May be called from any thread.</summary>
    public static Action<Level, string, object?> Sink { get; set; } = ConsoleLog.Write;

    public static void Log(object? message, object? context = null) => Write(Level.Info, message, context);

    public static void LogWarning(object? message, object? context = null) => Write(Level.Warning, message, context);

    public static void LogError(object? message, object? context = null) => Write(Level.Error, message, context);

    public static void LogException(Exception exception, object? context = null) => Write(Level.Exception, exception, context);

    public static void SetLevel(Level level) => LoggingLevel = level;

    public static void SetEnabled(bool enabled) => GloballyEnabled = enabled;

    private static void Write(Level level, object? message, object? context)
    {
        if (!GloballyEnabled || level < LoggingLevel) return;
        string text = message?.ToString() ?? "null";
        Sink(level, text, context);
        Announce(level, message, text);
    }

    [PerRun]
    private static void StartClean()
    {
        LoggingLevel = Level.Info;
        GloballyEnabled = true;
        Array.Clear(CategoryEnabled);
        nextSettingsReloadAtSeconds = SettingsReloadSeconds;
        Sink = ConsoleLog.Write;
    }
}
