/*
 * Writes the app version and a support id to the Text on its object each time it is enabled. Build
 * info, config and player may not be there yet, so a routine checks once a frame and writes when
 * all three are.
 */
using System.Collections;

namespace Noxa;

/// <summary>Shows what support wants to know: the version, and who the player is.</summary>
public sealed class VersionAndUserDisplayer : Component
{
    private static bool IsReady => BuildInfo.instance.IsAlive() && Config.instance is not null && Player.instance is not null;

    protected override void OnEnable()
    {
        if (GetComponent<Text>() is { } text) StartRoutine(Show(text));
    }

    private static IEnumerator Show(Text text)
    {
        while (!IsReady) yield return null;
        string user = PlayerId.GenerateSupportId(Player.instance!.Id, Config.instance!.GetString("backend.api_key"));
        text.Value = $"v. {BuildInfo.instance!.AppVersion}, u: {user}";
    }
}
