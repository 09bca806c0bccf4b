namespace Noxa.Engine;

/// <summary>Calls the handlers of an object one by one; a fault in one is logged and stops nobody else.</summary>
internal static class Events
{
    /// <summary>The nearest object upwards, itself included, with a running component that handles the event.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        if (!from.IsAlive()) return null;
        for (var at = from.Transform; at is not null; at = at.Parent)
            foreach (var component in at.SceneObject.ComponentSpan)
                if (component is T && component.IsRunning) return at.SceneObject;
        return null;
    }

    public static void Send<T>(SceneObject? to, Action<T> call) where T : class =>
        Send(to, call, static (T handler, Action<T> call) => call(handler));

    public static void Send<T, TData>(SceneObject? to, TData data, Action<T, TData> call) where T : class
    {
        if (!to.IsAlive()) return;
        // A handler may add or remove components, so their number is asked each time.
        for (int i = 0; i < to.Components.Count; i++)
        {
            if (to.Components[i] is not { IsRunning: true } component || component is not T handler) continue;
            try
            {
                call(handler, data);
            }
            catch (Exception error)
            {
                Logger.LogException(error, component);
            }
        }
    }
}
