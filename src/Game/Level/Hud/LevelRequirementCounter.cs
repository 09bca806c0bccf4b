using System.Globalization;
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;
using Noxa.Ui;

namespace Noxa;

/// <summary>One goal of the level: what to collect, and how many are left.</summary>
public sealed class LevelRequirementCounter : Component
{
    private const float COLLECTING_ANIM_SCALE_ADD = 0.4f, COLLECTING_ANIM_FINAL_SCALE = 1.4f, COLLECTING_ANIM_DURATION = 0.25f;
    private const float RestScale = 1;

    public Image Icon = null!;
    public Text Amount = null!;
    public SceneObject CheckMark = null!;

    /// <summary>What the last pieces were worth; popups have none.</summary>
    public Text? Score;

    private int LastAmount = -1;
    private float startScale = RestScale, finalScale = RestScale, iconScale = RestScale;
    private float duration, progress;

    [NotCopied]
    public Requirement Requirement { get; private set; } = null!;

    public void Configure(Requirement requirement)
    {
        Requirement = requirement;
        startScale = finalScale = iconScale = RestScale;
        RequirementContainer.Show(requirement, Icon);
        if (Score.IsAlive()) ColourScore(Score, Tints.Of(requirement.Color));
        Show(requirement.Amount);
    }

    /// <summary>A flight has landed on the goals; it may be another one's.</summary>
    public void PillowIsOnHud(MoveData move)
    {
        if (!move.DecreasesAmount || !Requirement.IsElementARequirement(move.Type, move.Color, Requirement)) return;
        if (LastAmount != Requirement.Amount)
        {
            Show(Math.Max(0, LastAmount - 1));
            if (LastAmount == 0) SoundController.Say(Sounds.GoalDone);
        }
        if (finalScale == RestScale) TriggerScaleAnimation();
    }

    public void TriggerScaleAnimation()
    {
        duration = (COLLECTING_ANIM_FINAL_SCALE - Transform.LocalScale.X) * COLLECTING_ANIM_DURATION / COLLECTING_ANIM_SCALE_ADD;
        (startScale, finalScale, progress) = (iconScale, COLLECTING_ANIM_FINAL_SCALE, 0);
    }

    /// <summary>Once a frame: the icon's pulse.</summary>
    public void UpdateCounter()
    {
        if (iconScale == RestScale && finalScale == RestScale) return;
        if (progress < duration)
        {
            SetIconScale(float.Lerp(startScale, finalScale, progress / duration));
            progress += Time.SmoothDeltaTime;
            return;
        }
        SetIconScale(finalScale);
        if (finalScale != RestScale) (startScale, finalScale, progress) = (COLLECTING_ANIM_FINAL_SCALE, RestScale, 0);
    }

    /// <summary>Lets the points of the last pieces pop up here.</summary>
    public void DisplayScoreText(int score)
    {
        if (!Score.IsAlive()) return;
        Score.Value = ScoreCounter.FormatScore(score);
        Score.SceneObject.Active = true;
        Score.GetComponent<Animator>()?.Play(HudMotions.Play);
    }

    /// <summary>On a picture of its own colour, only a white outline makes a number stand out.</summary>
    private static void ColourScore(Text score, Color color)
    {
        score.Style = score.Style! with { OutlineColor = color == Color.White ? Palette.DeepViolet : Color.White };
        score.Color = color;
    }

    private void Show(int amount)
    {
        LastAmount = amount;
        Amount.Value = amount.ToString(CultureInfo.InvariantCulture);
        Amount.SceneObject.Active = amount > 0;
        CheckMark.Active = amount <= 0;
    }

    private void SetIconScale(float scale)
    {
        iconScale = scale;
        Icon.RectTransform.LocalScale = new Vector3(scale, scale, 1);
    }
}
