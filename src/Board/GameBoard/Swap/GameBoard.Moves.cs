namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private const int SuggestedPieces = 3;

    private readonly List<Position> suggestedPositions = [];

    private int playerMovesCount;

    /// <summary>Makes the player's swap. The caller has made sure that it is allowed.</summary>
    public void MakeMove(Position from, Position to)
    {
        PlayerMoved = true;
        playerMovesCount++;
        if (IsNightmare && playerMovesCount % MovesPerNightmare == 0) spawnNightmareElement = true;
        PossibleMove = null;
        state = BoardState.Idle;
        PlayerLastSwappedPosition = to;
        if (SwapWouldActivateBooster(from, to))
        {
            (GetPillowAtPosition(from) as IOnBoardBooster)?.BoosterMatched();
            (GetPillowAtPosition(to) as IOnBoardBooster)?.BoosterMatched();
        }
        SwapPillows(from, to, true);
        NotifyAllElementsAboutPlayerMove();
        OnPlayerMoved?.Invoke(from, to);
    }

    public bool CanSwap(Position from, Position to) => Element.CanSwap(GetPillowAtPosition(from), GetPillowAtPosition(to));

    /// <summary>Would the board have a match after the swap, wherever it lies?</summary>
    public bool SwapWouldCauseMatch(Position from, Position to)
    {
        if (IsSealed(from) || IsSealed(to) || !CanSwap(from, to)) return false;
        SwapPillows(from, to, false);
        bool causesMatch = MatchExists(-1, -1, -1, -1);
        SwapPillows(from, to, false);
        return causesMatch;
    }

    /// <summary>Searches once and remembers the answer until the pieces change.</summary>
    public bool HasMoves() => (PossibleMove ??= moveFinder.FindMove(gameBoard)) is not null;

    /// <summary>Searches once and remembers the answer until the pieces change.</summary>
    public Move? GetSuggestedMove() => !HasMoves() ? null : Hints is null ? PossibleMove : hint ??= Hints.FindMove(gameBoard);

    /// <summary>The ids of the three pieces that the suggested move would line up; none without a move.</summary>
    public List<int> GetSuggestion()
    {
        var suggestion = new List<int>();
        if (GetSuggestedMove() is not { } move) return suggestion;
        SwapPillows(move.From, move.To, false);
        suggestedPositions.Clear();
        suggestedPositions.AddRange(matchFinder.GetMatchedElements(matchFinder.FindMatches(gameBoard, false, -1, -1, -1, -1)));
        foreach (var position in suggestedPositions)
        {
            var element = GetPillowAtPosition(position);
            if (element is null || (element.Type != ElementType.Pillow && element.Matchable?.GetElementType() != ElementType.Pillow))
                continue;
            suggestion.Add(element.Id);
            if (suggestion.Count == SuggestedPieces) break;
        }
        SwapPillows(move.From, move.To, false);
        return suggestion;
    }

    public List<Move> GetMoves() => moveFinder.FindMoves(gameBoard);

    public List<Match> GetMatches() => matchFinder.FindMatches(gameBoard, true, -1, -1, -1, -1);

    public bool HasCollectorRequirement(ElementData element)
    {
        foreach (var collector in collectors)
        {
            if (((Element)collector).Type == ElementType.None || collector is IStrictAmountCollector strict && strict.IsDoneCollecting())
                continue;
            if (collector.GetCollectingType() == element.Type && TakesColor(collector, element.Color)) return true;
        }
        return false;
    }

    /// <summary>The content of a cage that wants its late update now, although it is shut in.</summary>
    public Element? GetElementInCageAtPosition(Position position, BoardLayer layer = BoardLayer.Pillows) =>
        IsOnBoard(position)
        && GetBoardForLayer(layer)[position.x, position.y]?.Cage?.ElementInCage is { Type: not ElementType.None } content
        && content is IForcedInCageLateUpdate forced && forced.LateUpdateInCage()
            ? content
            : null;

    public bool CheckElement(ElementType eType, Position pos) => IsOnBoard(pos) && gameBoard[pos.x, pos.y]?.Type == eType;

    public void SetAutoBonuses(bool generate) => GenerateAutoBonuses = generate;

    /// <summary>Lets the double fields that have not fired yet go off by themselves.</summary>
    public bool ActivateDoubleStellarFieldBonuses()
    {
        bool any = false;
        foreach (var bonus in BonusElementsOnBoard)
        {
            if (bonus is not StellarField { Type: ElementType.DoubleStellarField, TriggerCount: 0 }
                || BonusesToAutoActivate.Contains(bonus))
                continue;
            BonusesToAutoActivate.Add(bonus);
            any = true;
        }
        return any;
    }

    public void ResetBooster(BoosterType boosterType) => OnBoosterReset?.Invoke(boosterType);

    /// <summary>The piece of a match on gold that shoots at the others: the one closest to where the player swapped.</summary>
    public Position FindShootingPillow(Match match, List<Position> clearedGoldTiles)
    {
        var shooting = Position.INVALID;
        float best = float.MaxValue;
        for (int i = 0; i < match.Length; i++)
        {
            var position = match[i];
            if (!clearedGoldTiles.Contains(position) && !infiniteGoldTilesPositions.Contains(position)) continue;
            if (GetPillowAtPosition(position) is { Matchable: not null, Cage: not { ElementInCage.Type: ElementType.Pillow } }) continue;
            float distance = Position.Distance(position, PlayerLastSwappedPosition);
            if (distance >= best) continue;
            best = distance;
            shooting = position;
        }
        return shooting;
    }

    private static bool TakesColor(ICollector collector, ElementColor color) =>
        collector.GetCollectingColor() is var taken && (taken == ElementColor.None || taken == color);

    /// <summary>Nothing is swapped into or out of a cover that keeps gold tiles off.</summary>
    private bool IsSealed(Position position) =>
        IsOnBoard(position) && gameBoard[position.x, position.y] is { PassThru: IPassThruWithForcedGoldTilesBlocking };
}
