using System.Collections;
using Noxa.Backend;
using Noxa.Remote;

namespace Noxa;

/// <summary>Gets the service ready without keeping the player waiting: a check that ends late still counts.</summary>
/// <param name="host">Watches the check, so that all that follows it runs on the main thread.</param>
/// <param name="checkDependencies">Gives what is missing, or null when nothing is.</param>
public sealed class FirebaseHandler(IRoutineHost host, Func<Task<string?>> checkDependencies) : MockFirebaseHandler
{
    private const float PatienceSeconds = 4;

    private bool isReady, initialized;

    public override bool IsReady() => isReady;

    public override IEnumerator Initialize()
    {
        if (TryStartCheck())
        {
            for (float left = PatienceSeconds; !isReady && left > 0; left -= Time.DeltaTime) yield return null;
            if (!isReady) Logger.LogError("Faild to initialize firebase!");
        }
        initialized = true;
    }

    public override IEnumerator ReportToTracking()
    {
        while (TrackingEvents.instance is null || !initialized) yield return null;
        if (isReady) TrackingEvents.instance.RemoteNotificationReady();
    }

    private bool TryStartCheck()
    {
        try
        {
            host.HostRoutine(Await(checkDependencies()));
            return true;
        }
        catch (Exception error)
        {
            Logger.LogError("Unable to initialize firebase!");
            Logger.Log(error.Message);
            return false;
        }
    }

    private IEnumerator Await(Task<string?> check)
    {
        while (!check.IsCompleted) yield return null;
        if ((check.IsCompletedSuccessfully ? check.Result : check.Status.ToString()) is { } missing)
        {
            Logger.LogError($"Could not resolve all Firebase dependencies: {missing}");
            yield break;
        }
        isReady = true;
        RemoteConfig.instance?.Fetch();
    }
}
