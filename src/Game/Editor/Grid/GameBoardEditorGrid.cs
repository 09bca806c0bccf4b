/*
 * Turns the mouse into clicks on board cells and their marks. Generate makes the cells and
 * refreshes them; Update finds the cell and mark under the pointer and follows a single press from
 * button down to button up. A press without a mark paints through Drag and ends in OnCellClicked,
 * while one on a mark acts only on release, through Use. The press field carries all of this from
 * frame to frame.
 */
using System.Numerics;
using Noxa.LevelEditor;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// While the button is held isDown is true; the last call, on release over the board, has false.
/// </summary>
public delegate void GameBoardEditorGridCellClicked(Position p, int mouseButton, bool isDown);

/// <summary>The cells that the designer clicks, with their marks.</summary>
public sealed class GameBoardEditorGrid : Component
{
    private const int Buttons = 3, PickButton = 2;

    public LevelEditorGameBoard Editor = null!;
    public Camera Camera = null!;

    /// <summary>Lies on the cell under the pointer.</summary>
    public SceneObject Pointer = null!;

    private readonly Dictionary<Position, EditorCell> cells = [];
    private int width, height;
    private Press? press;

    /// <summary>Once for each cell that a held button enters, and for the one over which it goes up.</summary>
    public event GameBoardEditorGridCellClicked? OnCellClicked;

    public event Action<Position>? OnDynamicElementClicked;

    /// <summary>The button went up, wherever that was.</summary>
    public event Action? OnReleased;

    public bool IsPressed => press is not null;

    /// <summary>
    /// Cells that exist are kept and only shown anew. The size is stored first because
    /// GetTilePosition reckons with it.
    /// </summary>
    public void Generate(int columns, int rows)
    {
        (width, height) = (columns, rows);
        for (int y = 0; y < rows; y++)
        {
            for (int x = 0; x < columns; x++)
            {
                var p = new Position(x, y);
                if (!cells.TryGetValue(p, out var cell))
                    cells[p] = cell = new EditorCell($"Cell {x} {y}", Transform, GetTilePosition(x, y));
                cell.Show(Editor, p);
            }
        }
    }

    public Vector3 GetTilePosition(int x, int y) => BoardSpace.ToPoint(new Position(x, y), width, height);

    /// <summary>Invalid beside the board.</summary>
    public Position GetGameBoardPosition(Vector3 local) =>
        BoardSpace.ToCell(new Vector2(local.X, local.Y), width, height) is var p && cells.ContainsKey(p) ? p : Position.INVALID;

    protected override void Update()
    {
        var point = Transform.InverseTransformPoint(Camera.ScreenToWorld(Input.mousePosition));
        var p = GetGameBoardPosition(point);
        bool isOnBoard = p != Position.INVALID;
        Pointer.Active = isOnBoard;
        if (isOnBoard) Pointer.Transform.LocalPosition = GetTilePosition(p.x, p.y);
        var mark = isOnBoard ? cells[p].FindMark(point) : EditorCell.Mark.None;

        // A second button is ignored until the first is up, since a press is looked for only while
        // there is none.
        press ??= FindPress(p, mark);
        if (press is not { } held) return;
        // Comes before the test for release, so even a click within one frame paints its cell.
        if (held.Mark == EditorCell.Mark.None) Drag(held, p);
        if (Input.GetMouseButton(held.Button)) return;

        // Cleared before the events, so their handlers see IsPressed as false.
        press = null;
        bool isMeant = isOnBoard && Input.GetMouseButtonUp(held.Button);
        if (isMeant && held.Mark == EditorCell.Mark.None) OnCellClicked?.Invoke(p, held.Meaning, false);
        else if (isMeant && (held.Mark, held.Cell) == (mark, p)) Use(mark, p);
        OnReleased?.Invoke();
    }

    /// <summary>A press that begins on a panel belongs to it, wherever it goes; one that begins on a mark never paints.</summary>
    private static Press? FindPress(Position p, EditorCell.Mark mark)
    {
        for (int button = 0; button < Buttons; button++)
        {
            if (!Input.GetMouseButtonDown(button) || EventSystem.Hit(Input.mousePosition) is not null) continue;
            int meaning = button == 0 && Input.GetKey(KeyCode.Control) ? PickButton : button;
            // Only a plain left press takes hold of a mark. Other buttons, and left with Control,
            // which means PickButton, act on the cell beneath.
            return meaning == 0 && mark != EditorCell.Mark.None
                ? new Press(button, meaning, mark) { Cell = p }
                : new Press(button, meaning, EditorCell.Mark.None);
        }
        return null;
    }

    /// <summary>A quick hand skips cells between two frames; strokes need each of them, side by side.</summary>
    private void Drag(Press held, Position to)
    {
        var from = held.Cell;
        held.Cell = to;
        if (to == Position.INVALID || to == from) return;
        // A stroke that comes in from beside the board starts at the cell it enters. The way is
        // then zero, and the loop, which tests last, reports that one cell.
        if (from == Position.INVALID) from = to;
        var way = to - from;
        int across = Math.Abs(way.x), down = Math.Abs(way.y), x = 0, y = 0;
        do
        {
            // Steps along one axis at a time, whichever next crossing comes first. From (0, 0) to
            // (2, 1) it reports (1, 0), (1, 1) and (2, 1); the start was reported before.
            if (x < across && (2 * x + 1) * down <= (2 * y + 1) * across) x++;
            else if (y < down) y++;
            OnCellClicked?.Invoke(from + new Position(x * Math.Sign(way.x), y * Math.Sign(way.y)), held.Meaning, true);
        }
        while (x < across || y < down);
    }

    private void Use(EditorCell.Mark mark, Position p)
    {
        // Mark.None never gets here, as Update handles it first, so what remains is plus or minus.
        if (mark == EditorCell.Mark.DynamicElement) OnDynamicElementClicked?.Invoke(p);
        else Editor.AddToElementCounter(p, mark == EditorCell.Mark.Plus ? 1 : -1);
    }

    private sealed record Press(int Button, int Meaning, EditorCell.Mark Mark)
    {
        /// <summary>
        /// For a painting press this is the cell last visited, for a press on a mark the one where
        /// it began.
        /// </summary>
        public Position Cell { get; set; } = Position.INVALID;
    }
}
