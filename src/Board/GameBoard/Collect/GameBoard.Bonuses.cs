using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

/// <summary>Bonuses that fire inside a collection step. Those that fly out do so when the board has settled.</summary>
public sealed partial class GameBoard
{
    private static readonly Position[] CrossOffsets = [new(0, -1), new(-1, 0), new(0, 0), new(1, 0), new(0, 1)];

    private readonly Position[] square = new Position[9];
    private readonly Position[] cross = new Position[CrossOffsets.Length];

    /// <summary>Fires the bonuses whose cells are matched, and drops those that are used up.</summary>
    /// <returns>Whether any was activated, so that others may follow.</returns>
    public bool CheckForBonusesToActivate()
    {
        if (BonusElementsOnBoard.Count == 0 && StepData.CreatedBonuses.Count == 0) return false;
        FindBonusesToActivate();
        bool activated = false;
        foreach (var (_, bonus) in StepData.CreatedBonuses) activated |= bonus is StellarField field ? Fire(field) : Wake(bonus);
        StepData.CreatedBonuses.Clear();
        return activated;
    }

    /// <summary>The level is won: from the next step on everything goes off.</summary>
    public void ActivateAllBonuses()
    {
        OverrideBonusesActivation = true;
        foreach (var bonus in BonusElementsOnBoard)
            if (bonus is ColorFeathers { Infinite: false }) bonus.Activated();
    }

    /// <summary>The block of nine cells around a cell, row by row; INVALID where the board has none. The array is used again.</summary>
    public Position[] GetSquare(Position position)
    {
        for (int i = 0; i < square.Length; i++) square[i] = CellOrInvalid(position + new Position(i % 3 - 1, i / 3 - 1));
        return square;
    }

    /// <summary>The cells above, left, at, right and below; INVALID where the board has none. The array is used again.</summary>
    public Position[] GetCross(Position t)
    {
        for (int i = 0; i < cross.Length; i++) cross[i] = CellOrInvalid(t + CrossOffsets[i]);
        return cross;
    }

    /// <summary>The colours that the level's goals name.</summary>
    public List<ElementColor> GetRequiredColors(bool includeFinished)
    {
        var required = new List<ElementColor>();
        foreach (var requirement in Requirements ?? [])
        {
            if (requirement.Type == ElementType.Pillow && (includeFinished || requirement.Amount != 0)
                && !required.Contains(requirement.Color))
                required.Add(requirement.Color);
        }
        return required;
    }

    /// <summary>Sends the small effect of a bonus to an element that it activates.</summary>
    public void NotifyBonusOnElementActivation(Position bonusPos, Position elementPos, BonusElement bonus, Element element)
    {
        if (bonus.ActivationType != ElementType.None)
            OnBonusOnElementActivated?.Invoke(Element.Create(bonus.ActivationType, ElementColor.None), element, bonusPos, elementPos);
    }

    /// <summary>Lets landed meteors hit their crosses, and takes them off the board.</summary>
    public void UpdateMeteorCircleActivated()
    {
        foreach (var bonus in BonusElementsOnBoard)
        {
            if (bonus is not MeteorCircle { Type: ElementType.MeteorCircleActivated } meteor || !IsTriggered(meteor)) continue;
            StepData.AutoActivatedBonusesCount++;
            var impact = new MeteorCircleActivationData(meteor.BoardPosition);
            impact.Tiles[meteor.BoardPosition] = [];
            foreach (var position in GetCross(meteor.BoardPosition))
                if (position != Position.INVALID) HitByMeteor(position);
            meteor.MarkToRemove();
            StepData.MeteorCircleData.Add(impact);
            AddToStep(meteor);
        }
        foreach (var (_, bonus) in StepData.CreatedBonuses)
            if (bonus.Type == ElementType.MeteorCircleActivated) Discard(bonus, true);
    }

    private bool IsTriggered(BonusElement bonus) => bonus.WasActivated || OverrideBonusesActivation;

    private Position CellOrInvalid(Position position) =>
        IsOnBoard(position) && gameBoard[position.x, position.y] is not null ? position : Position.INVALID;

    private void AddToStep(BonusElement bonus)
    {
        var entry = new BonusCreationData(BonusCreationData.None, bonus);
        if (!StepData.CreatedBonuses.Contains(entry)) StepData.CreatedBonuses.Add(entry);
    }

    private void Discard(BonusElement bonus, bool isFlyer)
    {
        BonusElementsOnBoard.Remove(bonus);
        StepData.Add(new(bonus.Type, bonus.Color, bonus.Id, bonus.BoardPosition, isFlyer, isFlyer), CollectionType.Other);
    }

    private void FindBonusesToActivate()
    {
        foreach (var bonus in BonusesToAutoActivate)
        {
            StepData.CreatedBonuses.Add(new(BonusCreationData.None, bonus));
            StepData.AutoActivatedBonusesCount++;
        }
        BonusesToAutoActivate.Clear();
        foreach (var position in StepData.MatchedPosition)
            foreach (var bonus in BonusElementsOnBoard)
                if (bonus.BoardPosition == position) StepData.CreatedBonuses.Add(new(BonusCreationData.None, bonus));
        foreach (var bonus in BonusElementsOnBoard)
            if (bonus.CanBeRemoved() || (OverrideBonusesActivation && bonus is StellarField { Infinite: false })) AddToStep(bonus);
    }

    private bool Fire(StellarField field)
    {
        if (field.CanBeRemoved()) StepData.AutoActivatedBonusesCount++;
        bool activated = field.CanBeActivated();
        if (activated) field.Activated();
        if (field.CanBeRemoved()) Discard(field, false);
        LayLines(field);
        return activated;
    }

    /// <summary>Bonuses that fly only learn that they may; they leave after their flight.</summary>
    private bool Wake(BonusElement bonus)
    {
        if (!bonus.WasActivated)
        {
            bonus.Activated();
            return true;
        }
        if (bonus.CanBeRemoved()) Discard(bonus, true);
        return false;
    }

    private void HitByMeteor(Position position)
    {
        if (GetPillowAtPosition(position) is { } element && IsMatchedByBonuses(element) && !StepData.Contains(element.Id))
            MarkMatched(position);
        ActivateElementOn(position, default, true, StepData);
    }

    private static bool IsMatchedByBonuses(Element element) =>
        element.Type == ElementType.Pillow || (element.Type != ElementType.None && element.Matchable?.CanBeMatched() == true);
}
