namespace Noxa;

/// <summary>A call from outside: an object of the game and one of its operations, both by name, and a text for it.</summary>
public readonly record struct HostCall(string Target, string Method, string Argument);

/// <summary>The way to the program around the game: the page of a browser build, the system's own code on a phone.</summary>
public interface IHostBridge
{
    /// <summary>The oldest call that has not been taken yet. Asked on the main thread, in every frame.</summary>
    bool TryTakeCall(out HostCall call);

    /// <summary>Calls a function of the page's script. Nothing happens where there is none.</summary>
    void CallScript(string function, params string[] arguments) { }

    /// <summary>A static field of one of the host's classes.</summary>
    /// <exception cref="MissingFieldException">The host has no such field.</exception>
    object? ReadStatic(string className, string field);

    /// <param name="target">One of the host's objects, or the name of a class for its static method.</param>
    /// <param name="method">Its name.</param>
    /// <param name="arguments">In the method's order.</param>
    /// <exception cref="MissingMethodException">The host has no such method.</exception>
    object? Call(object? target, string method, params object?[] arguments) => throw new MissingMethodException(target?.ToString(), method);
}
