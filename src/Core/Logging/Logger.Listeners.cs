using System.Collections.Concurrent;

namespace Noxa;

public static partial class Logger
{
    [PerRun] private static readonly ConcurrentQueue<LogEntry> FromOtherThreads = new();
    [PerRun] private static Action<LogEntry>? listeners;
    private static int listeningThread;
    private static bool isTelling;

    /// <summary>
    /// For the game's own code: tells of every entry on the thread that listens, but not of what a listener logs in answer.
    /// </summary>
    public static event Action<LogEntry> OnLogged
    {
        add => (listeners, listeningThread) = (listeners + value, Environment.CurrentManagedThreadId);
        remove => listeners -= value;
    }

    /// <summary>Called once a frame.</summary>
    public static void TellOfOtherThreads()
    {
        while (FromOtherThreads.TryDequeue(out var entry)) Tell(entry);
    }

    private static void Announce(Level level, object? message, string text)
    {
        if (listeners is null) return;
        var entry = message is Exception error
            ? new LogEntry(level, $"{error.GetType().Name}: {error.Message}", error.StackTrace)
            : new LogEntry(level, text, null);
        if (Environment.CurrentManagedThreadId == listeningThread) Tell(entry);
        else FromOtherThreads.Enqueue(entry);
    }

    private static void Tell(LogEntry entry)
    {
        if (isTelling) return;
        isTelling = true;
        try
        {
            listeners?.Invoke(entry);
        }
        finally
        {
            isTelling = false;
        }
    }
}
