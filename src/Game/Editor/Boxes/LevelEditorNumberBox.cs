/*
 * Keeps an input field and one number of the level in step. Subclasses say where the number lives,
 * its range and which event announces a change. A finished edit goes through Take, which checks
 * it, sets it and refreshes the board with an undo step.
 */
using System.Globalization;

namespace Noxa;

/// <summary>A field for one number of the level. It shows what the board holds; what is no such number changes nothing.</summary>
public abstract class LevelEditorNumberBox : Component
{
    public LevelEditorGameBoard Editor = null!;

    public abstract int Amount { get; }

    protected virtual (int Least, int Most) Range => (0, 1_000_000);

    private InputField Field => GetComponentInChildren<InputField>(includeInactive: true)!;

    /// <summary>
    /// Called only with a number within Range that differs from Amount.
    /// </summary>
    protected abstract void Set(int amount);

    protected virtual void Listen(Action listener)
    {
        Editor.OnLevelChanged += listener;
        UntilDisabled(() => Editor.OnLevelChanged -= listener);
    }

    protected override void Awake() => Field.OnEndEdit += Take;

    protected override void OnEnable()
    {
        Listen(Show);
        Show();
    }

    private void Show() => Field.Value = Amount.ToString(CultureInfo.InvariantCulture);

    private void Take(string text)
    {
        // An emptied field means 0 only where 0 is the least allowed. With a range from 1 to 999
        // it stays empty, fails to parse and brings the warning.
        if (text.Trim() == "" && Range.Least == 0) text = "0";
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out int amount))
        {
            Editor.BrokenWarning.Warn($"'{text}' is no whole number, so nothing has changed.");
        }
        else if (amount < Range.Least || amount > Range.Most)
        {
            Editor.BrokenWarning.Warn($"That takes a number from {Range.Least} to {Range.Most}, so nothing has changed.");
        }
        else if (amount != Amount)
        {
            Set(amount);
            Editor.RefreshBoard(addUndoStep: true);
        }
        // Runs after every outcome, so a refused text gives way to the old number, and a number
        // that the board has adjusted shows as adjusted.
        Show();
    }
}
