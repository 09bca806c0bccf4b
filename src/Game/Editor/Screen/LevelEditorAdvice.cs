using Noxa.Switcher;

namespace Noxa;

/// <summary>Says what would keep the level from being shipped. That takes many trial starts, so it waits for the hand to rest.</summary>
public sealed class LevelEditorAdvice : Component
{
    private const double Rest = 0.3;

    public LevelEditorGameBoard Editor = null!;

    private double due = double.PositiveInfinity;

    protected override void Awake() => Editor.OnRefreshed += () => due = Time.UnscaledNow + Rest;

    protected override void Update()
    {
        if (Time.UnscaledNow < due || Editor.EditorGrid.IsPressed) return;
        due = double.PositiveInfinity;
        GetComponent<Text>()!.Value = Advise();
    }

    private string Advise()
    {
        if (LevelEditorGameBoard.IsReplaying) return "A recorded game is set: Play shows it. 'End replay' brings ordinary games back.";
        if (!Editor.Requirements.Exists(goal => goal.Amount > 0)) return "The level has no goal yet.";
        return LevelCheck.Problems(Editor.ShownLevel!).ToArray() switch
        {
            [] => "",
            [var only] => $"{only}",
            var all => $"{all[0]} (and {all.Length - 1} more)",
        };
    }
}
