/*
 * Counts the moves made on the attached board and creates the flying machine once its ad place is
 * due. AttachToGameBoard resets the counts and subscribes to the board's events; a reload calls it
 * again with the new board, and destruction calls it with null to unsubscribe. While the game is
 * ending, Update removes whatever is flying.
 */
namespace Noxa;

/// <summary>Lets a booster machine fly by once in a level, after as many moves as the server says.</summary>
public sealed class FlyingAdSpawner : Component
{
    private const string Place = AdPlaces.FLYING_BM;

    public GameBoardController? GameBoardController;

    /// <summary>What flies by.</summary>
    public Template FlyingBoosterMachine = null!;

    private int _initialMoveCount;
    private int _currentMoveCount;
    private bool _wasShown;

    public void AttachToGameBoard(GameBoardController? board)
    {
        // The old handlers go first, so attaching the same board again does not count each move
        // twice.
        if (GameBoardController is not null)
        {
            GameBoardController.MoveMade -= OnMoveMade;
            GameBoardController.OnReload -= AttachToGameBoard;
        }
        GameBoardController = board;
        if (board is null) return;
        _wasShown = false;
        _initialMoveCount = _currentMoveCount = Game.instance?.Data?.Moves ?? 0;
        board.MoveMade += OnMoveMade;
        board.OnReload += AttachToGameBoard;
    }

    public void OnMoveMade(int movesLeft)
    {
        // Counted here from the level's own moves; movesLeft is not used, so extra moves do not
        // enter this count.
        _currentMoveCount--;
        // What a tutorial asks for doesn't count.
        if (GameBoardController!.HasTutorial) _initialMoveCount = _currentMoveCount;
        if (_wasShown || Ads.instance is not { } ads || !IsDue(ads)) return;
        ads.Started(Place);
        _wasShown = true;
        FlyingBoosterMachine.Instantiate(Transform);
    }

    protected override void Start() => AttachToGameBoard(GameBoardController);

    /// <summary>A booster is of no use any more.</summary>
    protected override void Update()
    {
        if (Transform.ChildCount > 0 && GameBoardController is { IsGameEnding: true }) SceneObjectUtil.DestroyAllChildren(Transform);
    }

    protected override void OnDestroy() => AttachToGameBoard(null);

    private bool IsDue(IAds ads)
    {
        if (!ads.RequirementsMet(Place) || ads.GetPlace(Place) is not GameAdPlace place) return false;
        // Without a displayer the offer still counts as due if CanRetriggerCMP allows it.
        if (ads.GetAdDisplayer(Place, ignoreMaxOffers: false, ignoreMaxStarts: false) is null && !ads.CanRetriggerCMP(Place)) return false;
        if (PlayerProgress.instance is { } progress && progress.CurrentLevel.ToInt() < place.MinLevel.ToInt()) return false;
        // A place with 5 is due once 5 moves are counted, one with -5 when 5 or fewer remain, and
        // one with 0 never.
        return place.Moves switch
        {
            > 0 => _initialMoveCount - _currentMoveCount >= place.Moves,
            < 0 => _currentMoveCount <= -place.Moves,
            _ => false,
        };
    }
}
