/*
 * Lists the levels that LevelDrafts has kept, each as a button with its time, moves and goals. The
 * list is built from the disk whenever it is enabled or the level changes, so it holds no drafts
 * between times. A click hands the draft to the board's TakeDraft.
 */
using System.Globalization;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;
using Button = Noxa.Engine.Button;

namespace Noxa.LevelEditor;

/// <summary>A button for each draft, which puts it back on the board.</summary>
public sealed class LevelEditorDraftList : Component
{
    private const int MostGoalsNamed = 4;

    public LevelEditorGameBoard Editor = null!;
    public SceneObject Empty = null!;

    protected override void OnEnable()
    {
        Editor.OnLevelChanged += Show;
        UntilDisabled(() => Editor.OnLevelChanged -= Show);
        Show();
    }

    private static string Describe(LevelDraft draft)
    {
        // Goals with an amount of 0 are dropped first, so they neither use up one of the named
        // places nor keep "no goal" from showing.
        var goals = ReadGoals(draft.Level).Where(goal => goal.Amount > 0).ToArray();
        string named = string.Join(", ", goals.Take(MostGoalsNamed).Select(goal =>
            $"{goal.Amount} {(goal.Color == ElementColor.None ? "" : $"{goal.Color} ")}{InWords($"{goal.Type}")}"));
        // Five goals give the first four and then ", …", exactly four give just their names.
        return $"{draft.PutAside.ToString("d MMM, HH:mm", CultureInfo.InvariantCulture)}: {draft.Moves} moves, "
            + (goals.Length == 0 ? "no goal" : goals.Length > MostGoalsNamed ? named + ", …" : named);
    }

    /// <summary>None of a level that the editor refuses.</summary>
    private static Requirement[] ReadGoals(string level)
    {
        try
        {
            return RequirementsParser.Parse(level, 0, false) ?? [];
        }
        catch (FormatException)
        {
            // A draft whose goals can't be read still gets its button, described as having no
            // goal.
            return [];
        }
    }

    private void Show()
    {
        // Without this each change of level would add the whole list again. As all children go,
        // Empty must not be one of them.
        SceneObjectUtil.DestroyAllChildren(Transform);
        // If the disk yields nothing, null counts as an empty list and Empty is shown.
        var drafts = Attempt.Disk(LevelDrafts.Read) ?? [];
        Empty.Active = drafts.Count == 0;
        foreach (var draft in drafts)
        {
            var line = Write(Describe(draft), Small).Left().Wrap();
            Plate(Color.White).Named("Draft").Height(72).FillWidth().With(new PressMotion()).Containing(line.Fill((14, 4)))
                .SceneObject.Add<Button>().Does(() => Editor.TakeDraft(draft)).Transform.SetParent(Transform, keepWorldPlace: false);
        }
    }
}
