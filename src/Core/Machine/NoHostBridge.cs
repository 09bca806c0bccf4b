namespace Noxa;

/// <summary>On a desktop nothing stands around the game.</summary>
public sealed class NoHostBridge : IHostBridge
{
    public bool TryTakeCall(out HostCall call)
    {
        call = default;
        return false;
    }

    public object? ReadStatic(string className, string field) => throw new MissingFieldException(className, field);
}
