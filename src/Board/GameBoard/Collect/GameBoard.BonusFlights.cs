/*
 * Runs one pass of the flying bonuses per call of UpdateBonuses. SendNextBonus starts at most one
 * triggered bonus and fills the flight list of its kind; if none was waiting,
 * GildAroundLandedFeathers lays gold around the landed feathers. The matching Land overload then
 * handles each flight, the flights join StepData, and the collect and remove steps follow. Landed
 * feathers and meteors stay in BonusElementsOnBoard as activated types, which SendNextBonus passes
 * over, so that a later pass or collection step deals with them.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

/// <summary>Bonuses that fly out once the board has settled, one at a time.</summary>
public sealed partial class GameBoard
{
    private readonly List<ColorFeathersActivationData> data = [];
    private readonly List<StellarCircleActivationData> circleData = [];
    private readonly List<MeteorCircleActivationData> meteorData = [];
    private readonly List<ColorFeathersActivationData> spareFlights = [];
    private readonly List<Position> bonusCells = [];

    /// <summary>Sends out the next activated bonus; when none is waiting, the landed feathers gild their squares.</summary>
    /// <returns>Whether the board has changed.</returns>
    public bool UpdateBonuses()
    {
        // The lists are reused between calls, so they must be emptied before anything is sent: a
        // leftover flight would land again. StepData receives the flights through AddRange and
        // keeps them after the clearing.
        data.Clear();
        circleData.Clear();
        meteorData.Clear();
        if (BonusElementsOnBoard.Count == 0) return false;
        if (!SendNextBonus()) GildAroundLandedFeathers();

        // At most one list is filled per call, since a single activation gets a single flight list
        // and gilding adds to data alone; the order of the branches therefore decides nothing.
        if (data.Count > 0)
        {
            foreach (var flight in data) Land(flight);
            StepData.ColorFeathersData.AddRange(data);
        }
        else if (circleData.Count > 0)
        {
            foreach (var flight in circleData) Land(flight);
            StepData.StellarCircleData.AddRange(circleData);
        }
        else if (meteorData.Count > 0)
        {
            foreach (var flight in meteorData) Land(flight);
            StepData.MeteorCircleData.AddRange(meteorData);
        }
        else
        {
            return false;
        }
        CollectToBoard(StepData);
        CollectToCollectors(StepData, false);
        // Handlers hear of the step before the collected elements are removed; the state is set
        // last, once the removals and uncaged elements have been dealt with.
        OnElementsCollected?.Invoke(StepData);
        RemoveCollectors();
        RemoveCollectedElements(StepData);
        ApplyUncagedElements(StepData.ToUncage);

        // Meteors have taken nothing away yet: their hits come with the next collection step.
        state = meteorData.Count > 0 ? BoardState.Matching : BoardState.Moving;
        return true;
    }

    /// <param name="waiting">The flights that have been begun and are not in the step yet.</param>
    private ColorFeathersActivationData BeginFlight(Position position, int waiting)
    {
        if (!Recycles) return new(position);
        // Flights begun in this pass are not yet in StepData, so waiting is added to keep two of
        // them from sharing one object. With 1 flight in the step, the first landing takes index 1
        // and the second index 2. The index may be at most one past the last spare, as only a
        // single one is added.
        int index = StepData.ColorFeathersData.Count + waiting;
        if (index == spareFlights.Count) spareFlights.Add(new(position));
        spareFlights[index].BeginAnew(position);
        return spareFlights[index];
    }

    private bool SendNextBonus()
    {
        bonusCells.Clear();
        foreach (var bonus in BonusElementsOnBoard)
        {
            // Landed feathers wait for GildAroundLandedFeathers and landed meteors for the next
            // collection step, so neither is sent out from here.
            if (!IsTriggered(bonus) || bonus.Type is ElementType.ColorFeathersActivated or ElementType.MeteorCircleActivated) continue;
            switch (bonus)
            {
                case ColorFeathers:
                    ColorFeathersActivation(bonus, GetRequiredColors(false), data, bonusCells);
                    break;
                case StellarCircle:
                    StellarCircleActivation(bonus, circleData, bonusCells);
                    break;
                case MeteorCircle:
                    MeteorCircleActivation(bonus, meteorData, bonusCells);
                    break;
                // Skipping the other bonuses keeps the cast to FlyingBonus below to the three
                // kinds above.
                default:
                    continue;
            }
            ((FlyingBonus)bonus).MarkToRemove();
            return true;
        }
        return false;
    }

    private void GildAroundLandedFeathers()
    {
        foreach (var bonus in BonusElementsOnBoard)
        {
            if (bonus is not ColorFeathers { Type: ElementType.ColorFeathersActivated } feather || !IsTriggered(feather)) continue;
            var landing = BeginFlight(feather.BoardPosition, data.Count);
            var gilded = landing.BeginTiles();
            foreach (var position in GetSquare(feather.BoardPosition))
            {
                if (position == Position.INVALID || GetPillowAtPosition(position) is not { } element || !IsFloorEmpty(position)) continue;
                // A cage answers for its content, even when it says no; the piece itself is asked
                // only when there is no cage.
                bool takesGold = element.Cage?.CanCageHaveGoldTileFromColorFeathers() ?? element.CanHaveTileUnderneath();
                // A cell whose element has type None is gilded whatever the answer was.
                if (!takesGold && element.Type != ElementType.None) continue;
                gilded.Add(position);
                LayGoldTile(position);
            }
            feather.MarkToRemove();
            data.Add(landing);
        }
    }

    /// <summary>Feathers take their targets away at once and stay in their cells.</summary>
    private void Land(ColorFeathersActivationData flight)
    {
        foreach (var target in flight.Targets)
        {
            if (GetPillowAtPosition(target.Position) is not { } element || element.Type == ElementType.None) continue;
            if (element.Cage is { } cage) HandleElementInCage(cage, target.Position, BoardLayer.Pillows, StepData);
            RemoveElement(target.Position, element.Id, BoardLayer.Pillows);
            flight.CollectedByBonus[target.Position] = target;
            StepData.Add(target, CollectionType.Other);
            flight.CreatedActivatedColorFeathers[target.Position] = PlaceLanded(ElementType.ColorFeathersActivated, target.Position);
        }
        FindRespawning(flight);
    }

    /// <summary>Each target gets a stellar field that fires in all directions with the next collection step.</summary>
    private void Land(StellarCircleActivationData flight)
    {
        foreach (var target in flight.Targets)
        {
            var position = target.Position;
            if (!GetPillowAtPosition(position).IsPresent()) continue;
            SpawnBonus(ElementType.StellarField, BonusElement.BonusFullAxis.Full, position, default, false, BonusCreationData.None, true);
            // SpawnBonus has to run first, as the field is fetched back from its cell and null is
            // not expected.
            var field = GetBonusAtPosition(position)!;
            field.DelayCreation();
            field.Activated();
            flight.PillowsByPosition[position] = target;
            flight.CreatedStellarFields[position] = field;
        }
        FindRespawning(flight);
    }

    /// <summary>Meteors stay in their cells; the next collection step lets them hit.</summary>
    private void Land(MeteorCircleActivationData flight)
    {
        foreach (var target in flight.Targets)
        {
            if (!GetPillowAtPosition(target.Position).IsPresent()) continue;
            flight.CollectedByBonus[target.Position] = target;
            flight.CreatedActivatedMeteors[target.Position] = PlaceLanded(ElementType.MeteorCircleActivated, target.Position);
        }
        FindRespawning(flight);
        // The |= keeps a flag raised by an earlier flight when this one counts zero.
        HasMeteorsToActivate |= flight.Count() > 0;
    }

    private BonusElement PlaceLanded(ElementType type, Position position)
    {
        var landed = (BonusElement)Element.Create(type, ElementColor.None);
        landed.Activated();
        landed.DelayCreation();
        StepData.CreatedBonuses.Add(new(BonusCreationData.None, landed));
        landed.InitBonus(type, BonusElement.BonusFullAxis.None, position, default, BonusCreationData.None);
        BonusElementsOnBoard.Add(landed);
        return landed;
    }

    /// <summary>Another bonus on the cell of the one that flew comes to light again.</summary>
    private void FindRespawning(BonusActivationData flight)
    {
        if (flight.Id < 0) return;
        foreach (var bonus in BonusElementsOnBoard)
        {
            if (bonus.Id == flight.Id || bonus.BoardPosition != flight.Position) continue;
            // The loop runs on after a hit: with several other bonuses on the cell, the last one
            // met is kept.
            flight.IsRespawning = true;
            flight.RespaningElement = bonus;
        }
    }
}
