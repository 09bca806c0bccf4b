namespace Noxa;

/// <summary>Hands the calls of a web page, or of a device's own code, to the objects that they name.</summary>
public sealed class HostCallRouter : Component
{
    protected override void Update()
    {
        while (Machine.Bridge.TryTakeCall(out var call))
        {
            if (Find(call) is { } operation) operation(call.Argument);
            else Logger.LogWarning($"Nobody answers to {call.Target}.{call.Method}.");
        }
    }

    private static Action<string>? Find(HostCall call)
    {
        var receivers = World.Current.Track<IHostCallReceiver>();
        for (int i = 0; i < receivers.Count; i++)
            if (receivers[i] is Component named and IHostCallReceiver receiver && named.Name == call.Target)
                return receiver.Find(call.Method);
        return null;
    }
}
