namespace Noxa;

/// <param name="Level">How grave it is.</param>
/// <param name="Message">Of an exception only what it says.</param>
/// <param name="StackTrace">Of an exception; none for all else.</param>
public readonly record struct LogEntry(Logger.Level Level, string Message, string? StackTrace);
