namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private const int LongMatch = 5;
    private const int MatchOfFour = 4;

    private readonly List<Element> bonusGenerators = [];
    private readonly List<Element> elementsPossibleToGenerateOn = [];
    private readonly List<Element> fallbackElementsPossibleToGenerateOn = [];

    /// <summary>
    /// Leaves a bonus where the player made a long match, a T or an L. Cascades leave none unless the level says so.
    /// </summary>
    public void GenerateBonusesFromMatches(GameBoardStepData stepData, bool notify)
    {
        bool isPlayersMove = PlayerLastSwappedPosition != Position.INVALID;
        if (!isPlayersMove && !GenerateAutoBonuses) return;
        foreach (var match in stepData.Matches)
        {
            bool horizontal = match.Direction.x != 0;
            if (match.Length >= LongMatch)
            {
                Leave(ElementType.ColorFeathers, BonusElement.BonusFullAxis.Horizontal, AnchorOf(match), default);
            }
            else if (GetTShapedDirection(match, stepData.Matches, out var crossing) is var stem && crossing is not null)
            {
                var axis = horizontal ? BonusElement.BonusFullAxis.Horizontal : BonusElement.BonusFullAxis.Vertical;
                Leave(ElementType.StellarField, axis, FindEqualPositionInMatches(match, crossing.Value), stem);
            }
            else if (GetLShapedDirection(match, stepData.Matches, out crossing) is var arms && crossing is not null)
            {
                Leave(ElementType.StellarField, BonusElement.BonusFullAxis.None, FindEqualPositionInMatches(match, crossing.Value), arms);
            }
            else if (match.Length == MatchOfFour)
            {
                var across = horizontal ? BonusElement.BonusFullAxis.Vertical : BonusElement.BonusFullAxis.Horizontal;
                Leave(ElementType.StellarField, across, AnchorOf(match), default);
            }
        }

        Position AnchorOf(Match match)
        {
            var anchor = isPlayersMove ? PlayerLastSwappedPosition : FindLastMovedPosition(match);
            return match.Direction.x != 0 ? new(anchor.x, match.Position.y) : new(match.Position.x, anchor.y);
        }

        void Leave(ElementType kind, BonusElement.BonusFullAxis axis, Position position, Position direction)
        {
            if (!BonusAlreadyCreated(position, stepData, notify))
                SpawnBonus(ModifyType(kind), axis, position, direction, false, BonusCreationData.None, notify, stepData);
        }
    }

    /// <summary>Makes the bonuses for which generators have chosen a cell.</summary>
    public void GenerateBonusesFromGenerators(GameBoardStepData stepData)
    {
        FindElementsWithBehaviour<IBonusGenerator>(true, bonusGenerators);
        foreach (var element in bonusGenerators)
        {
            var generator = (IBonusGenerator)element;
            if (element.Type == ElementType.None || !generator.HasAwaitingGeneration()) continue;
            var position = generator.GetGenerationPosition();
            var axis = GetRandomAxis();
            SpawnBonus(ModifyType(generator.TypeOfBonusToGenerate()), axis, position, default, false, element.Id, true, StepData);
        }
    }

    /// <summary>The cell of a match whose piece has fallen furthest: the first such in a row, the last in a column.</summary>
    public Position FindLastMovedPosition(Match match)
    {
        var last = match.Position;
        int best = match.Direction.x != 0 ? 1 : 0;
        for (int i = 0; i < match.Length; i++)
        {
            if (GetPillowAtPosition(match[i]) is not { } element || !elementFallCount.TryGetValue(element.Id, out int count)
                || count < best)
                continue;
            last = match[i];
            best = match.Direction.x != 0 ? count + 1 : count;
        }
        return last;
    }

    /// <summary>Finds a match that ends inside this one.</summary>
    /// <returns>The direction of this match and the one in which the other leaves it, added up; INVALID without another.</returns>
    public static Position GetTShapedDirection(Match match, List<Match> matches, out Match? shapedMatch)
    {
        var (start, end) = (match.Position, match[match.Length - 1]);
        foreach (var other in matches)
        {
            if (other == match) continue;
            var (otherStart, otherEnd) = (other.Position, other[other.Length - 1]);
            if (start == otherStart || start == otherEnd || end == otherStart || end == otherEnd) continue;
            for (int i = 1; i <= (match.Length >= MatchOfFour ? 2 : 1); i++)
            {
                if (match[i] != otherStart && match[i] != otherEnd) continue;
                shapedMatch = other;
                return match[i] == otherStart ? other.Direction + match.Direction : match.Direction - other.Direction;
            }
        }
        shapedMatch = null;
        return Position.INVALID;
    }

    /// <summary>Finds a match that shares an end with this one.</summary>
    /// <returns>The directions of both arms from the corner, added up; INVALID without another.</returns>
    public static Position GetLShapedDirection(Match match, List<Match> matches, out Match? shapedMatch)
    {
        var (start, end) = (match.Position, match[match.Length - 1]);
        foreach (var other in matches)
        {
            if (other == match) continue;
            var (otherStart, otherEnd) = (other.Position, other[other.Length - 1]);
            shapedMatch = other;
            if (start == otherStart) return other.Direction + match.Direction;
            if (start == otherEnd) return match.Direction - other.Direction;
            if (end == otherEnd) return InverseMatchDirection(match.Direction) - other.Direction;
            if (end == otherStart) return other.Direction - match.Direction;
        }
        shapedMatch = null;
        return Position.INVALID;
    }

    public static Position FindEqualPositionInMatches(Match m, Match s)
    {
        for (int i = 0; i < m.Length; i++)
            for (int j = 0; j < s.Length; j++)
                if (m[i] == s[j]) return m[i];
        return Position.INVALID;
    }

    public static Position InverseMatchDirection(Position matchDirection) => new(-matchDirection.x, -matchDirection.y);

    /// <summary>Is there a bonus on the cell?</summary>
    /// <param name="notify">Asks for bonuses on the board; else for those that the step made.</param>
    public bool BonusAlreadyCreated(Position pos, GameBoardStepData stepData, bool notify)
    {
        if (notify) return GetBonusAtPosition(pos) is not null;
        foreach (var created in stepData.CreatedBonuses)
            if (created.Bonus.BoardPosition == pos) return true;
        return false;
    }

    /// <summary>Puts a stellar field on any plain piece.</summary>
    public void CreateStellarField()
    {
        var positions = GetAllFieldsOfElementType(ElementType.Pillow, false, true, BoardLayer.Pillows);
        if (positions.Count == 0) return;
        var position = positions[random.Next(positions.Count)];
        var axis = GetRandomAxis();
        SpawnBonus(ModifyType(ElementType.StellarField), axis, position, default, false, BonusCreationData.None, true);
    }

    /// <summary>Lets a ready bonus generator choose the piece that gets its next bonus.</summary>
    public bool UpdateGeneratorBonus(Element? element)
    {
        if (element is not IBonusGenerator generator || !generator.IsReadyToGenerate() || element.Type == ElementType.None) return false;
        GetElementsPossibleToGenerateBonusOn(generator, pillowsOnBoard, elementsPossibleToGenerateOn, fallbackElementsPossibleToGenerateOn);
        if (elementsPossibleToGenerateOn.Count == 0) return false;

        // The last one is never drawn.
        int index = (int)random.Range(0f, elementsPossibleToGenerateOn.Count - 1);
        generator.SetGeneratingPosition(GetPillowPosition(elementsPossibleToGenerateOn[index].Id));
        return true;
    }

    private BonusElement.BonusFullAxis GetRandomAxis() =>
        random.Next(2) == 0 ? BonusElement.BonusFullAxis.Horizontal : BonusElement.BonusFullAxis.Vertical;
}
