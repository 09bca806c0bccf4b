namespace Noxa.Backend;

internal static class CallbackExtensions
{
    /// <summary>
    /// Whether there still is somebody to tell: the scene object that a callback belongs to may be gone when the answer comes.
    /// </summary>
    public static bool CanBeCalled(this Delegate? callback) =>
        callback is not null && (callback.Target is null || callback.Target.IsAlive());

    /// <summary>A fault of the one who is told is not the fault of the one who tells.</summary>
    public static void Guarded(this Delegate? callback, Action call)
    {
        if (!callback.CanBeCalled()) return;
        try
        {
            call();
        }
        catch (Exception error)
        {
            Logger.LogException(error);
        }
    }
}
