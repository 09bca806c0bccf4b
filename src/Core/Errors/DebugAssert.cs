using System.Diagnostics.CodeAnalysis;

namespace Noxa;

public static class DebugAssert
{
    /// <summary>Stops the current operation when the condition does not hold, in every build.</summary>
    public static void Assert([DoesNotReturnIf(false)] bool condition, string message)
    {
        if (!condition) throw new InvalidOperationException(message);
    }
}
