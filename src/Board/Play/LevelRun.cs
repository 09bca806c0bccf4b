namespace Noxa.Switcher;

/// <summary>Plays a level without any view, up to its end. Replays, checks and the solver play this way.</summary>
public sealed class LevelRun
{
    /// <summary>Far more than any cascade takes: a board that still acts then will never rest.</summary>
    private const int MaxSteps = 20000;

    private readonly BoardStepper stepper;

    /// <param name="autoBonuses">Long matches leave bonuses in cascades, too.</param>
    /// <param name="recycles">False for listeners that keep elements, see <see cref="GameBoard.Recycles"/>.</param>
    public LevelRun(Preset preset, IEnumerable<Requirement> goals, int moves, bool autoBonuses, bool recycles = true)
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        Board =
            new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator()) { Recycles = recycles };
        State = new GameState(moves, 0, false, false);
        foreach (var goal in goals) State.AddRequirement(goal.Type, goal.Color, goal.Amount);
        State.AttachToGameBoard(Board);
        Board.Hints = new HintFinder(matchFinder, Board);
        stepper = new BoardStepper(Board, State);
        Board.InitWithPreset(preset, false);
        Board.SetAutoBonuses(autoBonuses);
        Settle();
    }

    /// <summary>Told of each step that did something.</summary>
    public event Action<BoardActivity>? OnStep;

    public GameBoard Board { get; }

    public GameState State { get; }

    public LevelOutcome Outcome { get; private set; } = LevelOutcome.Playing;

    /// <summary>Swaps two cells when that makes a match or fires a booster, and lets the board come to rest.</summary>
    /// <returns>False when the swap is no move.</returns>
    public bool Swap(Position from, Position to)
    {
        if (Outcome != LevelOutcome.Playing) return false;
        if (Board.SwapWouldCauseMatch(from, to))
        {
            Board.MakeMove(from, to);
            State.Moved();
            Board.MovesLeft(State.Moves);
        }
        else if (Board.SwapWouldActivateBooster(from, to))
        {
            Board.MakeMove(from, to);
        }
        else
        {
            return false;
        }
        stepper.PlayerMoved();
        Settle();
        return true;
    }

    public void UseBooster(BoosterType type, Position position)
    {
        if (Outcome != LevelOutcome.Playing) return;
        Board.ActivateBooster(type, position, null);
        stepper.Wake();
        Settle();
    }

    private void Settle()
    {
        for (int step = 0; step < MaxSteps; step++)
        {
            var activity = stepper.Step();
            if (activity != BoardActivity.Settled && activity != BoardActivity.Stuck)
            {
                OnStep?.Invoke(activity);
                continue;
            }
            if (State.IsWon())
            {
                if (FinishWin()) return;
                continue;
            }
            Outcome = activity == BoardActivity.Stuck ? LevelOutcome.NoMoreMoves
                : State.IsLost() ? LevelOutcome.OutOfMoves
                : LevelOutcome.Playing;
            return;
        }
        throw new IllegalStateException("The board does not come to rest.");
    }

    /// <summary>First all bonuses go off, then the moves left turn into gold.</summary>
    /// <returns>True when the level is over.</returns>
    private bool FinishWin()
    {
        if (Board.GameEndLogic)
        {
            Outcome = LevelOutcome.Won;
            return true;
        }
        if (!Board.PreEndState)
        {
            Board.PreEndState = true;
            Board.ActivateAllBonuses();
            stepper.Wake(lateUpdate: true);
        }
        else if (Board.BonusCount > 0)
        {
            stepper.Wake(lateUpdate: true);
        }
        else
        {
            State.CollectElements(Board.ResolveWin(State.Moves));
            State.Moves = 0;
            stepper.Wake();
        }
        return false;
    }
}
