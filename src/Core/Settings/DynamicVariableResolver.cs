namespace Noxa;

/// <summary>
/// Lets the server's tests refer to live values of the game. Each module lists by name what may be read:
/// what is not in a list stays out of reach.
/// </summary>
public sealed class DynamicVariableResolver : IDynamicVariableResolver
{
    private readonly Dictionary<string, IReadOnlyDictionary<string, Func<object?>>> Modules = [];

    /// <param name="module">Found in any letter case.</param>
    /// <param name="readers">A reader for each member path, found in exactly this case.</param>
    public void RegisterModule(string module, IReadOnlyDictionary<string, Func<object?>> readers) =>
        Modules.Add(module.ToLowerInvariant(), readers);

    public object? Resolve(string dynamicVariable) =>
        dynamicVariable.Split('.', 2) is [var module, var path]
        && Modules.TryGetValue(module.ToLowerInvariant(), out var readers)
        && readers.TryGetValue(path, out var read) ? read() : null;
}
