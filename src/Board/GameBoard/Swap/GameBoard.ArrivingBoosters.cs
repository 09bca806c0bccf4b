/*
 * Puts boosters and bonuses on the board that no match has made. AddBoosterMachineBoosters queues
 * presets and clears BoosterSpawned; SpawnBoosterMachineBoosters later works off the queue and
 * sets it again. Depending on the type, a preset replaces random pieces through
 * SpawnRandomBoosters, lies over random cells through RequestRandomBonusSpawn, or is only shown
 * flying to the centre; surplus wands are left to the drops. SpawnBonus serves callers that have
 * already chosen the cell. The random picks share one generator, so the order of the draws shapes
 * the result.
 */
namespace Noxa.Switcher;

/// <summary>Boosters and bonuses that reach the board from outside the rules of matching.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// With 5, the stellar fields counted 0, 5 and 10 turn strong and those between do not. The
    /// counter in ModifyType rises only for a StellarField while spawnStrongStellarField is set;
    /// those left over may still become double.
    /// </summary>
    private const int StrongFieldEvery = 5;
    private const int RefillsPerBooster = 100;

    /// <summary>
    /// Holds the waiting presets until SpawnBoosterMachineBoosters empties it. Double and strong
    /// fields are in here as well as in awaitingFields; the switch there has no case for them, so
    /// they do not spawn twice.
    /// </summary>
    private readonly List<PresetBooster> AwaitingSpawnBoosters = [];

    /// <summary>At a level's start they only change the fields to come; won in its midst one of them comes at once.</summary>
    private readonly List<PresetBooster> awaitingFields = [];

    /// <summary>The stronger kind that the level's modifiers make of a bonus.</summary>
    public ElementType ModifyType(ElementType type) => type switch
    {
        ElementType.ColorFeathers when spawnStellarCircle => ElementType.StellarCircle,
        ElementType.ColorFeathers when spawnMeteorCircle => ElementType.MeteorCircle,
        ElementType.StellarField when spawnStrongStellarField && spawnedStellarFields++ % StrongFieldEvery == 0 =>
            ElementType.StrongStellarField,
        ElementType.StellarField when spawnDoubleStellarField => ElementType.DoubleStellarField,
        _ => type,
    };

    /// <param name="notify">Does the bonus lie on the board from now on?</param>
    /// <param name="isRespawning">A returning bonus is no new one for the step.</param>
    public void SpawnBonus(
        ElementType bonus,
        BonusElement.BonusFullAxis axis,
        Position playerLastSwappedPosition,
        Position dir,
        bool isRespawning,
        int spawner,
        bool notify,
        GameBoardStepData? stepData = null)
    {
        var created = CreateBonus(bonus, axis, playerLastSwappedPosition, dir);
        if (notify) BonusElementsOnBoard.Add(created);
        if (!isRespawning) (stepData ?? StepData).CreatedBonuses.Add(new(spawner, created));
    }

    /// <summary>Puts boosters onto random pieces.</summary>
    public void SpawnRandomBoosters(ElementType type, int amount, bool levelStart)
    {
        // Pillows come first. Blank cells are the fallback for other types, but wands have none:
        // without a pillow they do not appear.
        var candidates = GetAllElementsOfType(ElementType.Pillow, false, false, true);
        if (candidates.Count == 0 && type is not (ElementType.WandBooster or ElementType.TrippleWandBooster))
            candidates = GetAllElementsOfType(ElementType.None, false, false, false);
        for (int i = 0; i < amount; i++)
        {
            // Drawn before the test for an empty list, so a round calls random even when nothing
            // is left; moving the test up would change the number of calls.
            int index = random.Next(0, candidates.Count);
            if (candidates.Count == 0) continue;
            var position = GetPillowPosition(candidates[index].Id);
            candidates.RemoveAt(index);
            if (position == Position.INVALID) continue;
            // Read before the booster takes the cell, since the event must name the piece that it
            // landed on.
            var landed = GetPillowAtPosition(position);
            var booster = Element.Create(type, ElementColor.None);
            if (booster.Cage is { } cage) SpawnCage(cage, position);
            else SpawnElement(booster, position);
            if (levelStart && booster is IOnBoardBooster onBoard) onBoard.SpawnedOnStart();
            OnBoosterGenerated?.Invoke(AboveTheBoard, position, booster, landed);
        }
    }

    /// <summary>Puts bonuses over random cells, each on a cell of its own.</summary>
    /// <param name="fromBooster">The bonus points to a random side.</param>
    /// <param name="asBooster">It flies in like a booster.</param>
    public void RequestRandomBonusSpawn(ElementType type, int amount, bool spawnImmediate, bool fromBooster, bool asBooster)
    {
        var candidates = GetAllElementsOfType(ElementType.Pillow, false, false, true);
        for (int i = 0; i < amount; i++)
        {
            // The second draw happens only with fromBooster; otherwise the sign is 0 and the
            // direction (0, 0). A vertical bonus points sideways: with an odd second number it
            // gets (-1, 0).
            bool vertical = IsOdd(random.Next());
            int sign = fromBooster ? (IsOdd(random.Next()) ? -1 : 1) : 0;
            var direction = vertical ? new Position(sign, 0) : new Position(0, sign);

            // The choice widens step by step as the list runs dry: pillows, matchable elements,
            // blanks that could be part of a line of three, and at last any blank that no bonus
            // covers. If even those are missing, the remaining rounds are dropped.
            if (candidates.Count == 0) candidates = GetAllElementsWithBehaviour<IMatchable>(false);
            if (candidates.Count == 0)
            {
                candidates = GetAllElementsOfType(ElementType.None, false, false, false);
                candidates.RemoveAll(blank => GetPillowPosition(blank.Id) is var spot && spot != Position.INVALID && !CouldBeMatched(spot));
            }
            // Repeated in each round, because the bonuses of earlier rounds now cover cells too
            // and a refilled list may contain them again.
            candidates.RemoveAll(LiesUnderBonus);
            if (candidates.Count == 0)
            {
                candidates = GetAllElementsOfType(ElementType.None, false, false, false);
                candidates.RemoveAll(LiesUnderBonus);
                if (candidates.Count == 0) return;
            }

            int index = random.Next(0, candidates.Count);
            var position = GetPillowPosition(candidates[index].Id);
            if (position == Position.INVALID) continue;
            candidates.RemoveAt(index);
            var axis = vertical ? BonusElement.BonusFullAxis.Vertical : BonusElement.BonusFullAxis.Horizontal;
            var bonus = CreateBonus(type, axis, position, direction);
            BonusElementsOnBoard.Add(bonus);
            if (spawnImmediate) OnBonusSpawned?.Invoke(bonus, position, true, !fromBooster);
            if (asBooster) OnBoosterBonusGenerated?.Invoke(AboveTheBoard, position, bonus);
        }
    }

    /// <summary>Only shown: the views fly it to the middle, where the booster then goes off.</summary>
    public void MoveToCenterAndActivateBooster(ElementType type) =>
        OnBoosterGenerated?.Invoke(AboveTheBoard, Center[0], Element.Create(type, ElementColor.None), null);

    public void AddBoosterMachineBoosters(PresetBooster[] boostersPresets)
    {
        AwaitingSpawnBoosters.AddRange(boostersPresets);
        foreach (var booster in boostersPresets)
        {
            if (booster.Type is not (ElementType.DoubleStellarField or ElementType.StrongStellarField)) continue;
            // The modifiers take effect when the preset is queued; the bonus itself appears only
            // with SpawnBoosterMachineBoosters.
            ApplyModifiers(booster);
            awaitingFields.Add(booster);
        }
        BoosterSpawned = false;
    }

    /// <summary>Brings in all boosters that wait.</summary>
    /// <returns>False when none did.</returns>
    public bool SpawnBoosterMachineBoosters()
    {
        // Set even when nothing waits, so an empty queue counts as dealt with.
        BoosterSpawned = true;
        PossibleMove = null;
        if (AwaitingSpawnBoosters.Count == 0) return false;
        var laterDrops = new List<BoosterDrop>();
        foreach (var booster in AwaitingSpawnBoosters)
        {
            switch (booster.Type)
            {
                case ElementType.DynamiteBooster or ElementType.BombBooster
                    or ElementType.StarBallBooster or ElementType.MagicTornadoBooster:
                    SpawnRandomBoosters(booster.Type, booster.Amount, true);
                    break;
                case ElementType.PermanentStellarField or ElementType.ColorFeathersBooster:
                    RequestRandomBonusSpawn(booster.Type, booster.Amount, true, true, false);
                    break;
                case ElementType.StellarCircle or ElementType.MeteorCircle:
                    RequestRandomBonusSpawn(booster.Type, booster.Amount, false, true, true);
                    break;
                case ElementType.GoldMixtureBooster:
                    MoveToCenterAndActivateBooster(booster.Type);
                    break;
                case ElementType.WandBooster or ElementType.TrippleWandBooster:
                    // One wand comes at once and the rest falls later: an Amount of 3 puts 1 on
                    // the board and leaves 2 to the drop.
                    SpawnRandomBoosters(booster.Type, 1, true);
                    if (booster.Amount > 1) DropLater(laterDrops, booster.Type, booster.Amount - 1);
                    break;
            }
        }
        foreach (var field in awaitingFields) RequestRandomBonusSpawn(field.Type, field.Amount, true, true, false);
        drops.AddRange(laterDrops);
        AwaitingSpawnBoosters.Clear();
        awaitingFields.Clear();
        return true;
    }

    /// <summary>Where boosters fly in from.</summary>
    private Position AboveTheBoard => new(Center[0].x, -1);

    /// <summary>
    /// Comparing with 0 and not with 1 covers negative numbers, where the remainder is -1.
    /// </summary>
    private static bool IsOdd(int number) => number % 2 != 0;

    /// <summary>
    /// The type must be one for which Element.Create builds a BonusElement, or the cast throws.
    /// </summary>
    private static BonusElement CreateBonus(ElementType type, BonusElement.BonusFullAxis axis, Position position, Position direction)
    {
        var bonus = (BonusElement)Element.Create(type, ElementColor.None);
        bonus.InitBonus(type, axis, position, direction, BonusCreationData.None);
        return bonus;
    }

    private void DropLater(List<BoosterDrop> laterDrops, ElementType type, int amount)
    {
        // Presets of the same type share one drop. Two wand presets with amounts 3 and 2 raise it
        // by 2 and then by 1.
        var drop = laterDrops.Find(drop => drop.GetDropType() == type);
        if (drop is null)
        {
            drop = new BoosterDrop(random, type, ElementColor.None, 0, RefillsPerBooster);
            laterDrops.Add(drop);
        }
        drop.IncreaseAmount(amount);
    }

    private bool LiesUnderBonus(Element element) => GetBonusAtPosition(GetPillowPosition(element.Id)) is not null;

    /// <summary>Is there a line of three through the cell whose other two cells are part of the board?</summary>
    private bool CouldBeMatched(Position spot)
    {
        // The spot may be the end or the middle of the line, across or down. In the corner (0, 0)
        // only (1, 0) with (2, 0), or (0, 1) with (0, 2), can help. Any element counts as part of
        // the board here, whatever its type.
        return Has(0, -1) && Has(0, -2) || Has(0, 1) && Has(0, 2) || Has(-1, 0) && Has(-2, 0) || Has(1, 0) && Has(2, 0)
            || Has(-1, 0) && Has(1, 0) || Has(0, -1) && Has(0, 1);

        bool Has(int dx, int dy) => GetPillowAtPosition(new(spot.x + dx, spot.y + dy)) is not null;
    }
}
