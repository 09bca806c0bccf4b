namespace Noxa.Content;

/// <summary>One baked file.</summary>
/// <param name="Output">Its path below the output folder, with '/'.</param>
/// <param name="Inputs">The source files it is made of; a change in one of them bakes it anew.</param>
/// <param name="Make">Makes its bytes; called on any thread.</param>
public sealed record BakeJob(string Output, string[] Inputs, Func<byte[]> Make)
{
    /// <summary>
    /// The constant that names this file in the game's code: class and id. ("Pictures", "interface/button-primary") becomes
    /// Pictures.Interface.ButtonPrimary. None for files that code doesn't name.
    /// </summary>
    public (string Class, string Id)? Constant { get; init; }

    /// <summary>Whatever else decides the result, such as a format version.</summary>
    public string Settings { get; init; } = "";
}
