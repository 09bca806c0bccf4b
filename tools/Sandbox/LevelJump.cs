using System.Collections;
using Noxa.Engine;

namespace Noxa.Sandbox;

/// <summary>Puts the player at a level, on the device and on the server, as soon as the two have met.</summary>
internal sealed class LevelJump : Component
{
    private Level level;

    public static void Prepare(Level level) =>
        new SceneObject(nameof(LevelJump)).With<LevelJump>(jump => jump.level = level).Enter().KeepAcrossScenes();

    protected override void Start() => StartRoutine(Jump());

    private IEnumerator Jump()
    {
        bool haveMet = false;
        while (Synchronization.instance is null) yield return null;
        Synchronization.instance.OnSynchronized += (result, _, _) => haveMet |= result == SynchronizationResult.Finished;
        while (!haveMet || Synchronization.instance.IsPending()) yield return null;

        var progress = PlayerProgress.instance!;
        progress.DebugResetProgressTo(level < progress.LastLevel ? level : progress.LastLevel, withRocket: false);
        Synchronization.instance.Synchronize(allEvents: true, force: true);
    }
}
