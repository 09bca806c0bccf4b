namespace Noxa;

public interface IDynamicVariableResolver
{
    /// <summary>The live value that a text such as "player.Lives" names, or null.</summary>
    object? Resolve(string dynamicVariable);
}
