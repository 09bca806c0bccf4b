using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

/// <summary>Bonuses that fly out once the board has settled, one at a time.</summary>
public sealed partial class GameBoard
{
    private const int MaxFeathers = 10;
    private const int MaxMeteors = 6;
    private const int Quarters = 4;

    private readonly List<ColorFeathersActivationData> data = [];
    private readonly List<StellarCircleActivationData> circleData = [];
    private readonly List<MeteorCircleActivationData> meteorData = [];
    private readonly List<ColorFeathersActivationData> spareFlights = [];
    private readonly List<Element> bonusTargets = new(UsualCells);
    private readonly List<Element> requiredTargets = [];
    private readonly List<Element> tooClose = [];
    private readonly List<Position> bonusCells = [];

    /// <summary>Sends out the next activated bonus; when none is waiting, the landed feathers gild their squares.</summary>
    /// <returns>Whether the board has changed.</returns>
    public bool UpdateBonuses()
    {
        data.Clear();
        circleData.Clear();
        meteorData.Clear();
        if (BonusElementsOnBoard.Count == 0) return false;
        if (!SendNextBonus()) GildAroundLandedFeathers();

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
        OnElementsCollected?.Invoke(StepData);
        RemoveCollectors();
        RemoveCollectedElements(StepData);
        ApplyUncagedElements(StepData.ToUncage);

        // Meteors have taken nothing away yet: their hits come with the next collection step.
        state = meteorData.Count > 0 ? BoardState.Matching : BoardState.Moving;
        return true;
    }

    /// <summary>Chooses up to ten pieces, those of the given colours first.</summary>
    public void ColorFeathersActivation(
        BonusElement bonus,
        List<ElementColor> hudRequiredColors,
        List<ColorFeathersActivationData> data,
        List<Position> bonusTiles)
    {
        FindBonusTargets();
        int others = 0;
        for (int i = 0; i < bonusTargets.Count; i++)
        {
            if (hudRequiredColors.Contains(ColorOf(bonusTargets[i]))) requiredTargets.Add(bonusTargets[i]);
            else bonusTargets[others++] = bonusTargets[i];
        }
        bonusTargets.RemoveRange(others, bonusTargets.Count - others);
        var flight = BeginFlight(bonus.BoardPosition, data.Count);
        flight.Id = bonus.Id;
        ChooseSpreadTargets(flight, MaxFeathers, bonusTiles);
        data.Add(flight);
    }

    /// <summary>Chooses up to six pieces.</summary>
    public void MeteorCircleActivation(BonusElement bonus, List<MeteorCircleActivationData> data, List<Position> bonusTiles)
    {
        FindBonusTargets();
        var flight = new MeteorCircleActivationData(bonus.BoardPosition) { Id = bonus.Id };
        ChooseSpreadTargets(flight, MaxMeteors, bonusTiles);
        data.Add(flight);
    }

    /// <summary>Chooses a piece in each quarter of the board, or in the next one that has any.</summary>
    public void StellarCircleActivation(BonusElement bonus, List<StellarCircleActivationData> data, List<Position> bonusTiles)
    {
        List<Element>[] quarters = [[], [], [], []];
        FindBonusTargets();
        foreach (var element in bonusTargets)
        {
            var cell = GetPillowPosition(element.Id);
            quarters[GetQuarterIndex(cell.x, cell.y)].Add(element);
        }
        var flight = new StellarCircleActivationData(bonus.BoardPosition) { Id = bonus.Id };
        for (int quarter = 0; quarter < Quarters; quarter++)
        {
            var candidates = Array.Find([.. quarters[quarter..], .. quarters[..quarter]], list => list.Count > 0);
            if (candidates is null) break;
            AddTarget(flight, TakeRandom(candidates, out var position), position, bonusTiles);
        }
        data.Add(flight);
    }

    /// <summary>0 for the top left quarter, then clockwise. The middle belongs to the top and to the left.</summary>
    public int GetQuarterIndex(int x, int y)
    {
        bool left = x <= Center[0].x;
        return y <= Center[0].y ? left ? 0 : 1 : left ? 3 : 2;
    }

    private static ElementColor ColorOf(Element element) => element.Matchable?.GetElementColor() ?? element.Color;

    private static void AddTarget(BonusActivationData flight, Element element, Position position, List<Position> bonusTiles)
    {
        if (!bonusTiles.Contains(position)) bonusTiles.Add(position);
        flight.Targets.Add(new(element.Type, ColorOf(element), element.Id, position, false, false));
    }

    /// <param name="waiting">The flights that have been begun and are not in the step yet.</param>
    private ColorFeathersActivationData BeginFlight(Position position, int waiting)
    {
        if (!Recycles) return new(position);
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
                bool takesGold = element.Cage?.CanCageHaveGoldTileFromColorFeathers() ?? element.CanHaveTileUnderneath();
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
            flight.IsRespawning = true;
            flight.RespaningElement = bonus;
        }
    }

    /// <summary>
    /// Lists the pieces that flying bonuses may choose, column by column: plain ones and some covered ones, without a bonus.
    /// </summary>
    private void FindBonusTargets()
    {
        bonusTargets.Clear();
        requiredTargets.Clear();
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                if (gameBoard[x, y] is not { } element || element is DynamicSwitcher || GetBonusAtPosition(new(x, y)) is not null) continue;
                if (element.Type == ElementType.Pillow || (element.IsPresent() && element.Cage?.CanCageBeTargetedByColorFeathers() == true))
                    bonusTargets.Add(element);
            }
        }
    }

    /// <summary>
    /// Draws targets that keep their distance from each other, first those that the goals ask for, then the others. Those that were too
    /// close come last, when there is nothing better.
    /// </summary>
    private void ChooseSpreadTargets(SpreadActivationData flight, int max, List<Position> bonusTiles)
    {
        tooClose.Clear();
        foreach (var candidates in (ReadOnlySpan<List<Element>>)[requiredTargets, bonusTargets, tooClose])
        {
            while (candidates.Count > 0 && flight.Count() < max)
            {
                var element = TakeRandom(candidates, out var position);
                if (candidates == tooClose || flight.IsMinimumDistance(position)) AddTarget(flight, element, position, bonusTiles);
                else tooClose.Add(element);
            }
        }
    }

    private Element TakeRandom(List<Element> candidates, out Position position)
    {
        int index = random.Next(candidates.Count);
        var element = candidates[index];
        candidates.RemoveAt(index);
        position = GetPillowPosition(element.Id);
        return element;
    }
}
