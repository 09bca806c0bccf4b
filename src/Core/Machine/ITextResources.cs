namespace Noxa;

/// <summary>The text files that ship with the game, found by their names without folder and ending.</summary>
public interface ITextResources
{
    /// <summary>The whole text, or null when there is no resource of that name.</summary>
    string? Read(string name);
}
