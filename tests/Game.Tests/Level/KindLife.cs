using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Tests;

/// <summary>Plays a kind on screen until it is gone or has had enough, and in turns with it what it wants and what it makes.</summary>
internal sealed class KindLife(
    ElementType kind, KindLife.Way way, string details = "3 right", bool draws = false, float pixelsPerUnit = 1, bool isGoal = false)
    : IDisposable
{
    public enum Way
    {
        Match,
        Gold,
        Wand,

        /// <summary>It begins under a cover.</summary>
        Cage,

        /// <summary>Whoever collects it stands on the board, too.</summary>
        Collector,
    }

    /// <summary>That of a slow machine, which is quicker to play through and lets more happen in one frame.</summary>
    private const double SlowFrame = 1 / 15.0;

    private const int MostBlows = 8;
    private const double LongestCascade = 90;

    private readonly MatchFinder finder = new();
    private int blows;

    public LevelStage Stage { get; } = new(
        Showroom.For(kind, details, isCovered: way == Way.Cage, hasTaker: way == Way.Collector, hasPlenty: true, isGoal),
        seed: 1 + (int)way, number: 51, draws, pixelsPerUnit);

    private Element?[,] Pieces => Stage.Board.GetBoardForLayer(BoardLayer.Pillows);

    /// <param name="kind">Whose life it is.</param>
    /// <param name="watchesMotion">Names leaps and hidden flights, too: that takes the frames of a good machine.</param>
    /// <returns>Everything that went wrong, in any of the ways that the kind can go.</returns>
    public static List<string> Play(ElementType kind, bool watchesMotion = false)
    {
        var faults = new List<string>();
        foreach (var way in Enum.GetValues<Way>())
        {
            if (way == Way.Cage && !Showroom.CanCover(kind) || way == Way.Collector && Showroom.TakerOf(kind) is null) continue;
            using var life = new KindLife(kind, way);
            var motion = watchesMotion ? new MotionWatch(life.Stage) : null;
            if (!watchesMotion) life.Stage.Host.FrameTime = SlowFrame;
            faults.AddRange(life.PlayOut().Concat(motion?.Found ?? []).Distinct().Take(3)
                .Select(fault => $"{kind} by {way}, blow {life.blows}: {fault}"));
        }
        return faults;
    }

    /// <summary>Deals the next blow and doesn't wait for what comes of it.</summary>
    /// <returns>False when nothing is left to hit.</returns>
    public bool Hit()
    {
        var standing = Standing().ToList();
        if (standing.Count == 0 || Stage.Controller.IsGameEnding) return false;
        var others = standing.FindAll(it => it.Element.Type != kind);
        var own = standing.Find(it => it.Element.Type == kind);
        var (_, cell) = others.Count > 0 && (blows % 2 == 1 || !FeelsBlows(own.Element))
            ? others[blows / 2 % others.Count]
            : own;
        blows++;
        if (way is not (Way.Match or Way.Gold) && Element.WandActivable(Pieces[cell.x, cell.y])) Stage.Aim(BoosterType.Wand, cell);
        else if (Stage.Board.GetMoves().MinBy(move => Misses(move, cell)) is not { } move) return false;
        else if (way == Way.Gold && Misses(move, cell) > 0 && blows % 3 == 0) Stage.Arm(BoosterType.StarBall);
        else Stage.Swap(move.From, move.To);
        return true;
    }

    public void Dispose() => Stage.Dispose();

    private List<string> PlayOut()
    {
        var faults = new List<string>();
        var general = new GeneralMotions(Stage);
        try
        {
            do
            {
                Stage.Settle(LongestCascade);
                if (Stage.Controller.IsGameEnding) break;
                ViewAudit.WaitForCoins(Stage);
                faults.AddRange(ViewAudit.Check(Stage.Controller));
            }
            while (faults.Count + Stage.Errors.Count == 0 && blows < MostBlows && Hit());
        }
        catch (TimeoutException hang)
        {
            faults.Add(hang.Message);
        }
        return [.. Stage.Errors, .. faults, .. general.Found];
    }

    /// <summary>Whoever doesn't waits for what the others do.</summary>
    private static bool FeelsBlows(Element? element) =>
        element is IMatchable or ITileElement or BonusElement
        || element?.ActivatedByNeighbour() == true || element?.ActivatedByGoldTile() == true;

    private IEnumerable<(Element Element, Position Cell)> Standing()
    {
        var floor = Stage.Board.GetBoardForLayer(BoardLayer.Tiles);
        var seen = new HashSet<int>();
        for (int y = 0; y < Stage.Board.BoardHeight; y++)
        {
            for (int x = 0; x < Stage.Board.BoardWidth; x++)
            {
                var element = Pieces[x, y];
                if (element?.Cage?.ElementInCage?.Type == kind && kind != ElementType.Pillow) element = element.Cage.ElementInCage;
                if (floor[x, y] is ITileElement and not (PathTile or GoldTile)) element = floor[x, y];
                if (Stage.Board.GetBonusAtPosition(new Position(x, y)) is { } bonus && bonus.Type == kind) element = bonus;
                if (element is { Type: not (ElementType.None or ElementType.Pillow) } && seen.Add(element.Id))
                    yield return (element, new Position(x, y));
            }
        }
    }

    /// <summary>0 for a move that hits the cell: gold runs along the line of a match, a match hits what is beside it.</summary>
    private int Misses(Move move, Position cell)
    {
        ref var from = ref Pieces[move.From.x, move.From.y];
        ref var to = ref Pieces[move.To.x, move.To.y];
        (from, to) = (to, from);
        int least = int.MaxValue;
        foreach (var match in finder.FindMatches(Pieces, true, -1, -1, -1, -1))
        {
            bool isInLine = match[0].x == cell.x && match[1].x == cell.x || match[0].y == cell.y && match[1].y == cell.y;
            if (way == Way.Gold && isInLine) least = 0;
            for (int i = 0; i < match.Length; i++)
                least = Math.Min(least, Math.Abs(match[i].x - cell.x) + Math.Abs(match[i].y - cell.y) - (way == Way.Gold ? 0 : 1));
        }
        (from, to) = (to, from);
        return least;
    }
}
