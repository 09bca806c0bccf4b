using Noxa.Switcher;

namespace Noxa;

/// <summary>Shows what a level wants before it is played.</summary>
public sealed class LevelGoalsPreview : Component
{
    /// <summary>So many goals stand side by side at full size.</summary>
    private const int FullSizeGoals = 3;

    public LevelRequirementsConfigurator Goals = null!;

    /// <summary>Reads the level's file; until then there is nothing to see.</summary>
    public void Show(Level level) => StartRoutine(GameResources.LoadLevel(level, abTest: false, (_, data) =>
    {
        if (data is null || !this.IsAlive()) return;
        var goals = RequirementsParser.Parse(data, seed: 0, randomizeColors: false) ?? [];
        Show(goals);
        if (!LevelRules.HasRandomColors(level.ToInt())) return;
        // Which colours will be wanted is decided when the level starts.
        foreach (var counter in GetComponentsInChildren<LevelRequirementCounter>())
            if (counter.Requirement is { Type: ElementType.Pillow, Color: not ElementColor.Purple })
                counter.Icon.SceneObject.Add<AnyColour>();
    }));

    public void Show(IEnumerable<Requirement> goals) => Goals.Configure(goals);

    /// <summary>Makes room for more goals than usual.</summary>
    public static void Fit(LevelRequirementsConfigurator view, int goals) =>
        view.Transform.LocalScale = new System.Numerics.Vector3(Math.Min(1, (float)FullSizeGoals / Math.Max(1, goals)));
}
