/*
 * Celebrates a won level. OnConfigure sends the board away through Departure, plays one star
 * animation or the nightmare one together with the text, and starts the fireworks. The text alone
 * decides when the show is done; the fireworks run beside it and nobody waits for them.
 */
using System.Collections;

namespace Noxa.Animation;

/// <summary>Shows the stars that were won, under fireworks.</summary>
public sealed class LevelWonAnimationController : InGameAnimation
{
    private const float BetweenFireworks = 0.2f, WidestAngle = 30;

    /// <summary>For one star, two and three.</summary>
    public Animator[] StarsAnimations = [];

    public Animator NightmareAnimation = null!;
    public Animator TextAnimation = null!;
    public Template FireworkTemplate = null!;
    public Transform FireworkParent = null!;
    public int Amount = 8;

    /// <summary>Clears the screen for the stars.</summary>
    internal Departure? Departure;

    public override bool IsDone => TextAnimation.NormalizedTime >= 1;

    protected override void OnConfigure(Level level, int score, bool hasMoves)
    {
        Departure?.Leave();
        int stars = StarsFor(level, score);
        // A nightmare game goes before any stars. Otherwise 2 stars play the entry at index 1, and
        // 0, which StarsFor also gives when the level isn't found, plays none.
        var shown = Game.instance is { IsNightmare: true } ? NightmareAnimation
            : stars is >= 1 and <= 3 ? StarsAnimations[stars - 1] : null;
        // Switches off what an earlier show left on.
        foreach (var animation in StarsAnimations.Append(NightmareAnimation)) animation.SceneObject.Active = animation == shown;
        shown?.Play(ResultMotions.Show);
        TextAnimation.Play(ResultMotions.Show);
        StartRoutine(LetOffFireworks());
    }

    /// <summary>By turns to the left and to the right.</summary>
    private IEnumerator LetOffFireworks()
    {
        SceneObjectUtil.DestroyAllChildren(FireworkParent);
        var chance = Chance();
        for (int i = 0; i < Amount && !PressMotion.IsCalm; i++)
        {
            var firework = FireworkTemplate.Instantiate(FireworkParent);
            firework.Transform.LocalRotation = i % 2 == 0 ? chance.Range(0, WidestAngle) : chance.Range(-WidestAngle, 0);
            yield return Wait.Seconds(BetweenFireworks);
        }
    }
}
