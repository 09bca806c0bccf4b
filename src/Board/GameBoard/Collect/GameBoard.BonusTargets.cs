namespace Noxa.Switcher;

/// <summary>The pieces to which bonuses fly.</summary>
public sealed partial class GameBoard
{
    private const int MaxFeathers = 10;
    private const int MaxMeteors = 6;
    private const int Quarters = 4;

    private readonly List<Element> bonusTargets = new(UsualCells);
    private readonly List<Element> requiredTargets = [];
    private readonly List<Element> tooClose = [];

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
