/*
 * Gives console commands a way to print text with its severity.
 */
namespace Noxa.StateFlow;

public delegate void ConsoleOutputCallback(string text, LogType type);

public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}
