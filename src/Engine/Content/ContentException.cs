namespace Noxa.Engine;

/// <summary>A baked file that can't be used; the message names the file and the remedy.</summary>
public sealed class ContentException(string file, string fault, Exception? inner = null)
    : Exception($"{file} {fault}. Build the game again to bake its content anew.", inner)
{
    /// <summary>Content that a type reads for its static members fails wrapped in other faults.</summary>
    public static ContentException? Within(Exception? error) =>
        error is null ? null : error as ContentException ?? Within(error.InnerException);
}
