using System.Collections;

namespace Noxa;

/// <summary>Its object is there only when the social network is. In a build without one it is never seen.</summary>
public sealed class DisableUntilFacebookInitIsReady : Component
{
    private const float PatienceSeconds = 10;

    /// <summary>Where there is a second sign-in, that is reason enough.</summary>
    public bool IsReplacedBySignIn;

    private static bool IsReady => Facebook.instance?.IsInitialized == true;

    protected override void Start()
    {
        if (IsReady || (IsReplacedBySignIn && AppleSignIn.instance?.IsSupported == true)) return;
        SceneObject.Active = false;
        // A routine of its own would end with its object hidden.
        RoutineHost.instance?.HostRoutine(ShowWhenReady(SceneObject));
    }

    private static IEnumerator ShowWhenReady(SceneObject hidden)
    {
        for (float waited = 0; !IsReady && waited < PatienceSeconds; waited += Time.DeltaTime) yield return null;
        if (hidden.IsAlive()) hidden.Active = IsReady;
    }
}
