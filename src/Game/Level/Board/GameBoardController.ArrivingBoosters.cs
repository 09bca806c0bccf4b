using System.Collections;
using Noxa.Assets;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Boosters that the player brings into the level.</summary>
public sealed partial class GameBoardController
{
    /// <summary>How the board calls what the booster machine gives.</summary>
    private static readonly Dictionary<SpecialBoosterType, ElementType> SpecialBoosterToGameBooster = new()
    {
        [SpecialBoosterType.PermanentStellarField] = ElementType.PermanentStellarField,
        [SpecialBoosterType.Wand] = ElementType.WandBooster,
        [SpecialBoosterType.MagicTornado] = ElementType.MagicTornadoBooster,
        [SpecialBoosterType.StarBall] = ElementType.StarBallBooster,
        [SpecialBoosterType.GoldMixture] = ElementType.GoldMixtureBooster,
        [SpecialBoosterType.ColorFeathers] = ElementType.ColorFeathersBooster,
        [SpecialBoosterType.TrippleWand] = ElementType.TrippleWandBooster,
        [SpecialBoosterType.Dynamite] = ElementType.DynamiteBooster,
        [SpecialBoosterType.Bomb] = ElementType.BombBooster,
        [SpecialBoosterType.DoubleStellarField] = ElementType.DoubleStellarField,
        [SpecialBoosterType.StrongStellarField] = ElementType.StrongStellarField,
        [SpecialBoosterType.StellarCircle] = ElementType.StellarCircle,
        [SpecialBoosterType.MeteorCircle] = ElementType.MeteorCircle,
    };

    private bool StellarFieldUsed;

    /// <summary>The board holds still until it lies there.</summary>
    private bool isGivingStellarField;

    private int AmuletMoves;
    private bool AmuletSpawned;
    private bool wasSpawnStarted;

    public void SpawnBoosterMachineBoosters(IEnumerable<SpecialBoosterDefinition> boosters)
    {
        GameBoard.AddBoosterMachineBoosters([.. ToPreset(boosters, spawnOnStart: true)]);
        stepper.Wake();
    }

    private static IEnumerable<PresetBooster> ToPreset(IEnumerable<SpecialBoosterDefinition> boosters, bool spawnOnStart)
    {
        foreach (var booster in boosters)
            if (SpecialBoosterToGameBooster.TryGetValue(booster.Type, out var element))
                yield return new PresetBooster(element, booster.Amount, spawnOnStart);
    }

    private void OnFlyingBMReceived(SpecialBoosterDefinition booster)
    {
        Logger.LogWarning($"Received {booster.Type} x {booster.Amount}");
        SpawnBoosterMachineBoosters([booster]);
    }

    /// <summary>The player has chosen to begin with one.</summary>
    private void GiveStellarField()
    {
        // It is chosen before it is paid for, and the purchase may have come to nothing.
        if (!Game.IsLevelEditor && PlayerInventory.instance?.GetItemAmount(ProductId.StellarField) < 1) return;
        Consume(ProductId.StellarField);
        GameBoard.RequestRandomBonusSpawn(GameBoard.ModifyType(ElementType.StellarField), 1, true, false, false);
        isGivingStellarField = StellarFieldUsed = true;
    }

    /// <summary>Whatever has entered the board is shown above it first.</summary>
    private void StartSpawningBoosters()
    {
        SpawnAmulet();
        if (wasSpawnStarted || !Elements.AreBoostersSpawning) return;
        wasSpawnStarted = true;
        StartRoutine(AnimateSpawn());
    }

    private void SpawnAmulet()
    {
        // A tutorial holds it back until its moves are all that is left.
        if (AmuletSpawned || !TutorialIsFinished && GameState!.Moves > AmuletMoves) return;
        AmuletSpawned = true;
        if (AmuletConfigurator.IsAlive() && AmuletConfigurator is { hasAmulet: true }
            && AmuletConfigurator.GetAmuletSpawner() is { } amulet)
            CustomSpawnAnimator.Add(amulet);
    }

    private IEnumerator AnimateSpawn()
    {
        yield return CustomSpawnAnimator.Animate(AudioClip.Named(Sounds.BoosterArrives), AudioClip.Named(Sounds.BoosterSettles));
        while (CustomSpawnAnimator.IsSpawning()) yield return null;
        wasSpawnStarted = false;
        HandleMoveSuggestion();
    }
}
