namespace Noxa;

/// <summary>A component that the program around the game may call by the name of its object.</summary>
public interface IHostCallReceiver
{
    /// <summary>The operation of that name, or null. Only what is listed here can be reached from outside.</summary>
    Action<string>? Find(string method);
}
