/*
 * Binds number boxes to single values of the editor. Moves, colours and scores belong to one
 * board, while the seed and the replay level are static and shared by all boards. The base class
 * does the checking, so each box only names its value and range.
 */
namespace Noxa;

public sealed class LevelEditorMovesBox : LevelEditorNumberBox
{
    public override int Amount => Editor.Moves;

    protected override (int, int) Range => (1, 999);

    protected override void Set(int amount) => Editor.Moves = amount;
}

/// <summary>The board takes the nearest number of colours that it allows.</summary>
public sealed class LevelEditorColorsBox : LevelEditorNumberBox
{
    public override int Amount => Editor.GetNumColors();

    /// <summary>
    /// Lets every int through to SetNumColors; the box then shows what GetNumColors makes of it.
    /// </summary>
    protected override (int, int) Range => (int.MinValue, int.MaxValue);

    protected override void Set(int amount) => Editor.SetNumColors(amount);
}

public sealed class LevelEditorScoreBox : LevelEditorNumberBox
{
    /// <summary>
    /// Tells which score the box edits, so it must be set before the box is enabled and reads
    /// Amount.
    /// </summary>
    public int Stars;

    public override int Amount => Editor.GetScoreForStars(Stars);

    protected override (int, int) Range => (1, int.MaxValue);

    protected override void Set(int amount) => Editor.SetScoreForStars(Stars, amount);
}

public sealed class LevelEditorSeed : LevelEditorNumberBox
{
    public override int Amount => LevelEditorGameBoard.Seed;

    /// <summary>
    /// The least is not 0, so an emptied field is refused and the seed stays.
    /// </summary>
    protected override (int, int) Range => (int.MinValue, int.MaxValue);

    protected override void Set(int amount) => LevelEditorGameBoard.Seed = amount;
}

public sealed class LevelEditorReplayLevel : LevelEditorNumberBox
{
    public override int Amount => LevelEditorGameBoard.ReplayLevel;

    /// <summary>
    /// As 0 is the least, emptying the field sets 0.
    /// </summary>
    protected override (int, int) Range => (0, Level.Editor.ToInt());

    protected override void Set(int amount) => LevelEditorGameBoard.ReplayLevel = amount;
}
