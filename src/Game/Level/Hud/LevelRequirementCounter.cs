using Noxa.Switcher;

namespace Noxa;

/// <summary>One goal of the level: what to collect and how many are left.</summary>
public sealed class LevelRequirementCounter : Component
{
    public Image Icon = null!;
    public Text Amount = null!;
    public SceneObject CheckMark = null!;

    private int shown;

    [NotCopied]
    public Requirement Requirement { get; private set; } = null!;

    public void Configure(Requirement requirement)
    {
        Requirement = requirement;
        Icon.Sprite = RequirementIcons.Find(requirement);
        Show(requirement.Amount);
    }

    /// <summary>A flight has landed on the goals; it may be another one's.</summary>
    public void PillowIsOnHud(MoveData move)
    {
        if (!move.DecreasesAmount || !Requirement.IsElementARequirement(move.Type, move.Color, Requirement)) return;
        if (shown > Requirement.Amount) Show(shown - 1);
    }

    /// <summary>Once a frame: the icon's pulse.</summary>
    public void UpdateCounter()
    {
    }

    /// <summary>What the last pieces were worth, popping up here.</summary>
    public void DisplayScoreText(int score)
    {
    }

    private void Show(int amount)
    {
        shown = amount;
        Amount.Value = amount.ToString();
        Amount.SceneObject.Active = amount > 0;
        CheckMark.Active = amount <= 0;
    }
}
