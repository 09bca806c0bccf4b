using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

/// <summary>The player's boosters. Those that stand on the board have the same effects.</summary>
public sealed partial class GameBoard
{
    private const int MaxShuffles = 1000;

    private static readonly Position[] SuggestedSteps = [new(0, -1), new(0, 1), new(-1, 0), new(1, 0)];

    private readonly List<Position> boosterActivationCachedPositions = [];

    /// <summary>Uses a booster. Those of a range only choose their targets, the next collection step hits them.</summary>
    /// <param name="boosterElement">The element on the board that fires a wand.</param>
    public void ActivateBooster(BoosterType boosterType, Position position, Element? boosterElement)
    {
        if (state == BoardState.FirstMove) state = BoardState.Idle;
        if (state is not (BoardState.Matching or BoardState.Idle)) return;
        switch (boosterType)
        {
            case BoosterType.Grabber:
                ActivateGrabber(position);
                break;
            case BoosterType.Shuffle:
                ShuffleBooster(true, MaxShuffles, false, false);
                break;
            case BoosterType.GoldMixture:
                GoldMixtureBooster(StepData, false, null, Direction.None);
                break;
            case BoosterType.Wand:
                Target(position, boosterElement, boosterType);
                OnBoosterActivated?.Invoke(boosterElement, GetPillowAtPosition(position), position, boosterType);
                break;
            case BoosterType.MagicTornado or BoosterType.StarBall or BoosterType.Dynamite or BoosterType.Bomb:
                foreach (var cell in GetRange(boosterType, position)) Target(cell, boosterElement, boosterType);
                OnBoosterActivated?.Invoke(null, GetPillowAtPosition(position), position, boosterType);
                break;
            default:
                throw new NotSupportedException("UNSUPPORTED BOOSTER TYPE");
        }
        PossibleMove = null;
        UpdateActivationDependantElements(false, false);
        NotifyAllElementsAboutPlayerMove();
        NotifyAllElementsAboutPlayerUsingBoosters(boosterType);
    }

    /// <summary>Takes one plain piece off the board.</summary>
    public void ActivateGrabber(Position position)
    {
        if (GetPillowAtPosition(position) is not { Type: ElementType.Pillow } piece) return;
        OnBoosterActivated?.Invoke(null, piece, position, BoosterType.Grabber);
        StepData.Reset();
        StepData.Add(new(piece, position), CollectionType.ByBooster);
        OnElementsCollected?.Invoke(StepData);
        Blank(piece);
        state = BoardState.Moving;
    }

    /// <summary>Mixes the pieces until there is a move and no match. A board that can't be mixed so stays as it is.</summary>
    /// <param name="shouldNotify">Announces one shuffle; else every swap of it.</param>
    /// <returns>Whether any piece changed its place.</returns>
    public bool ShuffleBooster(bool shouldNotify, int tryCount, bool moveBlockers, bool moveCagedPillows)
    {
        var moves = shuffler.GetMoves(gameBoard, random.Next(), tryCount, moveBlockers, moveCagedPillows);
        if (moves.Count == 0) return false;
        foreach (var move in moves) SwapPillows(move.From, move.To, !shouldNotify);
        PossibleMove = null;
        if (shouldNotify) OnBoosterActivated?.Invoke(null, null, Center[0], BoosterType.Shuffle);
        return true;
    }

    /// <summary>Makes an element a target of the next step, unless this one has already taken care of it.</summary>
    public void AddToMagicWand(Element? boosterElement, Position position, Element? e, BoosterType boosterType)
    {
        if (e.IsPresent() && !StepData.Contains(e.Id) && !StepData.MatchedPosition.Contains(position))
            MagicWandData.Add(boosterElement, position, e, boosterType);
    }

    /// <summary>Would the booster do anything there?</summary>
    public bool IsBoosterActivationPossible(BoosterType boosterType, Position position)
    {
        switch (boosterType)
        {
            case BoosterType.GoldMixture:
                for (int x = 0; x < boardWidth; x++)
                    for (int y = 0; y < boardHeight; y++)
                        if (IsBoosterActivationPossibleOnField(x, y)) return true;
                return false;

            case BoosterType.StarBall or BoosterType.MagicTornado:
                foreach (var cell in GetRange(boosterType, position))
                    if (Element.WandActivable(GetPillowAtPosition(cell))) return true;
                return false;

            default:
                return false;
        }
    }

    /// <summary>The ids of a booster on the board and of a plain piece to swap it with; empty when there is no such pair.</summary>
    public List<int> GetBoosterSuggestion()
    {
        FindElementsWithBehaviour<IOnBoardBooster>(false, onBoardBoosters);
        foreach (var booster in onBoardBoosters)
        {
            if (booster.Type is ElementType.WandBooster or ElementType.TrippleWandBooster) continue;
            var position = GetPillowPosition(booster.Id);
            foreach (var step in SuggestedSteps)
                if (GetPillowAtPosition(position + step) is { Type: ElementType.Pillow } piece) return [booster.Id, piece.Id];
        }
        return [];
    }

    public bool SwapWouldActivateBooster(Position prevPos, Position pos)
    {
        var first = GetPillowAtPosition(prevPos);
        var second = GetPillowAtPosition(pos);
        bool canSwap = Element.CanSwap(first, second);
        if (canSwap && FiresWhenSwapped(first)) return true;
        return (canSwap || first == second) && FiresWhenSwapped(second);
    }

    /// <summary>Tells all pieces, those in cages too, and then the floor.</summary>
    public void NotifyAllElementsAboutPlayerUsingBoosters(BoosterType type)
    {
        FindElementsWithBehaviour<Element>(true, told);
        foreach (var element in told) element.BoosterUsed(type);
        foreach (var tile in tiles) tile?.BoosterUsed(type);
    }

    private static bool FiresWhenSwapped(Element? element) =>
        element is IOnBoardBooster booster && !booster.DefaultActivationMechanicIsDisabled();

    private List<Position> GetRange(BoosterType type, Position position) => type switch
    {
        BoosterType.Bomb => BombBooster.GetRange(position, boosterActivationCachedPositions),
        BoosterType.Dynamite => DynamiteBooster.GetRange(position, boosterActivationCachedPositions),
        BoosterType.MagicTornado => MagicTornadoBooster.GetRange(position, boardWidth, boardHeight, boosterActivationCachedPositions),
        _ => StarBallBooster.GetRange(boardWidth, boardHeight, boosterActivationCachedPositions),
    };

    /// <summary>Aims at the piece, the bonus and the floor of a cell.</summary>
    private void Target(Position position, Element? boosterElement, BoosterType type)
    {
        AddToMagicWand(boosterElement, position, GetPillowAtPosition(position), type);
        AddToMagicWand(boosterElement, position, GetBonusAtPosition(position), type);
        AddToMagicWand(boosterElement, position, GetPillowAtPosition(position, BoardLayer.Tiles), type);
    }
}
