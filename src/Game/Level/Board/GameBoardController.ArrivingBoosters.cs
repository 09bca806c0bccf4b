using System.Collections;
using Noxa.Assets;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Boosters that the player brings into the level.</summary>
public sealed partial class GameBoardController
{
    private int AmuletMoves;
    private bool AmuletSpawned;
    private bool wasSpawnStarted;

    private void SpawnDrawnBoosters(Preset preset, bool hasTutorial)
    {
    }

    /// <summary>Whatever has entered the board is shown above it first.</summary>
    private void StartSpawningBoosters()
    {
        if (wasSpawnStarted || !Elements.AreBoostersSpawning) return;
        wasSpawnStarted = true;
        SpawnAmulet();
        StartRoutine(AnimateSpawn());
    }

    private void SpawnAmulet()
    {
        if (AmuletSpawned) return;
        AmuletSpawned = true;
        if (AmuletConfigurator.IsAlive() && AmuletConfigurator is { hasAmulet: true } && AmuletConfigurator.GetAmuletSpawner() is { } amulet) CustomSpawnAnimator.Add(amulet);
    }

    private IEnumerator AnimateSpawn()
    {
        yield return CustomSpawnAnimator.Animate(AudioClip.Named(Sounds.BoosterArrives), AudioClip.Named(Sounds.BoosterSettles));
        while (CustomSpawnAnimator.IsSpawning()) yield return null;
        wasSpawnStarted = false;
        HandleMoveSuggestion();
    }
}
