/*
 * Signals a broken invariant, as when Debug.Assert fails or LevelRun runs out of steps.
 */
namespace Noxa.Switcher;

/// <summary>The board broke one of its own rules.</summary>
public class IllegalStateException : Exception
{
    public IllegalStateException()
    {
    }

    public IllegalStateException(string message) : base(message)
    {
    }

    /// <summary>
    /// Chosen only when arguments follow the text. A lone string goes to the plain constructor, so
    /// braces in it are not read as placeholders.
    /// </summary>
    public IllegalStateException(string format, params object?[] args) : base(string.Format(format, args))
    {
    }

    public IllegalStateException(string message, Exception innerException) : base(message, innerException)
    {
    }

    public IllegalStateException(string format, Exception innerException, params object?[] args) : base(
        string.Format(format, args), innerException)
    {
    }
}
