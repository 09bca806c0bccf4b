/*
 * Turns the lines of one tutorial script into steps and frames, which Finish saves as one
 * Tutorial. Read picks the action by the first word of a line. "say", "cry" and "explain" begin a
 * frame and its step, and the lines that follow change these two until the next such line. Words
 * about the board are looked up on a TutorialBoard, which is made on first use and moves on when
 * the script plays the first move.
 */
using System.Numerics;
using Noxa.Levels;
using Noxa.Switcher;
using static Noxa.Switcher.TutorialStepType;

namespace Noxa.Content;

/// <summary>Builds one script, line by line.</summary>
/// <param name="identifier">Under this name the player has seen it; without one, whoever asks for it remembers that.</param>
/// <param name="level">The level in which it plays, if there is one.</param>
internal sealed class TutorialWriter(string? identifier, LevelDrawing? level)
{
    public const string TextPrefix = "game.tutorial.";

    private const string FirstMove = "move", WholeBoard = "board";
    private const float BubbleWidth = 488, BubbleHeight = 200, GuideSize = 236;

    private const int MaskSize = TutorialStep.MaskWidth * TutorialStep.MaskWidth;

    private readonly List<TutorialStep> steps = [];
    /// <summary>
    /// Steps name their frame by its index here, so frames are replaced in place and never removed
    /// or reordered.
    /// </summary>
    private readonly List<FrameData> frames = [];
    /// <summary>
    /// Made only when a line asks for cells or plays the move, so that scripts which need no board
    /// don't have to set one up.
    /// </summary>
    private readonly Lazy<TutorialBoard?> board = new(() => level is null ? null : new TutorialBoard(level));

    /// <summary>Where the frame stands that was begun last.</summary>
    private int frameStep = -1;

    private TutorialBoard Board => board.Value ?? throw new FormatException("only the script of a level knows a board");

    private Move Wanted => level?.FirstMove ?? throw new FormatException("the level's drawing has no \"first move\"");

    public void Read(string line)
    {
        // Cuts at the first space only, so that lists keep theirs: "bright Pillow, board" gives
        // "bright" and "Pillow, board".
        string[] parts = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        string details = parts.Length > 1 ? parts[1] : "";
        switch (parts[0])
        {
            case "say": Say(details, "guideTalkAnim"); break;
            case "explain": Explain(details); break;
            case "cry": Say(details, GuideData.OhNo); break;
            case "bright": Each(details, LeaveBright); break;
            case "point": Each(details, PointAt); break;
            case "above": MoveUp(); break;
            case "tap": WaitForTap(); break;
            case "move": WaitForFirstMove(); break;
            case "any-move": steps.Add(new TutorialStep(WaitForMove)); break;
            case "press": steps.Add(new TutorialStep(WaitForUIButtonClick) { HideFrame = true }); break;
            case "collect": steps.Add(new TutorialStep(PauseOnCollectionEnd)); break;
            case "settle": steps.Add(new TutorialStep(CollectElementAndStabilizeBoard)); break;
            case "moves-left": steps.Add(new TutorialStep(DormantUntilMovesLeft) { MovesLeft = int.Parse(details) }); break;
            case "until": steps.Add(new TutorialStep(DormantUntilElementSpawns) { Element = KindNamed(details) }); break;
            default: throw new FormatException($"'{parts[0]}' means nothing here");
        }
    }

    public string Finish() => TutorialSerializer.Save(new Tutorial
    {
        OverlaySceneName = "DynamicInGameTutorial",
        OneTimeIdentifier = identifier,
        SerializedUIData = new TutorialUIData(null, frames).ToJson().ToString(),
        Steps = steps,
    });

    private static void Each(string list, Action<string> act)
    {
        foreach (string item in list.Split(',', StringSplitOptions.TrimEntries)) act(item);
    }

    private static ElementType KindNamed(string name) =>
        Enum.TryParse<ElementType>(name, out var kind) ? kind : throw new FormatException($"there is no kind '{name}'");

    /// <summary>The owl stands in the lower left corner, its bubble beside it; or both in the upper one.</summary>
    private static RectTransformData PlaceAt(float x, float fromEdge, float width, float height, bool isAbove)
    {
        // The corner serves as both anchors. Heights grow upwards, so a distance from the upper
        // edge has to be negative: 210 becomes -210 there.
        var corner = new Vector2(0, isAbove ? 1 : 0);
        return new RectTransformData(
            corner, corner, new Vector2(0.5f), new Vector2(x, isAbove ? -fromEdge : fromEdge), new Vector2(width, height), Vector3.One);
    }

    private static FrameData Arrange(string key, string motion, bool isAbove) => new(
        new GuideData(PlaceAt(122, isAbove ? 210 : 126, GuideSize, GuideSize, isAbove), PlayTimes: 3, AnimationName: motion),
        new TutorialTextData(key, ShowsClickToContinue: false, PlaceAt(456, isAbove ? 130 : 172, BubbleWidth, BubbleHeight, isAbove)),
        Windows: []);

    private void Say(string key, string motion)
    {
        // Both counts are taken before adding and so are the indexes of the new entries. After
        // "say" and "tap" there are two steps and one frame, so the next "say" gets step 2 and
        // frame 1.
        frameStep = steps.Count;
        steps.Add(new TutorialStep(ShowTutorialFrame) { FrameIndex = frames.Count });
        frames.Add(Arrange(TextPrefix + key, motion, isAbove: false));
    }

    /// <summary>The text, then what stays bright.</summary>
    private void Explain(string details)
    {
        // Needs a text key, a space and a list, as in "hello Pillow, board".
        string[] parts = details.Split(' ', 2);
        Say(parts[0], "guideTalkAnim");
        Each(parts[1], LeaveBright);
        WaitForTap();
    }

    /// <summary>
    /// Tries the two fixed words first, then the kinds of elements; any other word is taken for the
    /// name of a window. Cells and the whole board go into the step's mask, windows into the frame.
    /// </summary>
    private void LeaveBright(string what)
    {
        if (what == WholeBoard) steps[frameStep] = steps[frameStep] with { Mask = [.. Enumerable.Repeat(true, MaskSize)] };
        else if (what == FirstMove) Open(Board.FindLine(Wanted));
        else if (Enum.TryParse<ElementType>(what, out var kind)) Open(Board.FindCells(kind));
        else frames[^1] = Frame with { Windows = [.. Frame.Windows, what] };
    }

    private void Open(IEnumerable<Position> cells)
    {
        // Goes on with the mask that the step already has, so several lines add up. Cells lie row
        // by row: x 2, y 1 is entry MaskWidth + 2.
        var mask = steps[frameStep].Mask ?? new bool[MaskSize];
        foreach (var cell in cells) mask[cell.x + cell.y * TutorialStep.MaskWidth] = true;
        steps[frameStep] = steps[frameStep] with { Mask = mask };
    }

    private void PointAt(string what)
    {
        // The move is shown as a drag in the frame, anything else as an arrow in the step.
        if (what == FirstMove)
        {
            frames[^1] = Frame with { Drag = Wanted };
            return;
        }
        // FindCells throws rather than return an empty list, so there is a first cell: the one
        // with the lowest y, and among those the lowest x.
        var cells = Board.FindCells(KindNamed(what));
        steps[frameStep] = steps[frameStep] with
        { Arrows = [.. steps[frameStep].Arrows, new TutorialArrow(cells[0], TutorialArrowType.YellowArrowDown)] };
    }

    /// <summary>
    /// Each frame is added together with its step, so once frameStep is set the last frame exists
    /// and belongs to it.
    /// </summary>
    private FrameData Frame => frameStep >= 0 ? frames[^1] : throw new FormatException("say something first");

    /// <summary>
    /// Arranges the frame anew, so whatever is not copied falls back to its start,
    /// ShowsClickToContinue included; "above" therefore belongs before "tap". Mask and arrows lie
    /// in the step and stay.
    /// </summary>
    private void MoveUp() => frames[^1] = Arrange(Frame.TextData!.LocalizationKey!, Frame.GuideData!.AnimationName, isAbove: true) with
    {
        Windows = Frame.Windows,
        Drag = Frame.Drag,
    };

    private void WaitForFirstMove()
    {
        steps.Add(new TutorialStep(WaitForMove) { Move = Wanted });
        // From here on cells are looked up on the board after the move, so lines that show the
        // move itself belong before this one.
        Board.Play(Wanted);
    }

    private void WaitForTap()
    {
        // The hint to click belongs to the frame already on show, while the waiting is a step of
        // its own after it.
        frames[^1] = Frame with { TextData = Frame.TextData! with { ShowsClickToContinue = true } };
        steps.Add(new TutorialStep(WaitForClick));
    }
}
