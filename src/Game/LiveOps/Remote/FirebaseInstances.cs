/*
 * Keeps the current IRemoteApi in one static place, null until set.
 */
namespace Noxa;

public static class FirebaseInstances
{
    [field: PerRun]
    public static IRemoteApi? Handler { get; set; }
}
