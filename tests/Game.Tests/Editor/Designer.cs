/*
 * Works the level editor as a person would: tools are found by typing into a filter, cells are
 * painted by moving a pressed pointer, and fields are filled by keyboard. Construction returns
 * once the board shows a level, so Level can be read at once; it parses Board.ShownLevel anew on
 * each access and thus follows the latest edit. Disposing ends the Rehearsal that the instance
 * owns.
 */
using System.Numerics;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>The level editor, and a hand that works in it.</summary>
internal sealed class Designer : IDisposable
{
    public Designer()
    {
        Run.WaitForRest();
        Host.WaitUntil(() => Board.ShownLevel is not null);
    }

    public Rehearsal Run { get; } = new(setup: new RunSetup { Opens = Workplace.LevelEditor, WebPatience = TimeSpan.FromSeconds(60) });

    public TestHost Host => Run.Host;

    public LevelEditorGameBoard Board => Host.Find<LevelEditorGameBoard>();

    /// <summary>What the game would read.</summary>
    public Preset Level => PresetParser.Parse(Board.ShownLevel!, 0, false);

    public string Notice => Board.BrokenWarning.SceneObject.Active ? Board.BrokenWarning.Text.Value : "";

    public void Dispose() => Run.Dispose();

    public Vector2 PlaceOf(int x, int y) => Camera.Main!.WorldToScreen(Board.EditorGrid.GetTilePosition(x, y));

    /// <summary>Finds a tool with the filter, and clicks it.</summary>
    public void Take(string tool)
    {
        // A name may hold a line break, as "MagicBox\nBlue" does. The filter gets a space in its
        // place, while the lookup compares the exact name.
        Enter("Tool filter", tool.Replace('\n', ' '));
        Host.Click(Host.Find("Desk").GetComponentsInChildren<LevelEditorElementTool>().First(it => it.Name == tool).SceneObject);
    }

    public void Enter(string field, string text)
    {
        Host.Click(field);
        // The old text is selected and deleted first, so an empty text clears the field. Return
        // then ends the edit.
        Host.PressKey(KeyCode.A, KeyModifiers.Control);
        Host.PressKey(KeyCode.Backspace);
        Host.Type(text);
        Host.PressKey(KeyCode.Return);
    }

    public void Paint(params (int X, int Y)[] cells) => Stroke(0, cells);

    public void Erase(params (int X, int Y)[] cells) => Stroke(1, cells);

    /// <summary>The pointer leaps from one of the cells to the next, and rests on each for some frames.</summary>
    public void Stroke(int button, params (int X, int Y)[] cells)
    {
        for (int i = 0; i < cells.Length; i++)
        {
            Host.MoveTo(PlaceOf(cells[i].X, cells[i].Y));
            // Pressing only after the first move makes the stroke begin on that cell.
            if (i == 0) Host.Press(button);
            Host.Step(3);
        }
        Host.Release(button);
        Host.Step();
    }

    public void ClickMark(int x, int y, string mark) => Host.Click($"Cell {x} {y}/{mark}");

    public void Load(int level)
    {
        Enter("Level number", $"{level}");
        Host.Step(5);
    }

    public void WaitFor(string screen)
    {
        Host.WaitUntil(() => Run.Screen == screen, 300);
        Run.WaitForRest();
    }
}
