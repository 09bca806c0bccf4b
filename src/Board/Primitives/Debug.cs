using System.Diagnostics.CodeAnalysis;

namespace Noxa.Switcher;

public static class Debug
{
    /// <summary>Guards what must hold in play, also in the released game.</summary>
    public static void Assert([DoesNotReturnIf(false)] bool condition)
    {
        if (!condition) throw new IllegalStateException("Assertion failed!");
    }
}
